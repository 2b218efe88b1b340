namespace Orvik.Qelm;

/// <summary>Shows which round it is, and whose turn.</summary>
public sealed class UIRoundRibbon : Component, IHubPart
{
    public UIPhaseTransition Phases = null!;
    public Label LabelRound = null!;
    public Panel HeroPhase = null!;
    public Panel ShadowPhase = null!;

    /// <summary>The banner of a phase lies over the two sides here, and while it fades both could be read.</summary>
    public bool GivesWay;

    private (int Round, GamePhase Phase) _shown = (-1, 0);

    /// <summary>The quest's own trees count the rounds, without telling anybody.</summary>
    protected override void OnLateUpdate()
    {
        HeroPhase.Object.IsSwitchedOn = ShadowPhase.Object.IsSwitchedOn = !GivesWay || !Phases.IsDisplayingPhase;
        if (!GameController.IsInitialized) return;
        (int Round, GamePhase Phase) now = (FindRound(Phases.CurrentPhase), Phases.CurrentPhase);
        if (now == _shown) return;
        _shown = now;
        LabelRound.Text = now.Round > 0
            ? $"{OrvikLocalization.Get(UIConstants.ROUND_PREFIX)} {OrvikTools.GetNumeralString(now.Round)}"
            : "";
        HeroPhase.State = now.Phase == GamePhase.Hero ? WidgetStates.On : WidgetStates.Normal;
        ShadowPhase.State = now.Phase == GamePhase.Shadow ? WidgetStates.On : WidgetStates.Normal;
    }

    protected override void OnEnabled() => Forget();

    public void Initialize() => PersistentGameObject.Instance.LanguageSwitched += Forget;

    /// <summary>
    /// The next round is counted before its arrivals are placed. To the table it begins with the heroes' turn: until then, it would
    /// read as a round in which everyone else goes first.
    /// </summary>
    private static int FindRound(GamePhase phase) =>
        phase == GamePhase.Shadow ? GameData.Game.QuestSummary.CurrentRound : GameController.Instance.RoundCount;

    private void Forget() => _shown = (-1, 0);
}
