namespace Orvik.Qelm.Developer;

/// <summary>What a developer may skip of an act's introduction, and the state that it would have left behind.</summary>
public sealed class SkipIntroSequenceModel : ModelBase
{
    private const string Act1Prefix = "[ACT_1] ";
    private const string Act2Prefix = "[ACT_2] ";
    private const string SidedWithRebels = "SidedWithVelmorand?";
    private const int ProgressionOfAct2 = 48;

    public CutsceneModel[] IntroCutscenes = [];

    /// <summary>The names of their objects: the trees lie in scenes, to which no asset can refer.</summary>
    public string[] IntroDialogueTrees = [];

    public HeroModel[] IntroAvailableHeroes = [];

    /// <summary>Of the global blackboard, or after "[ACT_1] " or "[ACT_2] " of an act's. They are set in this order.</summary>
    public string[] IntroVariablesToSet = [];

    public SaveGameShellModel? IntroSaveGameShell;

    /// <param name="fromDebugLauncher">The party is equipped already, and gets no preset.</param>
    public void ActivateDebugSkipIntro(bool fromDebugLauncher)
    {
        SerializedGame game = GameData.Game;
        if (!fromDebugLauncher)
            IntroSaveGameShell?.ApplyShellInformationToSerializedGame(game, bonusCraftingSupplies: false, bonusWeaponUpgrades: false);
        ApplySkipIntroDebugValues(game.CurrentAct);
        ApplyRandomHeroSelectionFromAvailable();
    }

    public void ApplySkipIntroDebugValues(Act currentAct)
    {
        foreach (string entry in IntroVariablesToSet)
        {
            string name = entry.Replace(Act1Prefix, "").Replace(Act2Prefix, "");
            GlobalBlackboard? board = GlobalBlackboard.Find(BoardNameOf(entry));
            if (board?.GetVariable(name) == null)
                OrvikDebug.LogErrorFormat("Unable to find variable '{0}' on Global BlackBoard '{1}'.", name, BoardNameOf(entry));
            else if (ChooseValue(name, currentAct) is { } value) board.SetValue(name, value);
        }
    }

    public void ApplyRandomHeroSelectionFromAvailable()
    {
        SerializedGame game = GameData.Game;
        if (game.ActivePlayerCount > 0) return;
        List<HeroModel> candidates = [.. IntroAvailableHeroes];
        int size = RandomGenerator.Rules.Int(GameConstants.MIN_NUMBER_HEROES, GameConstants.MAX_NUMBER_HEROES + 1);
        for (int index = 0; index < size && candidates.Count > 0; index++)
            game.AddActivePlayer(OrvikTools.GetRandomElement(candidates, remove: true)!.Id, index);
        game.QuestSummary.ResetForQuestStart(game.GetActivePlayersFeatProgresses());
    }

    public bool CutsceneIsIntroSkippable(CutsceneModel checkModel) => IntroCutscenes.Any(cutscene => cutscene.Id == checkModel.Id);

    public bool DialogueTreeIsIntroSkippable(DialogueTreeController checkDT) =>
        IntroDialogueTrees.Contains(checkDT.Name.Replace("(Clone)", ""));

    private static string BoardNameOf(string entry)
    {
        if (entry.Contains(Act1Prefix)) return DataConstants.BB_ACT_1;
        return entry.Contains(Act2Prefix) ? DataConstants.BB_ACT_2 : DataConstants.BB_GLOBAL;
    }

    /// <summary>Null leaves the variable as it is.</summary>
    private static object? ChooseValue(string name, Act act) => name switch
    {
        "Quest_14" => "WIN",
        _ when name.Contains("Quest_") => Draw("WIN", "LOSE"),
        "Rebel Faction Reputation" => HasSidedWithRebels() ? 1 : 0,
        "Loyalist Faction Reputation" => HasSidedWithRebels() ? 0 : 1,
        "Tessaly Princess" or SidedWithRebels or "Ilvaine's Spirit" or "Q7_TarvoFavor?" => Draw(true, false),
        "Q7_DragonSkull" => Draw("DESTROYED", "KEPT"),
        "Q12_SentToEyrie" => Draw("GOLEMS", "RUNESTONES"),
        "Quillon Word" => Draw("MEND", "SHAPE", "SHATTER"),
        "E2A_GuildAppealed" => Draw("ALCHEMISTS", "SMITHS"),
        "CampaignProgression" when act != Act.ActIII => act == Act.ActII ? ProgressionOfAct2 : 0,
        _ => null,
    };

    private static bool HasSidedWithRebels() => GameData.Act1BB?.GetValue<bool>(SidedWithRebels) == true;

    private static object? Draw(params object[] values) => OrvikTools.GetRandomElement(values);
}
