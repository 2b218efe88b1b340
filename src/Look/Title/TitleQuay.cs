using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The stones at the water on which the party stands.</summary>
public sealed class TitleQuay : TitleLayer
{
    /// <summary>How far down the picture feet stand.</summary>
    public const float Ground = 978;

    protected override void Paint(SKCanvas canvas)
    {
        using SKPath quay = Shapes.Poly((1176, 1280), (1190, 1014), (1216, 1008), (1222, 986), (1280, Ground),
            (2200, Ground), (2200, 1280));
        Silhouettes.PaintLit(canvas, quay, Palette.Ember, 2.6f);
    }
}
