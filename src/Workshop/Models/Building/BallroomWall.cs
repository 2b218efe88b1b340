/*
 * Lays the wall as one block and then repeats windows and pillars along it, with skirting below
 * and a cornice above. The front faces -z, and what should show there reaches below z = 0, the
 * wall's own face. Build moves the origin back by half a cell, so x runs from 0 to Length in the
 * methods it calls. At Length 8 the windows stand at 1, 3, 5 and 7 and the pillars at 0, 2, 4, 6
 * and 8.
 */
namespace Rendmark.Workshop;

/// <summary>
/// The long wall of a ballroom, along x from its first cell: tall windows with the night behind them, red curtains, and
/// gilded pillars between.
/// </summary>
public sealed class BallroomWall : Model
{
    private const float Thick = 0.16f, Bay = 2;

    private static readonly Paint Silk = Palette.Cloth("5C2434"), Velvet = Palette.Cloth("A82838"),
        Night = new("2C4C80", Grain.Cloth, 0.2f) { Glow = 0.35f, Gloss = 0.9f };

    /// <summary>Cells; a bay takes two.</summary>
    public int Length = 8;
    /// <summary>
    /// Window tops, curtain heads, pillars and cornice follow this, but sills and lower crossbars
    /// don't: above 1.57 the window's top, at Height - 0.45, stays over the bar at 1.12.
    /// </summary>
    public float Height = 1.9f;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.3f;
        using IDisposable place = b.At(new Vector3(-0.5f, 0, 0));
        b.Paint = Silk;
        b.Block(new(0, 0, 0), new(Length, Height, Thick), 0.01f, top: Length, sides: Sides.NoBottom);
        b.Paint = Palette.Walnut;
        b.Block(new(0, 0, -0.03f), new(Length, 0.22f, 0.02f), 0.012f, sides: Sides.NoBottom);
        for (float x = 0; x < Length - 0.1f; x += Bay) BuildWindow(b, x + Bay / 2);
        // One pillar more than there are bays. The clamp is a pillar's half width, so the end ones
        // finish flush with the wall.
        for (float x = 0; x <= Length + 0.1f; x += Bay) BuildPillar(b, Math.Clamp(x, 0.09f, Length - 0.09f));
        b.Paint = Palette.Brass;
        b.Block(new(-0.03f, Height - 0.02f, -0.09f), new(Length + 0.03f, Height + 0.07f, Thick + 0.03f), 0.02f);
    }

    private void BuildWindow(MeshBuilder b, float x)
    {
        float top = Height - 0.45f;
        b.Paint = Night;
        b.Block(new(x - 0.34f, 0.28f, -0.02f), new(x + 0.34f, top, 0.01f), 0.004f);
        // A disc as thick as the pane, centred on its top edge; the upper half makes the round
        // head.
        using (b.Along(new Vector3(x, top, 0.01f), -Vector3.UnitZ)) b.Loft(Outline.Round(20), [new(0.34f, 0), new(0.34f, 0.03f)], 0.004f);
        b.Paint = Palette.Brass;
        b.BlockAt(new(x, (top + 0.6f) / 2, -0.03f), new(0.03f, top - 0.02f, 0.03f), 0.005f);
        foreach (float y in (ReadOnlySpan<float>)[0.28f, 0.7f, 1.12f, top]) b.BlockAt(new(x, y, -0.03f), new(0.7f, 0.025f, 0.03f), 0.005f);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
            for (int fold = 0; fold < 3; fold++)
            {
                b.Paint = Velvet.Vary(b.Random, 0.16f);
                float at = x + side * (0.36f + fold * 0.085f);
                // Each fold hangs from nearer the middle of the window, is drawn outwards and
                // thinnest at 0.62, and widens again at the floor.
                b.Tube([new(at - side * 0.1f, Height - 0.08f, -0.07f), new(at - side * 0.03f, 1.1f, -0.08f),
                    new(at + side * 0.05f, 0.62f, -0.08f), new(at + side * 0.02f, 0.06f, -0.08f)], [0.07f, 0.06f, 0.045f, 0.065f], 7);
            }
    }

    private void BuildPillar(MeshBuilder b, float x)
    {
        b.Paint = Palette.Brass.Towards(Palette.Sandstone, 0.3f);
        b.Block(new(x - 0.09f, 0, -0.12f), new(x + 0.09f, Height, 0.02f), 0.02f);
        b.Paint = Palette.Brass;
        foreach (float y in (ReadOnlySpan<float>)[0.08f, Height - 0.14f]) b.BlockAt(new(x, y, -0.07f), new(0.26f, 0.12f, 0.16f), 0.025f);
    }
}
