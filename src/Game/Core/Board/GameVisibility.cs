namespace Orvik.Core;

/// <summary>Lets a thing on the board appear, move, burn and vanish.</summary>
public sealed partial class GameVisibility : Component, ISetVisibility, IGameOutline, ITransformTarget, IClickable
{
    private const float TWEEN_DURATION = 0.3f;
    private const float MIN_SCALE = 0.01f;
    private const float DropHeight = 20;
    private const float SamePlace = 1e-10f;
    private const float SameRotation = 0.999999f;

    public VisibilityAnimationTypes AnimShow = VisibilityAnimationTypes.Drop;
    public VisibilityAnimationTypes AnimHide = VisibilityAnimationTypes.Scale;

    /// <summary>Scripts leave the cells below it alone when it comes or goes.</summary>
    public bool OverrideAutoBlocking;

    /// <summary>The cells that nobody can look through while it is there.</summary>
    public Transform?[] BlockingPositions = [];

    /// <summary>A step back leaves it as it is.</summary>
    public bool IgnoreUndoSystem;

    public bool IsOnFire;

    public SceneObject? FX_Fire;

    private int _uniqueTweeningId;
    private int _vanishingTweenId;
    private Vector3 _targetPosition, _targetScale;

    public bool IsVisible => Object.IsActive;

    /// <summary>It appears, vanishes or moves at the moment.</summary>
    public bool IsTweening => Tween.IsRunning(_uniqueTweeningId);

    /// <summary>Where the thing will stand when it has stopped moving.</summary>
    public Vector3 TargetPosition => IsTweening ? _targetPosition : Transform.Position;

    public Vector3 TargetScale => IsTweening ? _targetScale : Transform.LocalScale;

    /// <summary>Whether the thing will be there when it has stopped appearing or vanishing.</summary>
    public bool TargetVisibility => IsVisible && !Tween.IsRunning(_vanishingTweenId);

    private bool Fades => AnimShow >= VisibilityAnimationTypes.AlphaSprites || AnimHide >= VisibilityAnimationTypes.AlphaSprites;

    /// <summary>For things that should not all appear at once.</summary>
    public static float GetRandomAnimDelay() => Random.Shared.NextSingle();

    public Vector3 GetTargetPosition() => TargetPosition;

    public Transform GetTransform() => Transform;

    public void Show() => SetVisibility(true, animate: true);

    public void Hide() => SetVisibility(false, animate: true);

    public void SetVisibility(bool isVisible, bool animate) => SetVisibility(isVisible, animate, 0);

    public void SetVisibility(bool isVisible, bool animate, float delay)
    {
        bool changes = isVisible != TargetVisibility;
        if (changes) Enrol();
        Settle();
        // What is there already doesn't come again.
        if (changes && animate && !Settings.SkipAnimations) Animate(isVisible, delay);
        else
        {
            Object.IsSwitchedOn = isVisible;
            if (Fades || Get<SpriteRenderer>() != null) SetAlpha(isVisible ? 1 : 0);
        }
        ShowFire();
    }

    public void SetPosition(Vector3 position, Action? onComplete, float duration)
    {
        if (Vector3.DistanceSquared(position, Transform.Position) >= SamePlace) Enrol();
        Change(duration, position, Transform.LocalScale, () => Transform.Position = position, onComplete, () =>
            Tween.Move(Transform, position, duration));
    }

    public void SetRotation(Quaternion rotation, Action? onComplete, float duration)
    {
        if (Quaternion.Dot(rotation, Transform.Rotation) <= SameRotation) Enrol();
        Quaternion from = Transform.Rotation;
        Change(duration, Transform.Position, Transform.LocalScale, () => Transform.Rotation = rotation, onComplete,
            () => Tween.Number(this, 0, 1, duration, part => Transform.Rotation = Quaternion.Slerp(from, rotation, part)));
    }

    public void SetScale(Vector3 localScale, Action? onComplete, float duration)
    {
        if (Vector3.DistanceSquared(localScale, Transform.LocalScale) >= SamePlace) Enrol();
        Change(duration, Transform.Position, localScale, () => Transform.LocalScale = localScale, onComplete,
            () => Tween.Scale(Transform, localScale, duration));
    }

    public void SetFire(bool isOnFire)
    {
        if (isOnFire != IsOnFire) Enrol();
        IsOnFire = isOnFire;
        ShowFire();
    }

    public void SetOutline(GameOutlineType type)
    {
        if (type == GameOutlineType.Constant) GameSceneController.Instance.AddOutline(Object);
        else if (type == GameOutlineType.None) GameSceneController.Instance.RemoveOutline(Object);
    }

    /// <summary>Says why heroes can't use it for now; null for what they never use.</summary>
    public CaptionHint? Reason => Object.FindAllBelow<CaptionHint>()
        .Find(caption => caption.ToldToHeroes && caption.Object.FindAbove<GameVisibility>() == this);

    /// <summary>Whether it has no answer to a press.</summary>
    public bool IsScenery => Get<GameInteractable>() == null && Reason == null;

    /// <summary>Keeps presses from what lies behind it.</summary>
    public bool Click()
    {
        if (Get<GameInteractable>() is { } thing) return thing.Click();
        Reason?.Tell();
        return true;
    }

    /// <summary>To be called before a change, so that a step back brings the present state back.</summary>
    public void Enrol()
    {
        if (!IgnoreUndoSystem) UndoController.Enrol(this);
    }

    private void Change(float duration, Vector3 place, Vector3 scale, Action set, Action? onComplete, Func<Tween> start)
    {
        if (duration > 0)
        {
            (_targetPosition, _targetScale) = (place, scale);
            _uniqueTweeningId = start().Then(() => onComplete?.Invoke()).Id;
            return;
        }
        set();
        onComplete?.Invoke();
    }

    private void ShowFire()
    {
        if (FX_Fire.Exists()) FX_Fire.IsSwitchedOn = IsOnFire;
    }
}
