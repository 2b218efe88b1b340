namespace Orvik.Qelm;

// How encounters begin and end, and where the camera may look meanwhile.
public sealed partial class GameController
{
    private const float EnemyViewRadius = 30;
    private const float RefocusDuration = 0.5f;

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
        ShowBoard(encounter, isResuming);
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

    /// <summary>Underlays come last, since whatever lies on them covers them.</summary>
    public static int SortTilesUnderlays(GameTile a, GameTile b) => a.IsUnderlay.CompareTo(b.IsUnderlay);

    /// <summary>Keeps the players from losing the board.</summary>
    protected override void OnLateUpdate()
    {
        if (!GameSceneController.IsInitialized || _curEncounter == null) return;
        GameSceneController board = GameSceneController.Instance;
        bool showsEnemies = board.View == GameView.Enemy;
        Vector3 centre = showsEnemies ? EnemyView.Instance.Transform.Position : _curEncounter.BoundsOrigin;
        float radius = showsEnemies ? EnemyViewRadius : _curEncounter.BoundsRadius;
        GameCamera camera = board.CameraEncounter;
        if (!camera.IsOnFocus && Vector3.Distance(camera.GetFocalPoint(), centre) > radius) camera.FocusOn(centre, RefocusDuration);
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

    private void ShowBoard(GameEncounter encounter, bool isResuming)
    {
        GameSceneController board = GameSceneController.Instance;
        OrvikDebug.Log("Setting GameView to Normal");
        board.View = GameView.Normal;
        UIGame.Instance.QuestControls.MarkView(GameView.Normal);
        board.CameraEncounter.Object.IsSwitchedOn = true;
        board.InputSystem.InputCamera = board.CameraEncounter;
        Object.IsSwitchedOn = true;
        encounter.Object.IsSwitchedOn = true;
        FindCells(encounter, isResuming);
    }

    /// <summary>Everything is visible while its cells are found. Then the quest shows it piece by piece, or a save did.</summary>
    private void FindCells(GameEncounter encounter, bool isResuming)
    {
        // What prepares the scene is no step that players could take back.
        UndoController.Instance.IsListening = false;
        List<GameVisibility> things = encounter.Object.FindAllBelow<GameVisibility>(includeInactive: true);
        List<GameVisibility> shown = isResuming ? things.FindAll(thing => thing.IsVisible) : [];
        foreach (GameVisibility thing in things) thing.SetVisibility(true, animate: false);
        encounter.AllTiles = encounter.Object.FindAllBelow<GameTile>(includeInactive: true).ToArray();
        ResetLineOfSightCoordinates();
        if (isResuming) GameSceneController.Instance.RestoreAllHighlights();
        foreach (GameVisibility thing in things) thing.SetVisibility(false, animate: false);
        foreach (GameVisibility thing in shown) thing.SetVisibility(true, animate: false);
        UndoController.Instance.IsListening = true;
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
