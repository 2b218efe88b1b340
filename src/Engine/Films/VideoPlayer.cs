using System.Diagnostics.CodeAnalysis;
using LibVLCSharp.Shared;

namespace Rendmark.Engine.Films;

/// <summary>
/// Shows a <see cref="VideoClip"/> on the game's clock: its film through LibVLC, or else its stills, which drift closer and
/// fade into each other. The last picture stays until the player is stopped.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "Stop and the component's end dispose of the film.")]
public sealed class VideoPlayer : Component
{
    private const float FadeSeconds = 1;
    private const float Zoom = 0.06f;

    [Saved] private RawImage _screen = null!;

    /// <summary>Lies over the screen, for the still that is coming.</summary>
    [Saved] private RawImage _nextStill = null!;

    private Task<LibVLC?>? _library;
    private VlcFilm? _film;
    private bool _showsStills;

    /// <summary>Without a window frames don't keep to the real time, as LibVLC does; so it is used only with one, or when set.</summary>
    public bool PrefersFilm { get; set; } = Window.IsOpen;

    public VideoClip? Clip { get; set; }

    /// <summary>What the film is drawn into.</summary>
    public FilmTexture? TargetTexture { get; set; }

    /// <summary>The first picture is there.</summary>
    public bool IsPrepared { get; private set; }

    /// <summary>Neither the film nor its stills can be shown.</summary>
    public bool HasFailed { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>In seconds.</summary>
    public float Time { get; private set; }

    public float Length => Clip?.Seconds ?? 0;

    public void Prepare()
    {
        if (IsPrepared || _library != null || _film != null) return;
        if (PrefersFilm && Clip?.Film != null && TargetTexture != null) _library = VlcLibrary.Find();
        else UseStills();
    }

    public void Play()
    {
        Prepare();
        SetPlaying(true);
    }

    public void Pause() => SetPlaying(false);

    public void Stop()
    {
        CloseFilm();
        (_library, Time) = (null, 0);
        IsPrepared = HasFailed = IsPlaying = _showsStills = false;
        Show(_screen, null, 0, 0);
        Show(_nextStill, null, 0, 0);
    }

    protected override void OnUpdate()
    {
        if (_library is { IsCompleted: true }) OpenFilm();
        if (_film != null) FollowFilm(_film);
        if (!IsPlaying || !IsPrepared) return;
        FramePace.Wake();
        Time = MathF.Min(Time + Clock.FrameTime, Length);
        if (_showsStills) ShowStills();
    }

    protected override void OnDestroyed() => CloseFilm();

    private void SetPlaying(bool isPlaying)
    {
        IsPlaying = isPlaying;
        if (IsPrepared) _film?.SetPause(!isPlaying);
    }

    private void OpenFilm()
    {
        if (_library is { IsCompletedSuccessfully: true, Result: { } library }) _film = new VlcFilm(library, Clip!.Film!.Bytes);
        else UseStills();
        _library = null;
    }

    private void FollowFilm(VlcFilm film)
    {
        if (film.HasFailed)
        {
            Log.Warning($"The film {Clip?.Name} can't be played.");
            CloseFilm();
            UseStills();
        }
        else if (film.TryWriteTo(TargetTexture!) && !IsPrepared)
        {
            IsPrepared = true;
            film.SetPause(!IsPlaying);
            Show(_screen, TargetTexture, 1, 0);
        }
    }

    private void CloseFilm()
    {
        _film?.Dispose();
        _film = null;
    }

    private void UseStills()
    {
        _showsStills = IsPrepared = Clip is { Stills.Length: > 0, Seconds: > 0 } && !Clip.Stills.Contains(null);
        HasFailed = !IsPrepared;
        if (_showsStills) ShowStills();
    }

    private void ShowStills()
    {
        Picture?[] stills = Clip!.Stills;
        float each = Length / stills.Length;
        int index = Math.Min((int)(Time / each), stills.Length - 1);
        float part = Time / each - index;
        Show(_screen, stills[index], 1, part);
        Show(_nextStill, stills.ElementAtOrDefault(index + 1), Numbers.Clamp(1 - (1 - part) * each / FadeSeconds, 0, 1), 0);
    }

    private static void Show(RawImage image, Texture? texture, float alpha, float drift)
    {
        image.Texture = texture;
        image.Alpha = texture == null ? 0 : alpha;
        image.Transform.LocalScale = new Vector3(1 + Zoom * drift);
    }
}
