/*
 * Turns the playing music and the mood into fade targets, one MusicLayer for each piece. Start,
 * Stop and SetMood change the state and leave the targets to Mix; Update moves the volumes and,
 * once nothing outside the playing music is heard, has PutAside pause or drop those layers. What
 * _waiting names is paused rather than dropped, so it can go on from the same spot.
 */
namespace Rendmark.Engine.Sound;

/// <summary>
/// Plays one music at a time. All of its pieces run, heard or not; a change of mood only moves their volumes.
/// </summary>
internal sealed class MusicPlayer
{
    private readonly List<MusicLayer> _layers = [];
    private MusicCue? _playing;
    private MusicCue? _waiting;
    private string _mood = "";
    private string _passingMood = "";

    /// <summary>Starts a music, or lets it go on from where it was stopped. One that plays already isn't touched.</summary>
    public void Start(MusicCue music)
    {
        if (music == _playing) return;
        // An interlude remembers the music it interrupts; a second interlude on top keeps that
        // memory. An ordinary music clears it, so the paused layers of another one are dropped at
        // the next PutAside.
        if (!music.IsInterlude) _waiting = null;
        else if (_playing is { IsInterlude: false }) _waiting = _playing;
        _playing = music;
        foreach (string piece in music.Pieces)
        {
            // A new voice starts at volume 0, and Mix below fades it in.
            if (FindLayer(music, piece) is { } layer) layer.Voice.IsPaused = false;
            else if (SoundPackages.FindClip(piece) is { } clip) _layers.Add(new MusicLayer(Sounds.Output.Play(clip, 0), music.IsInterlude));
        }
        Mix(music.Fade);
    }

    public void Stop(Predicate<MusicCue> isMeant, float fade)
    {
        if (_playing == null || !isMeant(_playing)) return;
        // Stopping an interlude leaves _waiting alone, so the music under it stays paused until it
        // is started again.
        if (!_playing.IsInterlude) _waiting = _playing;
        _playing = null;
        Mix(fade);
    }

    public void SetMood(string mood, bool isPassing)
    {
        if (isPassing) _passingMood = mood;
        else _mood = mood;
        if (_playing != null) Mix(_playing.Fade);
    }

    public void Update(float seconds, float loudness)
    {
        bool isFading = false;
        foreach (MusicLayer layer in _layers)
        {
            layer.Update(seconds, loudness);
            // Silent pieces of the playing music don't count, only foreign ones still fading out.
            isFading |= layer.IsHeard && !Belongs(layer, _playing);
        }
        // The pieces of a music pause together, or they would come back out of step.
        if (!isFading) PutAside();
        // PutAside removes ended layers, so an interlude without any is over.
        if (_playing is { IsInterlude: true } && !HasLayerOf(_playing)) EndInterlude();
    }

    public void Clear()
    {
        _layers.Clear();
        _playing = _waiting = null;
        _mood = _passingMood = "";
    }

    private static bool Belongs(MusicLayer layer, MusicCue? music) =>
        music != null && layer.IsInterlude == music.IsInterlude && Array.IndexOf(music.Pieces, layer.Voice.Clip.Name) >= 0;

    private bool HasLayerOf(MusicCue music)
    {
        foreach (MusicLayer layer in _layers)
            if (Belongs(layer, music)) return true;
        return false;
    }

    private MusicLayer? FindLayer(MusicCue music, string piece)
    {
        foreach (MusicLayer layer in _layers)
            if (layer.Voice.Clip.Name == piece && Belongs(layer, music)) return layer;
        return null;
    }

    private void Mix(float fade)
    {
        // A passing mood wins until it is set to an empty string. With nothing playing, every
        // layer fades to 0.
        string[] heard = _playing?.HeardIn(_passingMood.Length > 0 ? _passingMood : _mood) ?? [];
        foreach (MusicLayer layer in _layers)
            layer.FadeTo(Belongs(layer, _playing) && Array.IndexOf(heard, layer.Voice.Clip.Name) >= 0 ? 1 : 0, fade);
    }

    /// <summary>Pauses what may come back and drops the rest.</summary>
    private void PutAside()
    {
        // Backwards, because RemoveAt shifts the layers behind it.
        for (int i = _layers.Count - 1; i >= 0; i--)
        {
            MusicLayer layer = _layers[i];
            if (!layer.Voice.HasEnded && Belongs(layer, _playing)) continue;
            if (!layer.Voice.HasEnded && Belongs(layer, _waiting))
            {
                layer.Voice.IsPaused = true;
                continue;
            }
            Sounds.Output.Stop(layer.Voice);
            _layers.RemoveAt(i);
        }
    }

    private void EndInterlude()
    {
        MusicCue? next = _waiting;
        _playing = null;
        if (next != null) Start(next);
    }
}
