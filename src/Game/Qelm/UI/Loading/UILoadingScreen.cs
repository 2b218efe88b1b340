namespace Orvik.Qelm;

/// <summary>
/// Covers the loading of a scene with a picture of the act and a fact about the game. When there is something to read,
/// the players say when they go on.
/// </summary>
public sealed class UILoadingScreen : Component, IHubPart
{
    private const float TextSeconds = 0.2f;

    /// <summary>The way on is among the texts, so they can't wait for ever.</summary>
    private const float LongestPainting = 2;

    public SceneObject LoadingFactParent = null!;
    public Label LabelFactText = null!;
    public SceneObject BG_Act1 = null!;
    public SceneObject BG_Act2 = null!;
    public UIDialogAlpha VisualsLoading = null!;
    public UIDialogAlpha VisualsLoadComplete = null!;
    public Button ButtonLoadingContinue = null!;
    public AspectFitter AspectRatioContainer = null!;
    public UILoadingScreenVFX LoadingScreenVFX = null!;

    /// <summary>All that can be read. It waits until the screen is dark: over the fading scene nobody could read it.</summary>
    public OpacityGroup Texts = null!;

    [Saved] private Label _titleOfFact = null!;

    /// <summary>Where a longer text than a fact has room.</summary>
    [Saved] private LayoutRect _placeOfReminder = null!;

    private readonly HashSet<string> _readFacts = [];

    private RectPlace? _placeOfFact;
    private Routine? _showing;

    /// <summary>True from the end of loading until the players press Continue.</summary>
    public bool IsWaitingForInput { get; set; }

    public void Initialize()
    {
        HideFact();
        UIGame.Instance.OnAdjustAspectRatioFitter(AspectRatioContainer, isActive: true);
        VisualsLoading.Hide(tween: false);
    }

    public void Reset()
    {
        HideFact();
        DisplayLoadingProgress(loadComplete: false, tween: false);
    }

    /// <param name="data">The game that is loaded; without one it looks like act one.</param>
    public void SetLoadingInfo(bool displayGameFact, SerializedGame? data)
    {
        Reset();
        bool isActTwo = data?.CurrentAct == Act.ActII;
        // The second act's picture is a table laid for supper, and that can be over.
        BG_Act2.IsSwitchedOn = isActTwo && !data!.IsStoryOver;
        BG_Act1.IsSwitchedOn = !BG_Act2.IsSwitchedOn;
        // Short fades go by too fast to count as seen: they keep the picture.
        if (displayGameFact && BG_Act1.IsSwitchedOn) BG_Act1.Get<UIChangingPicture>()?.ShowNext();

        string productId = isActTwo ? DataConstants.PRODUCT_KEYNAME_ACT_2 : DataConstants.PRODUCT_KEYNAME_CORE;
        // Drawn even when none is shown, or the rules' next draw would depend on it.
        GameFactsModel[]? facts = UserCollectionManager.GetProduct(productId, true)?.GameFacts;
        GameFactsModel? drawn = OrvikTools.GetRandomElement(facts);
        if (!displayGameFact || facts == null || drawn == null) return;
        GameFactsModel fact = FindUnread(facts, drawn);
        LoadingFactParent.IsSwitchedOn = LabelFactText.Object.IsSwitchedOn = _titleOfFact.Object.IsSwitchedOn = true;
        LabelFactText.Term = fact.Id;
    }

    /// <summary>Tells, in place of the fact, what the players must see to before they go on.</summary>
    public void ShowReminder(string text)
    {
        var page = (LayoutRect)LoadingFactParent.Transform;
        _placeOfFact ??= page.Place;
        page.Place = _placeOfReminder.Place;
        LoadingFactParent.IsSwitchedOn = LabelFactText.Object.IsSwitchedOn = true;
        _titleOfFact.Object.IsSwitchedOn = false;
        LabelFactText.Text = text;
    }

    /// <summary>The one drawn, or the next that nobody has read this evening.</summary>
    private GameFactsModel FindUnread(GameFactsModel[] facts, GameFactsModel drawn)
    {
        if (Array.TrueForAll(facts, fact => _readFacts.Contains(fact.Id))) _readFacts.Clear();
        int first = Array.IndexOf(facts, drawn);
        GameFactsModel unread = facts[first..].Concat(facts[..first]).First(fact => !_readFacts.Contains(fact.Id));
        _readFacts.Add(unread.Id);
        return unread;
    }

    public void DisplayLoadingProgress(bool loadComplete, bool tween)
    {
        IsWaitingForInput = loadComplete;
        VisualsLoading.SetVisibility(!loadComplete, tween);
        VisualsLoadComplete.SetVisibility(loadComplete, tween);
        if (loadComplete)
        {
            ShowTexts();
            ButtonLoadingContinue.Object.IsSwitchedOn = true;
            AudioController.Post(AudioConstants.LOAD_COMPLETE);
            LoadingScreenVFX.PlayLoadinCompleteParticle();
            LoadingScreenVFX.StartPulse();
            LoadingScreenVFX.StartFloat();
        }
        else
        {
            UIGame.Instance.OnAdjustAspectRatioFitter(AspectRatioContainer, isActive: true);
            LoadingScreenVFX.StopLoadingCompleteParticle();
            LoadingScreenVFX.StopFloat();
        }
    }

    public void ShowTexts()
    {
        _showing?.Stop();
        _showing = Start(ShowTextsRoutine());
    }

    public void HideTexts()
    {
        _showing?.Stop();
        Tween.CancelAll(Texts.Object);
        Texts.Alpha = 0;
    }

    /// <summary>Nobody can read the dark letters before the page below them is painted.</summary>
    private IEnumerator ShowTextsRoutine()
    {
        Operation painting = PaintShop.PaintAhead(Texts.Object);
        float end = Clock.RealNow + LongestPainting;
        yield return Wait.Until(() => painting.IsDone || Clock.RealNow > end);
        Tween.Alpha(Texts, 1, TextSeconds);
    }

    /// <summary>The players have read what the screen says.</summary>
    public void OnLoadingScreenContinueClicked()
    {
        if (!LevelLoader.IsInitialized)
        {
            OrvikDebug.LogError("Attempting to continue... Level loader not initialized!");
            return;
        }
        IsWaitingForInput = false;
        ButtonLoadingContinue.Object.IsSwitchedOn = false;
        AudioController.Post(AudioConstants.UI_CLICK);
    }

    private void HideFact()
    {
        LoadingFactParent.IsSwitchedOn = LabelFactText.Object.IsSwitchedOn = false;
        if (_placeOfFact is not { } place) return;
        ((LayoutRect)LoadingFactParent.Transform).Place = place;
        _placeOfFact = null;
    }
}
