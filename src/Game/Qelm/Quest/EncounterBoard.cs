namespace Orvik.Qelm;

/// <summary>Brings an encounter's board into view, and keeps it there.</summary>
internal static class EncounterBoard
{
    private const float EnemyViewRadius = 30;
    private const float RefocusDuration = 0.5f;

    public static void Show(GameEncounter encounter, bool isResuming)
    {
        GameSceneController board = GameSceneController.Instance;
        OrvikDebug.Log("Setting GameView to Normal");
        board.View = GameView.Normal;
        UIGame.Instance.QuestControls.MarkView(GameView.Normal);
        board.CameraEncounter.Object.IsSwitchedOn = true;
        board.InputSystem.InputCamera = board.CameraEncounter;
        encounter.Object.IsSwitchedOn = true;
        FindCells(encounter, isResuming);
    }

    /// <summary>Keeps the players from losing the board.</summary>
    public static void KeepInView(GameEncounter encounter)
    {
        GameSceneController board = GameSceneController.Instance;
        bool showsEnemies = board.View == GameView.Enemy;
        Vector3 centre = showsEnemies ? EnemyView.Instance.Transform.Position : encounter.BoundsOrigin;
        float radius = showsEnemies ? EnemyViewRadius : encounter.BoundsRadius;
        GameCamera camera = board.CameraEncounter;
        if (!camera.IsOnFocus && Vector3.Distance(camera.GetFocalPoint(), centre) > radius) camera.FocusOn(centre, RefocusDuration);
    }

    /// <summary>Everything is visible while its cells are found. Then the quest shows it piece by piece, or a save did.</summary>
    private static void FindCells(GameEncounter encounter, bool isResuming)
    {
        // What prepares the scene is no step that players could take back.
        UndoController.Instance.IsListening = false;
        List<GameVisibility> things = encounter.Object.FindAllBelow<GameVisibility>(includeInactive: true);
        List<GameVisibility> shown = isResuming ? things.FindAll(thing => thing.IsVisible) : [];
        foreach (GameVisibility thing in things) thing.SetVisibility(true, animate: false);
        encounter.AllTiles = encounter.Object.FindAllBelow<GameTile>(includeInactive: true).ToArray();
        BoardCells.Reset(encounter.AllTiles);
        if (isResuming) GameSceneController.Instance.RestoreAllHighlights();
        foreach (GameVisibility thing in things) thing.SetVisibility(false, animate: false);
        foreach (GameVisibility thing in shown) thing.SetVisibility(true, animate: false);
        UndoController.Instance.IsListening = true;
    }
}
