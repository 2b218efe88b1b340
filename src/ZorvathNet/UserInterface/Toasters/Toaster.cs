namespace ZorvathNet.UserInterface;

/// <summary>A small notice at an edge of the screen: a title with a message, or whatever the caller brings.</summary>
public sealed class Toaster : Component
{
    public float fadeDuration = 0.15f;

    [Saved] private Label _titleLabel = null!;
    [Saved] private Label _messageLabel = null!;
    [Saved] private Button _closeButton = null!;
    [Saved] private LayoutRect _customContentContainer = null!;

    /// <summary>For display modes that have none of their own.</summary>
    [Saved] private Vector2 _defaultSize;

    /// <summary>The last one for a mode counts.</summary>
    [Saved] private List<DisplayModeDefaultSize> _displayModeDefaultSizes = [];

    private bool _adaptSizeToContent;
    private LayoutRect? _customContent;

    public event Action<Toaster>? OnToasterClicked;

    /// <summary>Its content, or the size for the display mode, has changed.</summary>
    public event Action<Toaster>? OnToasterRequiresDimensionUpdate;

    public event Action<Toaster>? OnToasterWillBeRemoved;

    public LayoutRect Rect => (LayoutRect)Transform;

    private Vector2 DefaultSize
    {
        get
        {
            Preferences.DisplayMode mode = CoreApplication.Instance.Preferences.InterfaceDisplayMode;
            Vector2 size = _defaultSize;
            foreach (DisplayModeDefaultSize each in _displayModeDefaultSizes)
                if (each.displayMode == mode) size = each.defaultSize;
            return size;
        }
    }

    protected override void OnUpdate()
    {
        if (Rect.SizeDelta != ComputePreferredSize()) OnToasterRequiresDimensionUpdate?.Invoke(this);
    }

    protected override void OnDestroyed() => OnToasterWillBeRemoved?.Invoke(this);

    public void Init(string title, string message, bool showCloseButton, bool adaptSizeToContent)
    {
        _titleLabel.ShowIfAny(title);
        _messageLabel.ShowIfAny(message);
        _closeButton.Object.IsSwitchedOn = showCloseButton;
        _adaptSizeToContent = adaptSizeToContent;
        // The message breaks its lines at this width.
        Rect.SizeDelta = DefaultSize;
    }

    public void Init(LayoutRect customContent, bool showCloseButton)
    {
        Init("", "", showCloseButton, adaptSizeToContent: true);
        _customContent = customContent;
        customContent.Object.SetParent(_customContentContainer.Object, keepWorldPlace: false);
    }

    /// <summary>The parts reach from edge to edge, so what they are smaller than the toaster is their margin.</summary>
    public Vector2 ComputePreferredSize()
    {
        if (_customContent != null) return _customContent.Size - _customContentContainer.SizeDelta;
        return _adaptSizeToContent ? DefaultSize with { Y = _messageLabel.Layout.Size.Y - _messageLabel.Rect.SizeDelta.Y } : DefaultSize;
    }

    public void Dismiss() => ToasterController.DismissToaster(this);

    public void OnToasterContentClicked() => OnToasterClicked?.Invoke(this);

    public void FadeOut(Action completion)
    {
        OpacityGroup? group = Get<OpacityGroup>();
        if (ZorvTester.Test(group != null, ZorvLogger.Severity.Warning, nameof(Toaster), "FadeOut requires a CanvasGroup"))
            Start(group!.FadeRoutine(1, 0, fadeDuration, completion));
        else completion();
    }

    public sealed class DisplayModeDefaultSize
    {
        public Preferences.DisplayMode displayMode;
        public Vector2 defaultSize;
    }
}
