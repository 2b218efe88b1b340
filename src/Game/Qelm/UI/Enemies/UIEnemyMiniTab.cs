namespace Orvik.Qelm;

/// <summary>An enemy at a glance: its face, the base of its figure and its health. Heroes are dropped on it.</summary>
public sealed partial class UIEnemyMiniTab : Component, IUIClickable, IPointerClick, IPointerDrop
{
    /// <summary>Take the colour of the figure's base.</summary>
    public Graphic[] ColorElements = [];

    /// <summary>Take it too, and show only for an enemy with a tactic.</summary>
    public Graphic[] ColorElementsFX = [];

    public SceneObject[] ChipNotches = [];
    public SceneObject ChipNotchesParent = null!;
    public Graphic? ImageBG;
    public RawImage ImageEnemy = null!;

    /// <summary>Names the tier of those that are stronger than their first one.</summary>
    public Label LabelLevel = null!;

    public Label? LabelName;
    public SceneObject ImageHighlight = null!;

    /// <summary>Glows while the players are asked for an enemy.</summary>
    public SceneObject Invitation = null!;

    public Graphic? ImageDefaultEnemyBorder;
    public Graphic? ImageUniqueEnemyBorder;

    /// <summary>Brings everything into the upper part, while the next tab lies over the lower one.</summary>
    public UIShortForm? ShortForm;

    private bool _isTextureSynced;
    private SerializedEnemy? _enemy;
    private EnemyGuise? _guise;

    public event ClickedDelegate? Clicked;

    public SerializedEnemy? Enemy => _enemy;

    public void SyncTo(SerializedEnemy enemy)
    {
        _enemy = enemy;
        if (!_isTextureSynced) ShowFace(enemy);
        ShowBase(enemy);
        SetTactic(enemy.HasTactic);
        LabelLevel.Text = enemy.GetLocalizedTier();
        if (LabelName != null) LabelName.Text = enemy.GetLocalizedNameNoColor();
        SetMaxHealth(enemy.StartingHealth);
        SetHealth(enemy.Health);
        SetHighlight(false);
        if (Notes != null) Notes.SyncTo(enemy);
    }

    public void Reset()
    {
        ImageEnemy.Texture = null;
        ImageEnemy.Enabled = false;
        _isTextureSynced = false;
        foreach (Graphic part in ColorElements) part.Color = Color.White;
        foreach (Graphic part in ColorElementsFX) part.Color = Color.White;
        ResetForecasts();
        SetHighlight(false);
        SetTactic(false);
    }

    public void SetHighlight(bool enable)
    {
        ImageHighlight.IsSwitchedOn = enable;
        if (_enemy == null || !GameSceneController.IsInitialized || GameSceneController.Instance.View != GameView.Enemy) return;
        EnemyView.Instance.GetPreview(_enemy)?.Object.FindBelow<GameEnemiesOutline>()?
            .SetOutline(enable ? GameOutlineType.Hover : GameOutlineType.None);
    }

    public void SetTactic(bool enable)
    {
        foreach (Graphic effect in ColorElementsFX) effect.Object.IsSwitchedOn = enable;
    }

    public void OnClicked()
    {
        if (GameSceneController.IsInitialized && GameSceneController.Instance.CameraEncounter.IsResettingOrbit) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Clicked?.Invoke(this);
        UIGame.Instance.EnemyMenu.OnMiniTabClicked(this);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == 0) OnClicked();
    }

    public void OnDrop(PointerEvent pointer)
    {
        if (GameSceneController.IsInitialized && GameSceneController.Instance.MultiTouchDetected) return;
        UIGame.Instance.EnemyMenu.OnMiniViewDrop(this);
    }

    /// <summary>The story changes a face while its tab is up, and a step back changes it again.</summary>
    protected override void OnUpdate()
    {
        // When the board has gone, the faces have gone with it.
        if (!_isTextureSynced || _enemy == null || !GameSceneController.IsInitialized) return;
        if (_guise != EnemyGuise.Of(_enemy.Model)) ShowFace(_enemy);
    }

    private void ShowBase(SerializedEnemy enemy)
    {
        Color color = SerializedEnemy.GetPlasticIdColor(enemy.PlasticId);
        foreach (Graphic part in ColorElements) part.Color = color;
        foreach (Graphic part in ColorElementsFX) part.Color = color;
        if (ImageBG != null) ImageBG.Color = SerializedEnemy.GetPlasticIdBGColor(enemy.PlasticId);
        for (int i = 0; i < ChipNotches.Length; i++) ChipNotches[i].IsSwitchedOn = enemy.HasColorChip && i <= (int)enemy.PlasticId;
        ChipNotchesParent.IsSwitchedOn = enemy.HasColorChip;
        if (ImageDefaultEnemyBorder != null) ImageDefaultEnemyBorder.Object.IsSwitchedOn = enemy.HasColorChip;
        if (ImageUniqueEnemyBorder != null) ImageUniqueEnemyBorder.Object.IsSwitchedOn = !enemy.HasColorChip;
    }

    /// <summary>Runs on the root, since the tab may be hidden before its picture is there.</summary>
    private void ShowFace(SerializedEnemy enemy)
    {
        ImageEnemy.Enabled = false;
        _guise = EnemyGuise.Of(enemy.Model);
        if (enemy.Model is { } model) PersistentGameObject.Instance.Start(ShowFaceRoutine(enemy, model));
    }

    private IEnumerator ShowFaceRoutine(SerializedEnemy enemy, EnemyModel model)
    {
        Texture? face = null;
        string special = _guise?.TextureTabAssetPath ?? (model.IsBossTexture ? model.TextureTabBossAssetPath : "");
        foreach (string path in (string[])[special, model.TextureTabAssetPath])
        {
            if (face != null || path == "") continue;
            Operation<Texture>? loading = PersistentGameObject.Instance.ABLoader.LoadAssetAsync<Texture>(path);
            // A face that is there already shows at once.
            if (loading is { IsDone: false }) yield return loading;
            face = loading?.Result;
        }
        // The tab may show another enemy by now.
        if (!this.Exists() || _enemy != enemy) yield break;
        ImageEnemy.Texture = face;
        ImageEnemy.Enabled = face != null;
        _isTextureSynced = true;
    }
}
