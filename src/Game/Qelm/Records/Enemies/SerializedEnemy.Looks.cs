using Rendmark.Look;

namespace Orvik.Qelm;

// What players see of an enemy: its name, the base of its figure, and where these are shown.
public sealed partial class SerializedEnemy
{
    private static readonly Color UnknownColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>The colour of the figure's base as a sign in a text.</summary>
    public string ColorChip => ChipOf(PlasticId);

    public string GetNameKey() => KeyName;

    /// <summary>
    /// The name with the colour of the figure's base, as the language orders them. A character is called by its kind,
    /// with its own name behind.
    /// </summary>
    public string GetNameLocalized(bool ignoreIsNamedSyntax)
    {
        bool isCharacter = IsNamed && !ignoreIsNamedSyntax;
        string name = Localize(isCharacter ? Model?.GetBasicNameKeyFromType() : KeyName);
        bool isColorFirst = PersistentGameObject.Instance.CurrentLanguageSettings is { ShowColorBeforeEnemyName: true };
        string full = isColorFirst ? $"{ColorChip} {name}" : $"{name} {ColorChip}";
        return isCharacter ? $"{full} ({GetLocalizedNameNoColor()})" : full;
    }

    public string GetLocalizedNameNoColor() => Localize(KeyName);

    /// <summary>Empty for enemies of their first tier, who are no stronger than players expect.</summary>
    public string GetLocalizedTier() => Tier > 1 ? OrvikLocalization.Format("UI_TIER_FORMATTED", Tier) : "";

    public bool HasColorChip => PlasticId is not (PlasticIds.INVALID or PlasticIds.Unique);

    /// <summary>
    /// Whether its figure must still be where it was put down. Its first turn takes the positions away, and any attack before that may
    /// have pushed it, also in an earlier round: some enemies miss a turn.
    /// </summary>
    public bool IsWhereItCameIn => SpawnPositions.Count > 0 && !GameData.Game.FeatsData.WasEnemyAttacked(GUID);

    public static string ChipOf(PlasticIds id) => string.Format(CultureInfo.InvariantCulture, "<sprite={0}>", (int)id);

    public static Color GetPlasticIdColor(PlasticIds id) => id switch
    {
        PlasticIds.Orange => Color.FromBytes(228, 82, 14),
        PlasticIds.Green => Color.FromBytes(0, 171, 120),
        PlasticIds.Yellow => Color.FromBytes(255, 247, 59),
        PlasticIds.Purple => Color.FromBytes(171, 127, 220),
        PlasticIds.Unique => Color.White,
        PlasticIds.Blue => Palette.BaseBlue.ToColor(),
        PlasticIds.Red => Palette.BaseRed.ToColor(),
        PlasticIds.Sky => Palette.BaseSky.ToColor(),
        _ => UnknownColor
    };

    /// <summary>The lighter colour behind texts and pictures.</summary>
    public static Color GetPlasticIdBGColor(PlasticIds id) => id switch
    {
        PlasticIds.Orange => Color.FromBytes(255, 190, 128),
        PlasticIds.Green => Color.FromBytes(128, 255, 217),
        PlasticIds.Yellow => Color.FromBytes(255, 250, 127),
        PlasticIds.Purple => Color.FromBytes(214, 176, 255),
        PlasticIds.Unique => Color.White,
        PlasticIds.Blue => Color.FromBytes(158, 187, 255),
        PlasticIds.Red => Color.FromBytes(255, 150, 150),
        PlasticIds.Sky => Color.FromBytes(220, 242, 255),
        _ => UnknownColor
    };

    /// <summary>For when the enemies have another order, or are new records.</summary>
    public static void RefreshAllViews()
    {
        if (EnemyView.IsInitialized) EnemyView.Instance.SyncTo(GameData.Game.Enemies);
        if (UIGame.IsInitialized) UIGame.Instance.EnemyMenu.SyncTo(GameData.Game.Enemies);
    }

    /// <summary>Shows a change on the enemy's figure and tab.</summary>
    public void RefreshViews()
    {
        if (EnemyView.IsInitialized) EnemyView.Instance.GetPreview(this)?.SyncTo(this);
        if (UIGame.IsInitialized) UIGame.Instance.EnemyMenu.GetMiniTab(this)?.SyncTo(this);
    }

    private static string Localize(string? key) =>
        string.IsNullOrEmpty(key) ? "NULL" : OrvikLocalization.Get(key, Settings.ShowMissingKeys) ?? "";
}
