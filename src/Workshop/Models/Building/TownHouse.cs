/*
 * Build sets up the walls and a gable prism, dresses the street side at -Deep through Front, and
 * calls Roof for each slope. Fires and Roof both read IsBurning, so the flames come with the open
 * rafters. Heights are measured from Height, so the door alone keeps its size when the house
 * grows.
 */
namespace Rendmark.Workshop;

/// <summary>A narrow house one cell deep, with its gable to the street. If it burns, its roof is down to the rafters.</summary>
public sealed class TownHouse : Model
{
    private const float Half = 0.46f, Deep = 0.4f, Gable = 0.42f;

    public float Height = 0.8f;
    public bool IsBurning;
    public bool IsThatched;

    /// <summary>Nobody is at home any more.</summary>
    public bool IsDark;

    /// <summary>
    /// Both spots lie towards the street, where Roof leaves the rafters bare, and they move up with
    /// Height. A house that doesn't burn gives an empty list, not null.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires =>
        IsBurning ? [new(new(0, Height + 0.15f, -0.1f), 0.62f, 0.8f), new(new(0.25f, Height, -0.35f), 0.26f, 0)] : [];

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Plaster.Towards(IsBurning ? Palette.Char : Palette.Ochre, 0.2f + 0.3f * b.Random.NextSingle());
        b.Block(new(-Half, 0, -Deep), new(Half, Height, Deep), 0.015f, top: 3);
        // The upper corners are 0.04 apart instead of meeting in one point, which keeps the
        // prism's top a narrow face. The Roof beams cover it.
        b.Hexahedron(
        [
            new(-Half, Height, -Deep), new(Half, Height, -Deep), new(-0.02f, Height + Gable, -Deep), new(0.02f, Height + Gable, -Deep),
            new(-Half, Height, Deep), new(Half, Height, Deep), new(-0.02f, Height + Gable, Deep), new(0.02f, Height + Gable, Deep),
        ], 0.004f);
        Front(b);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Roof(b, side);
    }

    private void Front(MeshBuilder b)
    {
        b.Paint = Palette.Walnut;
        foreach (float x in (ReadOnlySpan<float>)[-Half, 0, Half]) b.Beam(new(x, 0, -Deep), new(x, Height, -Deep), 0.06f);
        b.Beam(new(-Half, Height, -Deep), new(Half, Height, -Deep), 0.06f);
        b.Paint = b.Chance(0.5f) ? Palette.Teal : Palette.Oxblood;
        b.Block(new(-0.36f, 0, -Deep - 0.02f), new(-0.1f, 0.46f, -Deep + 0.02f), 0.01f);
        // This paint serves both the window and the small one in the gable, so they go dark
        // together.
        b.Paint = IsDark ? Palette.Char : Palette.Lamplight;
        b.BlockAt(new(0.23f, Height * 0.55f, -Deep), new(0.2f, 0.22f, 0.03f), 0.004f);
        b.BlockAt(new(0, Height + 0.15f, -Deep), new(0.12f, 0.13f, 0.03f), 0.004f);
    }

    private void Roof(MeshBuilder b, int side)
    {
        for (int row = 0; row <= 8; row++)
        {
            // The nine rows run from z = -0.42 to 0.42 in steps of 0.105. Cover beams are 0.11
            // wide and so close the roof, while rafters of 0.06 leave gaps.
            float z = (row / 4f - 1) * (Deep + 0.02f);
            // In a fire, rows 0 to 5 are bare, charred and glowing by turns, and rows 6 to 8 at
            // the back keep their cover.
            bool isRafter = IsBurning && row < 6;
            Paint cover = IsThatched ? Palette.Rope : Palette.Brick.Towards(Palette.Oxblood, 0.5f);
            b.Paint = (isRafter ? row % 2 == 0 ? Palette.Char : Palette.Ember : cover).Vary(b.Random, 0.15f);
            b.Beam(new(side * (Half + 0.07f), Height - 0.03f, z), new(0, Height + Gable + 0.04f, z), isRafter ? 0.06f : 0.11f);
        }
    }
}
