using Raylib_cs;

namespace Rendmark.Engine.Sound;

/// <summary>Plays through the computer's sound device. Short clips are kept in memory, long ones are streamed.</summary>
internal sealed class DeviceOutput : SoundOutput
{
    private const float LongestShot = 8;

    // With the usual size, a busy computer tears the music.
    private const int StreamBufferFrames = 16384;

    private readonly Dictionary<SoundClip, Raylib_cs.Sound> _ready = [];
    private readonly StreamFeeder _feeder = new();
    private bool _isClosed;

    private DeviceOutput() => Raylib.SetAudioStreamBufferSizeDefault(StreamBufferFrames);

    /// <summary>Without a device, some of its calls would end the program; the silent output takes its place.</summary>
    public static SoundOutput Open()
    {
        AlsaMessages.Silence();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (Raylib.IsAudioDeviceReady()) return new DeviceOutput();
        Log.Warning("There is no sound device. The game goes on in silence.");
        return new SoundOutput();
    }

    public override async Task Prepare(SoundClip clip)
    {
        if (IsStreamed(clip) || _ready.ContainsKey(clip)) return;
        Wave wave = await Task.Run(() => Decode(clip));
        Keep(clip, wave);
    }

    public override void Forget(SoundClip clip)
    {
        if (!_ready.Remove(clip, out Raylib_cs.Sound sound)) return;
        for (int i = Voices.Count - 1; i >= 0; i--)
            if (Voices[i].Clip == clip) Stop(Voices[i]);
        Raylib.UnloadSound(sound);
    }

    public override void Close()
    {
        base.Close();
        _feeder.Close();
        _isClosed = true;
        foreach (Raylib_cs.Sound sound in _ready.Values) Raylib.UnloadSound(sound);
        _ready.Clear();
        Raylib.CloseAudioDevice();
    }

    protected override SoundVoice MakeVoice(SoundClip clip, float volume)
    {
        try
        {
            return OpenVoice(clip, volume) ?? base.MakeVoice(clip, volume);
        }
        catch (Exception error) when (Files.IsDiskError(error) || error is InvalidDataException)
        {
            // Whoever makes a sound has more to do, so the game goes on without it.
            Log.Error($"The sound {clip} can't be read: {error.Message}");
            return base.MakeVoice(clip, volume);
        }
    }

    protected override void FollowTogether()
    {
        lock (_feeder.Gate) base.FollowTogether();
    }

    /// <summary>Null, and logged, when the file is damaged.</summary>
    private SoundVoice? OpenVoice(SoundClip clip, float volume)
    {
        if (IsStreamed(clip)) return StreamVoice.Open(clip, volume, _feeder);
        if (!_ready.ContainsKey(clip)) Keep(clip, Decode(clip));
        return _ready.TryGetValue(clip, out Raylib_cs.Sound sound) ? new ShotVoice(clip, volume, sound) : null;
    }

    private static bool IsStreamed(SoundClip clip) => clip.Loops || clip.Seconds > LongestShot;

    private static Wave Decode(SoundClip clip) => Raylib.LoadWaveFromMemory(".ogg", clip.Read());

    private void Keep(SoundClip clip, Wave wave)
    {
        if (!Raylib.IsWaveValid(wave)) Log.Error($"The sound {clip} is damaged.");
        else if (!_ready.ContainsKey(clip) && !_isClosed) _ready[clip] = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
    }
}
