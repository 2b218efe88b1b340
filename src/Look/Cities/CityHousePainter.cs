using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A house that the party can go into, alone with its shadow and its light; the detail names it.</summary>
public sealed class CityHousePainter : IPainter
{
    // Houses stand on the origin of a sheet of this size, a little above its lower edge.
    private const float Width = 600, Height = 720, Doorstep = 640;

    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        canvas.Scale(job.Size.X / Width, job.Size.Y / Height);
        canvas.Translate(Width / 2, Doorstep);
        using SKPath ground = Shapes.Poly((-215, -14), (215, -14), (245, 26), (-245, 26));
        Light.Shadow(canvas, ground, 14, 0, 0.9f);
        if (job.Detail != "Sheet") PaintSpill(canvas);
        switch (job.Detail)
        {
            case "Shop": TradeHouses.Shop(canvas); break;
            case "Crafting": TradeHouses.Smithy(canvas); break;
            case "Armory": TradeHouses.Armory(canvas); break;
            case "Sheet": CitadelHouses.UnderSheet(canvas); break;
            case "UI_BUILDING_SLOT_1_A": CitadelHouses.Hall(canvas, job.Detail, new(0x3C, 0x64, 0x9C), hasDome: false); break;
            case "UI_BUILDING_SLOT_1_B": CitadelHouses.Hall(canvas, job.Detail, new(0xA8, 0x74, 0x24), hasDome: true); break;
            case "UI_BUILDING_SLOT_2_A": CitadelHouses.Tower(canvas, job.Detail, new(0x6C, 0x4C, 0xA8), hasSpire: true); break;
            case "UI_BUILDING_SLOT_2_B": CitadelHouses.Tower(canvas, job.Detail, Palette.EmberDeep, hasSpire: false); break;
            case "UI_BUILDING_SLOT_3_A": CitadelHouses.Lodge(canvas, job.Detail, Palette.CopperDeep, hasHoist: true); break;
            case "UI_BUILDING_SLOT_3_B": CitadelHouses.Lodge(canvas, job.Detail, new(0x2C, 0x7C, 0x74), hasHoist: false); break;
            default: throw new InvalidDataException($"There is no house called \"{job.Detail}\".");
        }
    }

    /// <summary>The light of the door lies on the wet stones.</summary>
    private static void PaintSpill(SKCanvas canvas)
    {
        using SKPath spill = Shapes.Poly((-100, 0), (100, 0), (180, 44), (-180, 44));
        Light.Glow(canvas, spill, Facade.Lamp, 12, 0.4f);
    }
}
