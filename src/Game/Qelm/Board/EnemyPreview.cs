/*
 * Ties a reusable figure to one enemy record. SyncTo stores the record and pushes its state into
 * the labels, icons and health bar, while SetColor is a separate call. Afterwards only defence is
 * watched each frame; other changes show after another SyncTo or a call to the health setters. A
 * click or a dropped hero leads to AttackWithSelectedHero, which hands the attack to
 * GameController. Reset unties the record before the figure is used again.
 */
namespace Orvik.Qelm;

/// <summary>
/// The figure of one enemy in the line-up, with its health, conditions and weaknesses. It can be pressed, and heroes dropped on it.
/// </summary>
public sealed class EnemyPreview : Component, IClickable, IPointerDrop
{
    private const int QuarterTurn = -90;
    private const int MostVisibleTraits = 6;

    private static readonly Color DisabledDefense = new(1, 0, 0), RaisedDefense = new(0, 1, 0);

    public MeshRenderer? RendererGlow;
    public BoxCollider? Collider;
    public GameEnemiesOutline? Outline;
    public UIEnemyHealthbar? Healthbar;
    public Label? TextEnemyName;

    public Label? TextEnemyLevel;

    /// <summary>Holds all that can be read, and faces the camera.</summary>
    public Canvas? UICanvas;

    public UIDamageTypeIcon[] IconWeaksAndResists = [];

    /// <summary>Shows that there are more traits than icons.</summary>
    public SceneObject? IconWeaksAndResistsMaskEdge;

    /// <summary>Hides the notches of enemies that need no colour.</summary>
    public SceneObject? ChipParent;

    public SceneObject?[] ChipNotches = [];

    public SceneObject? Condition_Afflicted;
    public SceneObject? Condition_Dazed;
    public SceneObject? Condition_Doomed;
    public SceneObject? Condition_Enfeebled;
    public SceneObject? Condition_Exposed;
    public SceneObject? Condition_Slowed;
    public SceneObject? Condition_Confused;

    private SerializedEnemy? _enemy;
    /// <summary>
    /// The defence last drawn. ShowHealth updates it, so OnLateUpdate redraws once per change and
    /// not in each frame.
    /// </summary>
    private int _shownDefense;

    public SerializedEnemy? Enemy => _enemy;

    /// <summary>
    /// Without an enemy or a model the figure counts as small.
    /// </summary>
    public EnemySize Size => _enemy?.Model?.Size ?? EnemySize.OneByOne;

    /// <summary>Any tree can change defence.</summary>
    protected override void OnLateUpdate()
    {
        if (_enemy != null && _shownDefense != _enemy.PresentDefense && Healthbar.Exists()) ShowHealth(Healthbar, _enemy);
    }

    public void SyncTo(SerializedEnemy enemy)
    {
        // The record itself is kept, not a copy, so OnLateUpdate sees later changes to its
        // defence.
        _enemy = enemy;
        Get<VillainFigure>()?.Show(enemy.Model);
        // The comparison includes the id itself: an id of value 2 shows notches 0, 1 and 2.
        for (int i = 0; i < ChipNotches.Length; i++) Show(ChipNotches[i], i <= (int)enemy.PlasticId);
        Show(ChipParent, enemy.HasColorChip);
        if (TextEnemyName.Exists()) TextEnemyName.Text = enemy.GetLocalizedNameNoColor();
        if (TextEnemyLevel.Exists()) TextEnemyLevel.Text = enemy.GetLocalizedTier();
        if (UICanvas.Exists() && GameSceneController.IsInitialized) UICanvas.Camera = GameSceneController.Instance.CameraEncounter.Camera;
        if (Healthbar.Exists()) ShowHealth(Healthbar, enemy);
        ShowTraits(enemy);
        Show(Condition_Afflicted, enemy.IsAfflicted);
        Show(Condition_Dazed, enemy.IsDazed);
        Show(Condition_Doomed, enemy.IsDoomed);
        Show(Condition_Enfeebled, enemy.IsEnfeebled);
        Show(Condition_Exposed, enemy.IsExposed);
        Show(Condition_Slowed, enemy.IsSlowed);
        Show(Condition_Confused, enemy.IsConfused);
    }

    /// <summary>Gives the figure the colour that the enemy's base has on the table.</summary>
    public void SetColor(PlasticIds plasticId)
    {
        // Without a scene controller or a material for this id, the figure keeps the colours it
        // had.
        if (!GameSceneController.IsInitialized || GameSceneController.Instance.GetPlasticIdMaterial(plasticId) is not { } material) return;
        if (RendererGlow.Exists()) RendererGlow.SharedMaterial = material;
        Get<GameDynamicColor>()?.SetColor(material.Color);
        if (Get<GameDynamicMaterials>() is { } parts)
        {
            parts.SetMaterial(material);
            // Each step of the id turns the foot by another quarter, so a value of 2 gives -180
            // degrees.
            if (parts.DynamicMaterialObjects.FirstOrDefault()?.Parent is { } foot)
                foot.Transform.LocalAngles = new Vector3(0, (int)plasticId * QuarterTurn, 0);
        }
        if (Outline.Exists()) Outline.SetOutlineColor(material.Color);
    }

    public void Reset()
    {
        // From here on clicks and drops start no attack and OnLateUpdate does nothing. Name,
        // traits and conditions keep their last look until the next SyncTo.
        _enemy = null;
        Healthbar.OrNone()?.Reset();
    }

    public void SetMaxHealth(int maxHealth) => Healthbar.OrNone()?.SetMaxHealth(maxHealth);

    public void SetHealth(int health) => Healthbar.OrNone()?.SetCurrentHealth(health, animated: false, 0, Curve.Linear);

    /// <summary>Attacks with the hero that is being dragged, or tells about the enemy.</summary>
    public bool Click()
    {
        // False only when there is no enemy or several fingers are down. With a message open and
        // no active arc the click does nothing more than sound, yet still returns true.
        if (_enemy == null || GameSceneController.Instance.MultiTouchDetected) return false;
        AudioController.Post(AudioConstants.UI_CLICK);
        // The pattern also fails when there is no arc at all, and then the click tells about the
        // enemy.
        if (GameSceneController.Instance.TargetingArc is { Object.IsActive: true }) AttackWithSelectedHero();
        else if (!UIGame.Instance.IsMessageOpen) GameController.Instance.PerformEnemyInfoDialog(_enemy);
        return true;
    }

    public void OnDrop(PointerEvent pointer)
    {
        GameSceneController board = GameSceneController.Instance;
        // A drop counts only in the enemy view, whereas Click has no such check of its own.
        if (board.View == GameView.Enemy && !board.MultiTouchDetected) AttackWithSelectedHero();
    }

    public void AttackWithSelectedHero()
    {
        // The index is negative when no hero is chosen, and is checked against the active players
        // too, so a stale choice starts no attack.
        int hero = UIGame.Instance.HeroMenu.SelectedIndex;
        if (_enemy != null && hero >= 0 && hero < GameData.Game.ActivePlayers.Count)
            GameController.Instance.PerformHeroAttack(hero, _enemy);
    }

    private void ShowHealth(UIEnemyHealthbar bar, SerializedEnemy enemy)
    {
        SetMaxHealth(enemy.StartingHealth);
        SetHealth(enemy.Health);
        _shownDefense = enemy.PresentDefense;
        // Disabled wins over raised: with a defence of 2, a present 3 and one disabling effect,
        // the number is red, not green. A defence that is merely lowered stays white.
        bool isDisabled = enemy.DefenseDisableCount > 0, isRaised = enemy.PresentDefense > enemy.Defense;
        bar.SetArmor(enemy.PresentDefense);
        bar.SetArmorColor(isDisabled ? DisabledDefense : isRaised ? RaisedDefense : Color.White);
        bar.SyncTo();
    }

    private void ShowTraits(SerializedEnemy enemy)
    {
        List<AppliedDamageTrait> traits = enemy.GetAllWeaknessesAndResistances();
        for (int i = 0; i < IconWeaksAndResists.Length; i++)
        {
            // Icons left over from an enemy with more traits are switched off, and traits beyond
            // the last icon are not drawn.
            IconWeaksAndResists[i].Object.IsSwitchedOn = i < traits.Count;
            if (i < traits.Count) UIVulnerabilities.Show(IconWeaksAndResists[i], enemy, traits[i], i);
        }
        // Six traits leave the edge off, the seventh turns it on, however many icons the array
        // holds.
        Show(IconWeaksAndResistsMaskEdge, traits.Count > MostVisibleTraits);
    }

    private static void Show(SceneObject? part, bool isShown)
    {
        // Parts that a figure lacks are skipped, so callers need not check them.
        if (part.Exists()) part.IsSwitchedOn = isShown;
    }
}
