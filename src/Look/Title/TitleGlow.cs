using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Light that swells out of the split and over the water, to be faded in and out.</summary>
public sealed class TitleGlow : TitleLayer
{
    public override float Sharpness => 0.25f;

    protected override void Paint(SKCanvas canvas)
    {
        using SKPath slit = Split.Strip(t => -TitleHazel.Gap(t) - 6, t => TitleHazel.Gap(t) + 6, 60);
        Light.Glow(canvas, slit, Palette.Ember, 120, 0.8f);
        Light.Glow(canvas, slit, new(0xFF, 0xC8, 0x80), 44, 0.9f);
        canvas.Fill(Gradients.Radial(CityRow.Middle, 760, 520, new SKColor(0xFF, 0xE4, 0xB4).Fade(0.7f),
            Palette.Ember.Fade(0.2f), Palette.Ember.Fade(0)));
    }
}
