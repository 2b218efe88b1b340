using SkiaSharp;

namespace Rendmark.Look;

/// <summary>What a kind of button is made of.</summary>
/// <param name="Sign">The sign on its smaller piece.</param>
/// <param name="Edge">The light on its upper edges.</param>
/// <param name="IsLit">Whether light comes through the gap even at rest.</param>
public sealed record ButtonColors(SKColor Top, SKColor Bottom, SKColor Sign, SKColor Edge, bool IsLit = false)
{
    public static readonly ButtonColors Plain = new(
        Palette.Mix(Palette.SlateHigh, Palette.SlateEdge, 0.35f), Palette.Mix(Palette.Slate, Palette.SlateHigh, 0.35f),
        Palette.Copper, Palette.SlateEdge);

    public static readonly ButtonColors Main = new(
        new(0xF3, 0xB0, 0x70), new(0xC4, 0x6A, 0x35), Palette.InkOnEmber, new(0xFF, 0xE3, 0xBE), IsLit: true);

    public static readonly ButtonColors Danger = new(
        new(0x8C, 0x2E, 0x28), new(0x5A, 0x1A, 0x1A), Palette.CopperHigh, Palette.SlateEdge);

    public ButtonColors In(PaintJob job)
    {
        if (job.IsDisabled()) return this with { Top = Palette.Slate, Bottom = Palette.Slate, Sign = Palette.Dim };
        if (job.IsPressed()) return this with { Top = Palette.Mix(Bottom, Palette.Night, 0.2f), Sign = IsLit ? Sign : Palette.EmberHigh };
        if (!job.IsHover()) return this;
        SKColor lighter = Palette.Mix(Top, SKColors.White, 0.14f);
        return this with
        {
            Top = lighter,
            Bottom = Palette.Mix(Bottom, lighter, 0.35f),
            Sign = IsLit ? Sign : Palette.EmberHigh,
            Edge = IsLit ? Edge : Palette.CopperHigh,
        };
    }
}
