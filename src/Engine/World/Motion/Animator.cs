namespace Rendmark.Engine.World;

/// <summary>
/// Plays the movements of an object. Code only sets named parameters; the clips say which of them start them. When the
/// object becomes active, the first clip that fits the parameters plays.
/// </summary>
public sealed class Animator : InPlay<Animator>
{
    public List<AnimationClip> Clips = [];

    private readonly Dictionary<string, float> _parameters = [];
    private AnimationClip? _playing;
    private float _time;

    public bool GetBool(string name) => GetFloat(name) != 0;

    public float GetFloat(string name) => _parameters.GetValueOrDefault(name);

    public void SetBool(string name, bool value)
    {
        if (GetBool(name) == value) return;
        _parameters[name] = value ? 1 : 0;
        PlayFor(name, value);
    }

    public void SetFloat(string name, float value)
    {
        _parameters[name] = value;
        foreach (AnimationClip clip in Clips)
            if (clip.Follows == name) clip.Show(value * clip.Length);
    }

    /// <summary>Leaves the playing clip at once: its end is never told.</summary>
    public void SetTrigger(string name) => PlayFor(name, true);

    internal static void AdvanceAll() => ForEach(static animator => animator.Advance());

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (AnimationClip clip in Clips)
            if (clip.Follows != "") clip.Show(GetFloat(clip.Follows) * clip.Length);
        Play(Clips.Find(IsFirst));
    }

    private bool IsFirst(AnimationClip clip)
    {
        if (clip.Follows != "") return false;
        return clip.When == "" || (clip.When.StartsWith('!') ? !GetBool(clip.When[1..]) : GetBool(clip.When));
    }

    private void PlayFor(string parameter, bool value)
    {
        foreach (AnimationClip clip in Clips)
        {
            if (!clip.StartsWith(parameter, value)) continue;
            Play(clip);
            return;
        }
    }

    private void Play(AnimationClip? clip)
    {
        _playing = clip;
        _time = 0;
        clip?.Show(0);
    }

    private void Advance()
    {
        if (_playing is not { } clip) return;
        _time += clip.Loops ? Clock.AmbientFrameTime : Clock.FrameTime;
        if (clip.Loops && clip.Length > 0) _time %= clip.Length;
        clip.Show(MathF.Min(_time, clip.Length));
        if (clip.Loops || _time < clip.Length) return;
        // It rests in its last pose.
        _playing = null;
        clip.Ended.Raise();
    }
}
