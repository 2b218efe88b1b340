namespace ZorvathNet.UserInterface;

/// <summary>The frame of a pop-up, on its canvas: scales its body to the window, and fades it in and out.</summary>
public sealed class ResponsivePopUp : DisplayFollower
{
    public enum ResponsiveScope
    {
        Global = 0,
        PerDisplayMode = 1,
    }

    public enum ResponsiveStrategy
    {
        FixedSize = 0,
        FillSpace = 1,
    }

    private const float fadeDuration = 0.3f;

    /// <summary>The body, in the middle of the canvas.</summary>
    public LayoutRect container = null!;

    public ResponsiveScope responsiveScope;
    public ResponsiveSettings globalSettings = new();
    public ResponsiveSettings smallSettings = new();
    public ResponsiveSettings regularSettings = new();
    public ResponsiveSettings bigSettings = new();
    public float smallRatio = 0.9f;
    public float regularRatio = 0.6f;
    public float bigRatio = 0.4f;
    public bool fadeDisplay = true;
    public bool autoFadeOnEnable = true;

    private float _referenceLength;

    /// <summary>The body has been fitted to the window anew.</summary>
    public event Action? OnUpdateFinished;

    /// <summary>From the moment at which it begins to fade away for good.</summary>
    public bool IsClosing { get; private set; }

    public float Ratio => ByMode(Mode, smallRatio, regularRatio, bigRatio);

    /// <summary>Shows a copy of a template over every scene.</summary>
    public static T Open<T>(Template template) where T : Component
    {
        SceneObject popUp = template.Root.Copy();
        popUp.Persist();
        return popUp.Get<T>()!;
    }

    protected override void OnCreated()
    {
        if (Get<Canvas>() != null && Get<CanvasScaler>() is { } scaler)
        {
            _referenceLength = MathF.Max(scaler.ReferenceSize.X, scaler.ReferenceSize.Y);
            return;
        }
        ZorvLogger.Error(nameof(ResponsivePopUp),
            "ResponsivePopUp component should be added to the root element of your popup (containing the Canvas and <b>CanvasScaler</b>)");
        Object.IsSwitchedOn = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (autoFadeOnEnable) FadeIn(null);
    }

    public void FadeIn(Action? completion) => Fade(from: 0, to: 1, completion);

    public void FadeOut(Action? completion) => Fade(from: Get<OpacityGroup>()?.Alpha ?? 1, to: 0, completion);

    /// <summary>Fades away, is destroyed, and only then tells the outcome. The first outcome is the only one.</summary>
    public void Close(Action? outcome)
    {
        if (IsClosing) return;
        IsClosing = true;
        Get<OpacityGroup>()?.Interactable = false;
        FadeOut(() =>
        {
            Object.Destroy();
            outcome?.Invoke();
        });
    }

    /// <summary>For pop-ups without an outcome.</summary>
    public void Dismiss() => Close(null);

    protected override void Follow()
    {
        ResponsiveSettings settings = responsiveScope == ResponsiveScope.Global
            ? globalSettings
            : ByMode(Mode, smallSettings, regularSettings, bigSettings);
        bool isFixed = settings.strategy == ResponsiveStrategy.FixedSize;
        Vector2 shape = isFixed ? settings.size : Screen.Size, fitted = shape * _referenceLength / MathF.Max(shape.X, shape.Y);
        CanvasScaler scaler = Get<CanvasScaler>()!;
        scaler.Match = isFixed ? ScreenMatch.Expand : ScreenMatch.Shrink;
        scaler.ReferenceSize = isFixed ? fitted : new(_referenceLength);
        container.AnchorMin = container.AnchorMax = new(0.5f);
        container.SizeDelta = isFixed ? settings.size : fitted;
        container.LocalScale = new(Ratio);
        OnUpdateFinished?.Invoke();
    }

    /// <summary>It stops the fade before it: the two would undo each other's steps for ever.</summary>
    private void Fade(float from, float to, Action? completion)
    {
        StopRoutines();
        OpacityGroup? group = fadeDisplay ? Get<OpacityGroup>() : null;
        if (fadeDisplay && group == null) ZorvLogger.Error(nameof(ResponsivePopUp), "Fade In/Out requires a CanvasGroup");
        if (group == null) completion?.Invoke();
        else Start(group.FadeRoutine(from, to, fadeDuration, completion));
    }

    public sealed class ResponsiveSettings
    {
        public ResponsiveStrategy strategy;
        public Vector2 size;
    }
}
