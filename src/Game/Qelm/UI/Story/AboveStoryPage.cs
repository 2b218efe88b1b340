namespace Orvik.Qelm;

/// <summary>
/// Keeps what stands over a story's page clear of it. Where a long text or many answers leave too little room, it rises,
/// and then becomes smaller. Its place hangs on the upper edge of its parent.
/// </summary>
public sealed class AboveStoryPage : Component
{
    /// <summary>Clear of the bar at the upper edge of the screen, also for whoever speaks and so stands taller than their place.</summary>
    private const float Ceiling = 112;

    private const float Smallest = 0.3f, Speed = 14;

    /// <summary>In units. The last part of the way is one step.</summary>
    private const float Near = 1;

    /// <summary>The place is worked out from where things are, so it trembles by less. That must not draw a still page anew.</summary>
    private const float Tremor = 0.01f;

    /// <summary>The part of its height that may lie behind the page; below 0, so much stays free for a name.</summary>
    [Saved] private float _overlap;

    /// <summary>The same once it has to rise: then it does so far enough for a whole face, and stands still on all shorter pages.</summary>
    [Saved] private float _risenOverlap;

    /// <summary>How far it may sink to stand on a short page instead of floating above it.</summary>
    [Saved] private float _drop;

    protected override void OnLateUpdate()
    {
        var place = (LayoutRect)Transform;
        float scale = 1, lift = 0;
        if (UIGame.Instance.StoryMessageDialog is { IsVisible: true, ParentMessage.IsRunning: true } story)
            (scale, lift) = Fit(place, ScreenSpace.Cover(story.Sheet).Top);
        float growth = scale - place.LocalScale.Y, rise = lift - place.AnchoredPosition.Y;
        float way = MathF.Abs(growth) * place.Area.Height + MathF.Abs(rise);
        if (way < Tremor) return;
        float step = Settings.SkipAnimations || way < Near ? 1 : 1 - MathF.Exp(-Speed * Clock.FrameTime);
        place.LocalScale = new Vector3(place.LocalScale.Y + growth * step);
        place.AnchoredPosition = new Vector2(0, place.AnchoredPosition.Y + rise * step);
    }

    /// <param name="floor">The upper edge of the page, in pixels from the lower edge of the screen.</param>
    private (float Scale, float Lift) Fit(LayoutRect place, float floor)
    {
        Area cover = ScreenSpace.Cover(place);
        float unit = cover.Height / (place.Area.Height * place.LocalScale.Y);
        float room = (cover.Top - floor) / unit - place.AnchoredPosition.Y;
        float height = place.Area.Height * (1 - _overlap);
        if (room < height) height = place.Area.Height * (1 - _risenOverlap);
        float above = (Screen.Height - cover.Top) / unit - Ceiling + place.AnchoredPosition.Y;
        float lift = Numbers.Clamp(height - room, -_drop, MathF.Max(0, above));
        return (Numbers.Clamp((room + lift) / height, Smallest, 1), lift);
    }
}
