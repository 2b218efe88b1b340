namespace Orvik.Core;

/// <summary>
/// The message box of a quest: a text, who speaks, and whatever the players can answer. It tells the
/// <see cref="MessageController"/> the answer, which passes it on when the box has faded out.
/// </summary>
public partial class UIMessageViewer : UIDialogAlpha, IUIMessageViewer
{
    public Label TextMessage = null!;
    public Label TextTitle = null!;
    public ScrollView TextScroll = null!;
    public UITextWindow TextWindow = null!;

    /// <summary>What it costs to go on, said while the players can still step back.</summary>
    public Label TextPrice = null!;

    /// <summary>Who rolls, and what that hero brings along for it.</summary>
    public Label TextHelp = null!;
    public UIUsedUp UsedUp = null!;

    public Button ButtonBack = null!;
    public RawImage ImagePortrait = null!;
    public Button ButtonContinue = null!;
    public SceneObject ParentChoices = null!;
    public Button[] ButtonChoices = [];
    public SceneObject ParentVirtueChoices = null!;
    public Button[] ButtonVirtueChoices = [];
    public Label[] VirtueChoices = [];
    public Label[] VirtueNames = [];
    public SceneObject ParentChallengeControls = null!;
    public Button ButtonIncrease = null!;
    public Button ButtonDecrease = null!;
    public Label LabelChallengeNumber = null!;
    public SceneObject ParentLuckyCharm = null!;
    public Label LabelLuckyCharmValue = null!;
    public Button ButtonSkip = null!;

    /// <summary>The frame that marks a tutorial. What is listed behind it takes its colour then.</summary>
    public Graphic TutorialDialog = null!;
    public Graphic[] TutorialImages = [];

    /// <summary>Answers stand where the message before had its Continue.</summary>
    public DoubleClickShield DoubleClickShield = null!;

    private SerializedPlayer? _roller;

    public MessageTypes CurrentMessageType { get; private set; }

    public virtual void LoadMessage(string? text)
    {
        TextMessage.Text = OrvikTools.DotLists(text ?? "");
        NewcomersInWords = "";
        TellPrice("");
        TellHelp(null);
        TextScroll.Position = Vector2.UnitY;
        ShowLuckyCharm(NoCharm);
        ClearLuckyCharm();
        _enemyIndex = 0;
    }

    /// <param name="price">Empty for a message that costs nothing.</param>
    public void TellPrice(string price)
    {
        TextPrice.Text = price;
        TextPrice.Object.IsSwitchedOn = TextPrice.Text != "";
    }

    /// <param name="roller">Null where nothing helps.</param>
    public void TellHelp(SerializedPlayer? roller)
    {
        _roller = roller;
        TextHelp.Object.IsSwitchedOn = UsedUp.Object.IsSwitchedOn = roller != null;
        if (roller == null) return;
        TextHelp.Text = ChallengeHelp.Tell(roller);
        UsedUp.Ask();
    }

    public virtual void LoadTitle(string? text)
    {
        TextTitle.Text = text ?? "";
        TextTitle.Object.IsSwitchedOn = !string.IsNullOrEmpty(text);
    }

    public virtual void LoadPortrait(Texture? sprite)
    {
        ImagePortrait.Texture = sprite;
        ImagePortrait.Object.IsSwitchedOn = sprite != null;
        if (sprite != null && ImagePortrait.Get<AspectFitter>() is { } shape) shape.Ratio = (float)sprite.Width / sprite.Height;
    }

    public virtual void LoadOptions(string?[] texts, bool[] enabled, bool hideIneligible, MessageTypes type)
    {
        int count = Array.IndexOf(texts, null) is >= 0 and var end ? end : texts.Length;
        if (type == MessageTypes.VirtueChoice) Answers.Show(ButtonVirtueChoices, count, texts, enabled, hideIneligible, VirtueChoices);
        else Answers.Show(ButtonChoices, count, texts, enabled, hideIneligible);
    }

    public virtual void LoadVirtueNames(string[] names)
    {
        for (int i = 0; i < names.Length; i++) VirtueNames[i].Text = names[i];
    }

    public virtual void LoadSettings(MessageSettings settings)
    {
        UIGame hub = UIGame.Instance;
        ButtonBack.Object.IsSwitchedOn = !settings.BackDisabled;
        Depth = settings.Depth;
        Object.SetParent(hub.GetDepthMarker(settings.Depth), keepWorldPlace: false);
        TextWindow.StaysSmall = settings.ForceScroll;
        LoadPlace(settings);

        TutorialDialog.Object.IsSwitchedOn = settings.IsTutorial;
        foreach (Graphic image in TutorialImages) image.Color = settings.IsTutorial ? TutorialDialog.Color : Color.Black;
        ButtonContinue.Object.IsSwitchedOn = settings.ShowContinue && !hub.IsGlobalHidden(UIElement.MSG_Continue);
        ButtonSkip.Object.IsSwitchedOn = settings.CanSkip;
    }

    public virtual void Show(MessageTypes type, bool tween)
    {
        (CurrentMessageType, _framesInSight) = (type, 0);
        ParentChoices.IsSwitchedOn = type == MessageTypes.MultipleChoice;
        ParentChallengeControls.IsSwitchedOn = type == MessageTypes.Challenge;
        ParentVirtueChoices.IsSwitchedOn = type == MessageTypes.VirtueChoice;
        ButtonIncrease.Interactable = true;
        ButtonIncrease.Get<UIHoldButton>()?.SetupHoldButton(OnButtonChallengeNumberIncreaseClicked);
        ButtonDecrease.Get<UIHoldButton>()?.SetupHoldButton(OnButtonChallengeNumberDecreaseClicked);

        // Return must not answer a roll of which nobody has entered anything.
        ButtonContinue.AnswersReturn = false;
        if (type == MessageTypes.Challenge) LabelChallengeNumber.Text = OrvikTools.GetNumeralString(0);
        else if (type == MessageTypes.PlayerSelect) UIGame.Instance.HeroMenu.SetVisibility(true, tween);
        else if (type == MessageTypes.EnemySelect) UIGame.Instance.EnemyMenu.SetVisibility(true, tween);
        DebugParentChallenges.IsSwitchedOn = DeveloperMode.IsOn;
        if (HasAnswers) DoubleClickShield.Raise();
        else DoubleClickShield.Lower();
        FindPlace();
        Show(tween, blur: false);
    }
}
