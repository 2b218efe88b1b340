namespace Orvik.Qelm;

// How encounters begin and end.
public sealed partial class GameController
{
    /// <summary>Begins the quest that has just opened, or begins it anew from the save before it, with the same draws.</summary>
    public void BeginQuest()
    {
        RandomGenerator.Rules.Seed(GameData.Game.QuestSeed);
        BeginEncounter(isResuming: false, GameData.Game.EncounterIndex);
    }

    /// <summary>Begins an encounter, or goes on with that of a loaded game, whose trees are restored already.</summary>
    public void BeginEncounter(bool isResuming, int encounterIndex)
    {
        if (FindEncounter(encounterIndex) is not { } encounter) return;
        LoadBudget.IsUrgent = false;
        SerializedGame game = GameData.Game;
        SyncMenus(game);
        game.EncounterIndex = encounterIndex;
        UndoController.Instance.UndoFinished -= OnUndoFinished;
        UndoController.Instance.UndoFinished += OnUndoFinished;
        UndoController.Instance.IsListening = true;

        (_curEncounter, _curEnemyActivation, _curHeroAttack) = (encounter, null, null);
        HeroAttackAlgorithm.ResetAttackAlgorithm(isResuming);
        Object.IsSwitchedOn = true;
        EncounterBoard.Show(encounter, isResuming);
        if (isResuming) SetPhase(GamePhase.Hero);
        else StartEncounter(encounter);
    }

    /// <summary>Stops everything that goes on, without a word to anyone.</summary>
    public void EndEncounter()
    {
        UndoController.Instance.UnregisterAll();
        UndoController.Instance.UndoFinished -= OnUndoFinished;
        UndoController.Instance.IsListening = false;
        PersistentGameObject.Instance.ProcessStack.Clear();
        UIGame.Instance.HideAllDialogs();
        GameSceneController.Instance.ResetSystem();
        (_curEncounter, _curEnemyActivation, _curHeroAttack) = (null, null, null);
        AudioController.Post(AudioConstants.MUSIC_QUEST_RETURN_STATE);
    }

    public void OnUndoFinished()
    {
        SerializedGame game = GameData.Game;
        if (game.EncounterIndex != EncounterIndex) ReturnToEncounter(game.EncounterIndex);
        SyncMenus(game);
        EnemyView.Instance.SyncTo(game.Enemies);
        UIGame.Instance.HeroMenu.CurrentlyWounding = GameDefaultDialogueTrees.Instance.HeroInjuredTree is { IsRunning: true };
    }

    public void ResetLineOfSightCoordinates() => BoardCells.Reset(_curEncounter?.AllTiles);

    /// <summary>Players may leave in the middle of an encounter, and the undo controller would hold the whole board from then on.</summary>
    protected override void Shutdown()
    {
        if (UndoController.IsInitialized) UndoController.Instance.UndoFinished -= OnUndoFinished;
    }

    protected override void OnLateUpdate()
    {
        if (GameSceneController.IsInitialized && _curEncounter != null) EncounterBoard.KeepInView(_curEncounter);
    }

    private GameEncounter? FindEncounter(int index)
    {
        if (Encounters == null)
        {
            OrvikDebug.LogError("Encounter array is null", TAG_LOG, this);
            return null;
        }
        if (index >= 0 && index < Encounters.Length) return Encounters[index];
        OrvikDebug.LogError($"Invalid encounter index: {index}", TAG_LOG);
        return null;
    }

    private static void SyncMenus(SerializedGame game)
    {
        UIGame.Instance.HeroMenu.SyncTo(game.ActivePlayers);
        UIGame.Instance.EnemyMenu.SyncTo(game.Enemies);
    }

    private void StartEncounter(GameEncounter encounter)
    {
        UndoController.Instance.IsListening = false;
        SwitchOnOnly(encounter);
        UIGame.Instance.QuestControls.Show();
        UndoController.Instance.IsListening = true;

        if (QuestBB is { } blackboard) blackboard.SetValue(RoundVariable, 1);
        else _ = RoundCount;
        if (encounter.SetupTree is not { } setup) return;
        SetPhase(GamePhase.Setup);
        setup.Run();
    }

    /// <summary>The players went back beyond the beginning of an encounter.</summary>
    private void ReturnToEncounter(int index)
    {
        if (FindEncounter(index) is not { } encounter) return;
        _curEncounter = encounter;
        SwitchOnOnly(encounter);
        ResetLineOfSightCoordinates();
    }

    private void SwitchOnOnly(GameEncounter encounter)
    {
        foreach (GameEncounter other in Encounters!) other.Object.IsSwitchedOn = other == encounter;
    }

    private static void SetPhase(GamePhase phase) =>
        UIGame.Instance.SetGamePhase(phase, displayDialog: false, recordChange: false, fromUndo: false);
}
