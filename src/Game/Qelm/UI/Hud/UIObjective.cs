namespace Orvik.Qelm;

/// <summary>Tells the players what there is to do, and in which quest.</summary>
public sealed class UIObjective : Component, IHubPart
{
    /// <summary>Of a long text above the page of a hero, which would cover its last line.</summary>
    private const float SmallSize = 20;

    public Label LabelQuestName = null!;
    public Label LabelCurrentObjectiveTitle = null!;
    public RichLabel LabelCurrentObjective = null!;

    [Saved] private SceneObject _bar = null!;

    public GameObjectiveData Shown { get; private set; } = new();

    /// <summary>While a page is open there is no bar, but it may take a frame to go.</summary>
    protected override void OnLateUpdate()
    {
        UIDialogAlpha page = UIGame.Instance.HeroMenu.DialogHeroView;
        if (Screen.IsPortrait || !page.IsVisible) LabelCurrentObjective.Size = 0;
        else if (!_bar.IsActive && ScreenSpace.Cover((LayoutRect)Transform).Y < ScreenSpace.Cover((LayoutRect)page.Transform).Top)
            LabelCurrentObjective.Size = SmallSize;
    }

    public void Initialize() => PersistentGameObject.Instance.LanguageSwitched += Localize;

    public void ResetForScene(UIScene scene) => Show(new GameObjectiveData());

    /// <summary>Shows what the players are to do; an empty text shows nothing.</summary>
    /// <param name="text">The task, in the present language.</param>
    /// <param name="isFinalObjective">Whether the quest ends with it.</param>
    /// <param name="key">The term of the text; null keeps the one before.</param>
    /// <param name="arguments">What fills the term; null keeps what did before.</param>
    public void Show(string text, bool isFinalObjective, string? key, List<MessageArgument>? arguments) => Show(new GameObjectiveData
    {
        CurrentObjective = text,
        IsFinalObjective = isFinalObjective && text != "",
        Key = key ?? Shown.Key,
        Arguments = arguments ?? Shown.Arguments,
    });

    public void Show(GameObjectiveData objective)
    {
        Shown = objective;
        Object.IsSwitchedOn = objective.CurrentObjective != "";
        LabelCurrentObjective.Text = objective.CurrentObjective;
        if (!Object.IsSwitchedOn) return;
        LabelCurrentObjectiveTitle.Text = OrvikLocalization.Get(objective.IsFinalObjective ? "UI_FINAL_OBJECTIVE" : "UI_CURRENT_OBJECTIVE");
        QuestModel? quest = GameData.Current is { QuestId: not "" } game ? UserCollectionManager.GetQuest(game.QuestId, false) : null;
        LabelQuestName.Text = quest == null ? "" : OrvikLocalization.Get(quest.NameKey);
    }

    /// <summary>Tells the quest's rules again.</summary>
    public void OnClicked()
    {
        UIGame hub = UIGame.Instance;
        if (hub.QuestLog.IsTweening) return;
        hub.OnCloseSubmenus(closeOptions: true, closeParty: true);
        UIOptionsMenu.ShowQuestLog();
        hub.QuestLog.TurnToRules();
    }

    /// <summary>
    /// Says the same in a new language. A save of an older version can lack what the text tells by now: then its own text
    /// stays, until the quest tells it anew.
    /// </summary>
    public void Localize()
    {
        if (Shown.Key == "" || Shown.CurrentObjective == "" || !MessageRequestUtils.CanFill(Shown.Key, Shown.Arguments)) return;
        Show(Shown with { CurrentObjective = MessageRequestUtils.ResolveTerm(Shown.Key, Shown.Arguments, chooseRandomKeys: true) ?? "" });
    }
}
