/*
 * Builds either the whole house with dark windows or, with IsLight, only the lit panes that lie
 * over them. The two variants need the same place and Storeys to match. Window and beam heights
 * repeat the 0.08 and 0.2 of Eaves, so a change to the storey height concerns them all.
 */
namespace Rendmark.Workshop;

/// <summary>A narrow house of the city on its stone footing, as small as it looks from high above. Its gable faces the players.</summary>
public sealed class LittleHouse : Model
{
    private const float Half = 0.23f, Deep = 0.24f;

    public int Storeys = 2;

    /// <summary>Only the lamplight in its windows, so that a quest can put it out.</summary>
    public bool IsLight;

    /// <summary>
    /// Two storeys give 0.48, which is also the height of the topmost beam.
    /// </summary>
    private float Eaves => 0.08f + Storeys * 0.2f;

    public override void Build(MeshBuilder b)
    {
        if (!IsLight) BuildHouse(b);
        b.Paint = IsLight ? Palette.Lamplight : Palette.Shadow;
        for (int storey = 0; storey < Storeys; storey++)
            foreach (float x in (ReadOnlySpan<float>)[-0.11f, 0.11f])
                b.BlockAt(new(x, 0.18f + storey * 0.2f, -Deep), new Vector3(0.09f, 0.11f, 0.02f) + new Vector3(IsLight ? 0.012f : 0),
                    0.004f);
    }

    private void BuildHouse(MeshBuilder b)
    {
        const float rise = 0.26f, eave = Half + 0.04f, end = Deep + 0.03f;
        b.GrainSize = 0.8f;
        b.Paint = Palette.Masonry.Vary(b.Random);
        // The footing reaches 0.3 below the origin.
        b.Block(new(-Half - 0.06f, -0.3f, -Deep - 0.08f), new(Half + 0.06f, 0.04f, Deep + 0.06f), 0.025f, 0.006f);
        b.Paint = Palette.Plaster.Towards(Palette.Ochre, b.Random.NextSingle() * 0.7f);
        b.Block(new(-Half, 0, -Deep), new(Half, Eaves, Deep), 0.012f);
        // The gable ends in a ridge 0.02 wide, hidden by the uppermost tiles.
        b.Hexahedron(
        [
            new(-Half, Eaves, -Deep), new(Half, Eaves, -Deep), new(-0.01f, Eaves + rise, -Deep), new(0.01f, Eaves + rise, -Deep),
            new(-Half, Eaves, Deep), new(Half, Eaves, Deep), new(-0.01f, Eaves + rise, Deep), new(0.01f, Eaves + rise, Deep),
        ], 0.004f);
        // The seed picks the roof, so one seed keeps its colour: slate when it is divisible by
        // three, brick otherwise.
        Paint tiles = Seed % 3 == 0 ? Palette.Slate : Palette.Brick;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int row = 0; row < 5; row++)
            {
                b.Paint = tiles.Vary(b.Random, 0.14f);
                // Rows climb inwards from 0.9 to 0.1 of the eave's reach.
                float x = side * eave * (0.9f - row * 0.2f), y = Eaves + (rise + 0.03f) * row / 4.5f;
                b.Beam(new(x, y, -end), new(x, y, end), 0.075f);
            }
        b.Paint = Palette.Walnut;
        for (int storey = 1; storey <= Storeys; storey++)
            b.Beam(new(-Half, 0.08f + storey * 0.2f, -Deep), new(Half, 0.08f + storey * 0.2f, -Deep), 0.03f);
        b.Paint = Palette.Brick;
        b.BlockAt(new(0.12f, Eaves + 0.26f, 0.1f), new(0.07f, 0.24f, 0.07f), 0.01f);
    }
}
