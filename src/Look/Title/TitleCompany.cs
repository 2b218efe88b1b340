using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Six people on the quay, black against the light, with a rim on the side of the split.</summary>
public sealed class TitleCompany : TitleLayer
{
    private static readonly (string Id, float X, float Y, float Scale)[] Places =
    [
        ("HERO_TESSALY", 1338, 986, 1.14f), ("HERO_OSTRA", 1436, 982, 1.10f), ("HERO_PELLAM", 1524, 979, 1.10f),
        ("HERO_MERUVEL", 1608, 975, 1.12f), ("HERO_DORRIN", 1698, 972, 1.12f), ("HERO_QUILLON", 1800, 968, 1.16f),
    ];

    protected override void Paint(SKCanvas canvas)
    {
        using SKPath quay = Shapes.Poly((1236, 1280), (1250, 1016), (1276, 1010), (1282, 990), (1340, 984), (2100, 955), (2100, 1280));
        Silhouettes.PaintLit(canvas, quay, Palette.Ember, 2.6f);
        foreach ((string id, float x, float y, float scale) in Places) Silhouettes.Paint(canvas, id, x, y, scale);
    }
}
