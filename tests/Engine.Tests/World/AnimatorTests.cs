/*
 * Plays clips on one object in an engine without a window and checks where the object stands and
 * how often clips told their end. Each test passes its clips to a helper that hooks a shared
 * counter to their ends, stretches their tracks to the clip's length and adds the animator. Frames
 * are then stepped by hand, 60 to a second, so times can be counted in frames.
 */
using Rendmark.Engine.Scenes;
using Rendmark.Engine.World;

namespace Rendmark.Engine.Tests.World;

public sealed class AnimatorTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly SceneObject _thing = Stage.Create("thing");
    private int _ends;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_clip_moves_its_target_and_tells_its_end_once()
    {
        Animate(new AnimationClip { Length = 0.5f, Tracks = [Rise(to: 2)] });
        // 15 frames are 0.25 seconds, half of the clip, so a rise to 2 has come to about 1.
        _engine.Step(15);
        Assert.InRange(_thing.Transform.LocalPosition.Y, 0.9f, 1.1f);
        Assert.Equal(0, _ends);
        _engine.Step(60);
        Assert.Equal(2, _thing.Transform.LocalPosition.Y);
        Assert.Equal(1, _ends);
    }

    [Fact]
    public void A_trigger_that_leaves_a_clip_silences_its_end()
    {
        Animator animator = Animate(
            new AnimationClip { Length = 0.1f },
            new AnimationClip { When = "ActivateIdleState", Length = 0.1f, Loops = true });
        // The clip lasts 6 frames, so after 5 it is still running when the trigger takes over. The
        // clip that follows loops and therefore has no end to tell either.
        _engine.Step(5);
        animator.SetTrigger("ActivateIdleState");
        _engine.Step(60);
        Assert.Equal(0, _ends);
    }

    [Fact]
    public void A_bool_starts_the_clip_of_its_new_state_only()
    {
        Animator animator = Animate(
            new AnimationClip { When = "Wings", Tracks = [Rise(to: 1)], Length = 0.1f },
            new AnimationClip { When = "!Wings", Tracks = [Rise(to: -1)], Length = 0.1f });
        // A bool that was never set counts as false, so the "!Wings" clip plays first and brings
        // the first end.
        _engine.Step(30);
        Assert.Equal(-1, _thing.Transform.LocalPosition.Y);
        animator.SetBool("Wings", true);
        _engine.Step(30);
        Assert.Equal(1, _thing.Transform.LocalPosition.Y);
        Assert.Equal(2, _ends);

        // Setting the value it already has is no change of state: a restarted clip would raise the
        // count to 3.
        animator.SetBool("Wings", true);
        _engine.Step(30);
        Assert.Equal(2, _ends);
    }

    [Fact]
    public void A_float_sets_the_place_in_its_clip_beside_the_others()
    {
        Animator animator = Animate(
            new AnimationClip { Tracks = [Rise(to: 4)], Follows = "TimeTransition", Length = 3 },
            new AnimationClip { Length = 0.1f });
        // The float is a share of the clip and not a time: 1 means the end at 3 seconds, where the
        // rise has reached 4. Only the other clip plays by time, so just one end is counted.
        animator.SetFloat("TimeTransition", 1);
        _engine.Step(30);
        Assert.Equal(4, _thing.Transform.LocalPosition.Y);
        Assert.Equal(1, _ends);
    }

    [Fact]
    public void An_end_can_start_a_routine_that_the_scene_names()
    {
        var intro = new AnimationClip { Length = 0.1f };
        Host host = _thing.Add<Host>();
        intro.Ended.Bind(BoundCall.Find(host, nameof(Host.Welcome), null, null)!);
        Animate(intro);
        _engine.Step(20);
        // The second step lies behind a yield, so 2 shows that the routine was run on over frames
        // and not merely called.
        Assert.Equal(2, host.Steps);
    }

    /// <summary>
    /// The end given here is only a start value; the helper below replaces it with the length of
    /// the clip.
    /// </summary>
    private AnimationTrack Rise(float to) =>
        new() { Target = _thing.Transform, Property = "LocalPosition", From = [0, 0, 0], To = [0, to, 0], End = 0.1f };

    private Animator Animate(params AnimationClip[] clips)
    {
        foreach (AnimationClip clip in clips)
        {
            // The counter is hooked up before the animator exists, so that no end can be missed.
            clip.Ended.Add(() => _ends++);
            foreach (AnimationTrack track in clip.Tracks) track.End = clip.Length;
        }
        return _thing.Add(new Animator { Clips = [.. clips] });
    }

    private sealed class Host : Component
    {
        public int Steps;

        public IEnumerator Welcome()
        {
            Steps++;
            yield return null;
            Steps++;
        }
    }
}
