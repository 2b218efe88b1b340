/*
 * Gives the colours for the base of an enemy's figure, strong ones for the base itself and lighter
 * ones for backgrounds. Both tables are keyed by the same id and fall back to UnknownColor, so a
 * new colour needs an entry in each.
 */
namespace Orvik.Qelm;

// The base of an enemy's figure.
public sealed partial class SerializedEnemy
{
    private static readonly Color UnknownColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>
    /// Ids that the colour tables don't list still count as having a chip.
    /// </summary>
    public bool HasColorChip => PlasticId is not (PlasticIds.INVALID or PlasticIds.Unique);

    public static Color GetPlasticIdColor(PlasticIds id) => id switch
    {
        PlasticIds.Orange => Color.FromBytes(228, 82, 14),
        PlasticIds.Green => Color.FromBytes(0, 171, 120),
        PlasticIds.Yellow => Color.FromBytes(255, 247, 59),
        PlasticIds.Purple => Color.FromBytes(171, 127, 220),
        PlasticIds.Unique => Color.White,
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
        _ => UnknownColor
    };
}
