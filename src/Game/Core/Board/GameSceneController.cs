namespace Orvik.Core;

/// <summary>The board of a quest: its cameras, and everything that is marked on it.</summary>
public sealed partial class GameSceneController : SingletonBehaviour<GameSceneController>
{
    public const string TAG_LOG = "GameSceneController";

    public InputController InputSystem = null!;
    public GameCamera CameraEncounter = null!;

    /// <summary>Blurs the board behind a dialog.</summary>
    public CameraBlur CameraBlur = null!;

    /// <summary>Where the camera stands when the players look at the board for the first time.</summary>
    public Transform? DefaultEncounterCameraTransformNormalView;

    public Transform? DefaultEncounterCameraTransformEnemyView;

    /// <summary>Draws the hero of a dialog.</summary>
    public Camera? CameraHeroAnimated;

    public Transform? PositionHeroAnimated;
    public Camera? CameraEnemyAnimated;
    public Transform? PositionEnemyAnimated;

    /// <summary>Leads from a hero to what the players drag the hero to.</summary>
    public ArcRenderer? TargetingArc;

    /// <summary>Marks for cells, each with a number on it.</summary>
    public PrefabPool? PoolGridHighlights;

    public PlasticIdMaterials[] PlasticIdColors = [];

    /// <summary>For the chosen cell, and for those 1, 2 and more steps away. The last one also marks what a quest points out.</summary>
    public Material?[] MaterialRanges = [];

    private bool _multiTouchDetected;

    /// <summary>Whether the players look at the board or at their enemies.</summary>
    public GameView View { get => Views.Current; set => Views.Current = value; }

    /// <summary>What a saved game shows of the board again, also when the players look at their enemies as they save.</summary>
    public (Vector3 Focus, float Zoom) BoardLook => Views.BoardLook;

    public Transform? DefaultEncounterCameraTransform =>
        View == GameView.Normal ? DefaultEncounterCameraTransformNormalView : DefaultEncounterCameraTransformEnemyView;

    /// <summary>The cells of the board, one for each place.</summary>
    public Dictionary<Cell3, GameGridCoordinates> AllGameGridCoords { get; } = new(256);

    /// <summary>Whether the players can move the camera.</summary>
    public bool IsCameraEnabled { get => CameraEncounter.Enabled; set => CameraEncounter.Enabled = value; }

    /// <summary>From the second finger on, until the last one is lifted.</summary>
    public bool MultiTouchDetected
    {
        get
        {
            if (!TouchScreen.IsSupported) return false;
            int fingers = TouchScreen.Touches.Count;
            if (fingers != 1) _multiTouchDetected = fingers > 1;
            return _multiTouchDetected;
        }
    }

    /// <summary>Heroes by the hash of their id, enemies by their kind.</summary>
    public Dictionary<int, SceneObject> CachedAnimatedPrefabs => Portraits.Figures;

    /// <summary>What a dragged hero would be dropped on.</summary>
    public BoxCollider? CurrentHoverCollider => Hover.Collider;

    public Vector3 CurrentHoverCollisionPoint => Hover.Point;

    public void InstantiateAnimatedHero(HeroModel heroModel, RawImage rawImage) => Portraits.Show(heroModel, rawImage);

    public void InstantiateAnimatedEnemy(EnemyModel enemyModel, RawImage rawImage) => Portraits.Show(enemyModel, rawImage);

    public void HideAnimatedModels() => Portraits.Hide();

    public void ResetRayCastHover() => Hover.Clear();

    public void ClearRaycastHovers() => Hover.Clear();

    /// <summary>Leads from one enemy back to all of them, in the view of the enemies.</summary>
    public void ShowLineUp() => Views.ShowLineUp();

    /// <summary>The layers that can be pressed in this view.</summary>
    public int GetCurrentCameraCullingMask() => Views.PressedLayers;

    /// <summary>Forgets the board of an encounter that ends.</summary>
    public void ResetSystem()
    {
        ClearAllOutlines();
        ForgetNamedCell();
        ClearAllHighlights();
        LineOfSightObjects.Clear();
        AllGameGridCoords.Clear();
        DynamicBlockedCoordinates.Clear();
        HighlightsCoordinates.Clear();
        _multiTouchDetected = false;
        Portraits.Clear();
    }

    /// <summary>Null for a base without a colour.</summary>
    public Material? GetPlasticIdMaterial(PlasticIds plasticId) =>
        Array.Find(PlasticIdColors, entry => entry.PlasticId == plasticId)?.PlasticIdColor;

    private Portraits Portraits => field ??= new Portraits(this);

    private HoverOutline Hover => field ??= new HoverOutline(this);

    private SightMode Sight => field ??= new SightMode(this);

    private ViewSwitch Views => field ??= new ViewSwitch(this);

    protected override void Initialize()
    {
        CameraEncounter?.OnCameraMove.Add(MoveCameraCallback);
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.ProcessStack.ProcessStackEmpty += Sight.LookAgainSoon;
    }

    protected override void Shutdown()
    {
        CameraEncounter?.OnCameraMove.Remove(MoveCameraCallback);
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.ProcessStack.ProcessStackEmpty -= Sight.LookAgainSoon;
    }

    protected override void OnLateUpdate()
    {
        Sight.Follow();
        if (!IsLosEnabled && UIGame.IsInitialized) Hover.PerformHighlightRaycast();
    }

    private static void MoveCameraCallback()
    {
        if (UIGame.IsInitialized) UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
    }
}
