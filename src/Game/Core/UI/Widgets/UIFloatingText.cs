namespace Orvik.Core;

/// <summary>A text that rises and fades each time it is switched on, then switches itself off for its pool.</summary>
public sealed class UIFloatingText : Component
{
    public Label? Text;
    public Vector3 DeltaPosition = new(0, 100, 0);
    public float Duration = 2;

    private float _elapsedTime;

    public event Action<UIFloatingText>? TweenFinished;

    protected override void OnEnabled()
    {
        _elapsedTime = 0;
        Tween.CancelAll(Object);
        if (Text != null) Tween.CancelAll(Text.Object);
        Tween.MoveLocal(Transform, Transform.LocalPosition + DeltaPosition, Duration);
        if (Text == null) return;
        Text.Alpha = 1;
        Tween.Alpha(Text, 0, Duration);
    }

    protected override void OnUpdate()
    {
        _elapsedTime += Clock.FrameTime;
        if (_elapsedTime < Duration) return;
        TweenFinished?.Invoke(this);
        Object.IsSwitchedOn = false;
    }
}
