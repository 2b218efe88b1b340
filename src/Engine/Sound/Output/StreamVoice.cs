using Raylib_cs;

namespace Rendmark.Engine.Sound;

/// <summary>A long clip that the device decodes as it plays.</summary>
internal sealed class StreamVoice : SoundVoice
{
    private readonly Music _music;
    private readonly StreamFeeder _feeder;

    // The device reads from here for as long as the voice lives.
    private readonly byte[] _file;

    private StreamVoice(SoundClip clip, float volume, Music music, byte[] file, StreamFeeder feeder) : base(clip, volume)
    {
        _music = music;
        _file = file;
        _feeder = feeder;
        Raylib.SetMusicVolume(music, volume);

        // Filled while it waits, so that pieces which belong together can begin at one moment.
        Raylib.PlayMusicStream(music);
        Raylib.PauseMusicStream(music);
        Raylib.UpdateMusicStream(music);
        feeder.Add(music);
    }

    /// <summary>Null, and logged, when the file is damaged.</summary>
    public static StreamVoice? Open(SoundClip clip, float volume, StreamFeeder feeder)
    {
        byte[] read = clip.Read();
        byte[] file = GC.AllocateUninitializedArray<byte>(read.Length, pinned: true);
        read.CopyTo(file, 0);
        Music music = Raylib.LoadMusicStreamFromMemory(".ogg", file);
        if (!Raylib.IsMusicValid(music))
        {
            Log.Error($"The sound {clip} is damaged.");
            return null;
        }
        music.Looping = clip.Loops;
        return new StreamVoice(clip, volume, music, file, feeder);
    }

    protected internal override void Release()
    {
        _feeder.Unload(_music);
        GC.KeepAlive(_file);
    }

    protected override void SetDeviceVolume(float loudness) => Raylib.SetMusicVolume(_music, loudness);

    protected override void SetDeviceSounding(bool isSounding)
    {
        if (isSounding) Raylib.ResumeMusicStream(_music);
        else Raylib.PauseMusicStream(_music);
    }
}
