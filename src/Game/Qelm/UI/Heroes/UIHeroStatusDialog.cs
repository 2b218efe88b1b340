namespace Orvik.Qelm;

/// <summary>The heroes in play, at the foot of the screen. Players press one to look at it, and drag it to act.</summary>
public sealed partial class UIHeroStatusDialog : Component, IUICanvasVisibility, IHubPart
{
    private const int None = -1;
    private const float ContentFadeSeconds = 0.25f;

    private static readonly Color NobodysColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>One for each place in the party.</summary>
    public UIHeroMiniView[] MiniViews = [];

    public OpacityGroup HeroMiniViewContent = null!;

    private bool _isVisible = true;
    private int _selectedIndex = None;

    public bool IsVisible => _isVisible;

    /// <summary>The players are being told of a wound.</summary>
    public bool CurrentlyWounding { get; set; }

    /// <summary>The place of the chosen hero; -1 for nobody. The board stands still meanwhile.</summary>
    public int SelectedIndex
    {
        get => _selectedIndex;
        set
        {
            if (_selectedIndex == None) ClearHighlightedEnemy();
            if (value == _selectedIndex) return;
            for (int i = 0; i < MiniViews.Length; i++) MiniViews[i].Highlight.IsSwitchedOn = i == value;
            HoldBoard(value != None);
            _selectedIndex = value;
        }
    }

    /// <summary>The card of the chosen hero; null for nobody.</summary>
    public UIHeroMiniView? Selected => _selectedIndex == None ? null : MiniViews[_selectedIndex];

    /// <summary>Called by the hub. Once more does no harm.</summary>
    public void Initialize()
    {
        foreach (UIHeroMiniView view in MiniViews)
        {
            view.Clicked -= OnMiniViewClicked;
            view.Clicked += OnMiniViewClicked;
            view.BeginDrag -= OnMiniViewBeginDrag;
            view.BeginDrag += OnMiniViewBeginDrag;
            view.Drag -= OnMiniViewDragging;
            view.Drag += OnMiniViewDragging;
            view.EndDrag -= OnMiniViewEndDrag;
            view.EndDrag += OnMiniViewEndDrag;
        }
        SetContentVisibility(true);
        DialogHeroView.Hide(tween: false);
        DialogHeroView.VisibilityChanged -= OnHeroViewChanged;
        DialogHeroView.VisibilityChanged += OnHeroViewChanged;
        ChangeMiniViewActionIconsVisibility(iconsVisible: true, removeIcons: true);
    }

    public void SyncTo(List<SerializedPlayer> players)
    {
        Reset();
        for (int i = 0; i < MiniViews.Length; i++)
        {
            MiniViews[i].SetVisibility(i < players.Count);
            if (i >= players.Count) continue;
            MiniViews[i].SyncTo(players[i]);
            MiniViews[i].SetAllActionIcons();
        }
        SetContentVisibility(true);
    }

    public void Reset()
    {
        SelectedIndex = None;
        foreach (UIHeroMiniView view in MiniViews) view.Reset();
    }

    public void SetVisibility(bool isVisible, bool tween)
    {
        if (isVisible) SetCanvasEnabled(true);
        Object.IsSwitchedOn = _isVisible = isVisible;
    }

    public void SetCanvasEnabled(bool isEnabled)
    {
        if (Get<Canvas>() is { } canvas) canvas.Enabled = isEnabled;
    }

    /// <summary>Fades the portraits out while a whole screen lies over them, and in again.</summary>
    public void SetContentVisibility(bool isVisible)
    {
        Tween.CancelAll(HeroMiniViewContent.Object);
        Tween.Alpha(HeroMiniViewContent, isVisible ? 1 : 0, ContentFadeSeconds);
    }

    public void Hide()
    {
        SelectedIndex = None;
        DialogHeroView.Hide();
    }

    public void OnShowButtonClicked()
    {
        SetVisibility(!_isVisible, tween: false);
        AudioController.Post(AudioConstants.UI_CLICK);
    }

    public void OnTweenHideFinished()
    {
        SetCanvasEnabled(false);
        if (GameSceneController.IsInitialized) GameSceneController.Instance.HideAnimatedModels();
    }
}
