namespace Rendmark.Engine.Sound;

/// <summary>
/// Where sounds go. This one has no device: it keeps the books in the time that it is told, for tests and for
/// computers that can't play sound.
/// </summary>
public class SoundOutput
{
    private readonly List<SoundVoice> _voices = [];

    /// <summary>All that plays or is paused, the oldest first.</summary>
    public IReadOnlyList<SoundVoice> Voices => _voices;

    public bool IsSuspended { get; private set; }

    /// <summary>Starts a clip; it is heard from the next update on.</summary>
    public SoundVoice Play(SoundClip clip, float volume)
    {
        SoundVoice voice = MakeVoice(clip, volume);
        _voices.Add(voice);
        return voice;
    }

    public void Stop(SoundVoice voice)
    {
        if (_voices.Remove(voice)) voice.Release();
    }

    public void Update(float seconds)
    {
        Follow();
        for (int i = _voices.Count - 1; i >= 0; i--)
        {
            _voices[i].Advance(seconds);
            if (_voices[i].HasEnded) Stop(_voices[i]);
        }
    }

    /// <summary>Silences everything at once, or lets it go on from where it was.</summary>
    public void Suspend(bool isSuspended)
    {
        IsSuspended = isSuspended;
        Follow();
    }

    /// <summary>Gets a clip ready to play without a delay.</summary>
    public virtual Task Prepare(SoundClip clip) => Task.CompletedTask;

    /// <summary>Gives back what <see cref="Prepare"/> took. The clip can still be played.</summary>
    public virtual void Forget(SoundClip clip) { }

    public virtual void Close()
    {
        while (_voices.Count > 0) Stop(_voices[^1]);
    }

    protected virtual SoundVoice MakeVoice(SoundClip clip, float volume) => new(clip, volume);

    /// <summary>Starts and pauses voices at one moment, so that the pieces of a music stay together.</summary>
    protected virtual void FollowTogether()
    {
        foreach (SoundVoice voice in _voices) voice.Follow(IsSuspended);
    }

    private void Follow()
    {
        foreach (SoundVoice voice in _voices)
        {
            if (!voice.MustFollow(IsSuspended)) continue;
            FollowTogether();
            return;
        }
    }
}
