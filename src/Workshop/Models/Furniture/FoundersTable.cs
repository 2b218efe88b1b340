/*
 * Builds a long table from legs and four planks, then dresses it by one flag: Lay adds cloth,
 * candles and dishes, Scratch adds marks to the bare wood. Fires reads the same flag and the same
 * Candles positions as Lay, so a flame appears only where a candlestick stands. Heights are
 * measured from Top, and dishes are built around their own origin and put in place by Lay.
 */
namespace Rendmark.Workshop;

/// <summary>
/// The table at which nine families asked a river for its valley. It fills nine cells by two along x, and its middle is the
/// origin: laid under a white cloth, with soup, mutton and candles, or bare, with the names that children have scratched.
/// </summary>
public sealed class FoundersTable : Model
{
    /// <summary>
    /// The height of the laid cloth, on which dishes and candles stand. The bare planks end 0.012
    /// lower, at 0.468.
    /// </summary>
    public const float Top = 0.48f;

    private const float Length = 8.7f, Width = 1.76f;

    private static readonly Paint Linen = new("D8CFBC", Grain.Cloth, 0.25f, 0.2f) { Gloss = 0.15f };

    public bool IsLaid = true;

    /// <summary>
    /// The 0.44 is the height that Lay passes to Candlestick; change both together, or the flames
    /// leave their candles.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires =>
        IsLaid ? [.. Candles.Select(x => new FireSpot(new Vector3(x, Top + 0.44f, 0), 0.1f, 1.7f, 0.5f))] : [];

    private static ReadOnlySpan<float> Dishes => [-2.1f, 0, 2.1f];

    private static IEnumerable<float> Candles => [-3.2f, -1.1f, 1.1f, 3.2f];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Walnut;
        // Five pairs of legs: x runs from -4.1 to 4.1 in steps of 2.05, which keeps the outer
        // pairs 0.25 inside the ends.
        for (int x = -2; x <= 2; x++)
            foreach (int z in (ReadOnlySpan<int>)[-1, 1])
                using (b.At(new Vector3(x * (Length / 2 - 0.25f) / 2, 0, z * (Width / 2 - 0.16f))))
                    b.Loft(Outline.Round(10), [new(0.06f, 0), new(0.1f, 0.16f), new(0.055f, 0.24f), new(0.085f, Top - 0.06f)]);
        b.Paint = Palette.Oak.Towards(Palette.Walnut, 0.4f);
        for (int plank = 0; plank < 4; plank++)
        {
            // A plank's share of the width is 0.44. Taking 0.004 off both sides leaves a gap of
            // 0.008 between neighbours.
            float from = -Width / 2 + plank * Width / 4;
            b.Block(new(-Length / 2, Top - 0.07f, from + 0.004f), new(Length / 2, Top - 0.012f, from + Width / 4 - 0.004f),
                0.012f, 0.003f, 14);
        }
        if (IsLaid) Lay(b);
        else Scratch(b);
    }

    private static void Lay(MeshBuilder b)
    {
        b.Paint = Linen;
        b.Block(new(-Length / 2 - 0.02f, Top - 0.02f, -Width / 2 - 0.02f), new(Length / 2 + 0.02f, Top, Width / 2 + 0.02f),
            0.012f, 0.002f, 24);
        // The cloth hangs in folds, a little lower at each corner.
        const int folds = 58;
        // The folds along the two long sides are 0.15 apart (8.7 / 58) and 0.152 wide, so
        // neighbours just overlap and no slit opens. Another count or length needs another width.
        for (int i = 0; i < folds; i++)
        {
            float x = -Length / 2 + (i + 0.5f) * Length / folds, corner = i is 0 or folds - 1 ? 0.07f : 0;
            // The hem waves between 0.135 and 0.205 below Top. The first and last fold hang 0.07
            // lower: at i = 0 the sine is 0 and the drop is 0.24.
            float drop = 0.17f + 0.035f * MathF.Sin(i * 0.9f) + corner;
            b.Paint = Linen.Vary(b.Random, 0.05f);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                b.Block(new(x - 0.076f, Top - drop, side * (Width / 2 + 0.012f) - 0.018f),
                    new(x + 0.076f, Top - 0.004f, side * (Width / 2 + 0.012f) + 0.018f), 0.015f);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 12; i++)
            {
                // Twelve strips close each short end. They stand 0.1467 apart and are 0.146 wide,
                // so their width depends on this count as well.
                float z = -Width / 2 + (i + 0.5f) * Width / 12, x = side * (Length / 2 + 0.012f);
                b.Paint = Linen.Vary(b.Random, 0.05f);
                b.Block(new(x - 0.018f, Top - 0.19f - 0.03f * MathF.Sin(i), z - 0.073f), new(x + 0.018f, Top - 0.004f, z + 0.073f), 0.015f);
            }
        b.Paint = Palette.Oxblood;
        b.Block(new(-Length / 2 + 0.2f, Top, -0.2f), new(Length / 2 - 0.2f, Top + 0.008f, 0.2f), 0.004f, top: 20);
        foreach (float x in Candles) PlaceSetting.Candlestick(b, new Vector3(x, Top, 0), 0.44f);
        using (b.At(new Vector3(Dishes[0], Top, 0))) Tureen(b);
        using (b.At(new Vector3(Dishes[1], Top, 0))) Mutton(b);
        // Half a turn makes this ladle lean towards -x, so both ladles point to the mutton in the
        // middle.
        using (b.At(new Vector3(Dishes[2], Top, 0), 180)) Tureen(b);
    }

    private static void Tureen(MeshBuilder b)
    {
        b.Paint = Palette.Teal with { Gloss = 0.8f };
        b.Loft(Outline.Round(20), [new(0.12f, 0), new(0.09f, 0.03f), new(0.21f, 0.1f), new(0.23f, 0.17f), new(0.21f, 0.18f)], 0.01f);
        b.Paint = Palette.Ochre with { Gloss = 0.9f };
        b.Loft(Outline.Round(20), [new(0.2f, 0.15f), new(0.19f, 0.165f)], 0.005f);
        b.Paint = Palette.Brass;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) b.Ring(new(side * 0.25f, 0.13f, 0), 0.05f, 0.014f, Vector3.UnitZ, 10);
        b.Rod(new(0.05f, 0.16f, 0.03f), new(0.26f, 0.36f, 0.12f), 0.014f);
    }

    private static void Mutton(MeshBuilder b)
    {
        b.Paint = Palette.Steel;
        b.Loft(Outline.Round(22), [new(0.22f, 0), new(0.34f, 0.035f), new(0.31f, 0.035f), new(0.22f, 0.018f)], 0.01f);
        b.Carve(Solid.Limb(new(-0.1f, 0.14f, 0.02f), new(0.14f, 0.1f, -0.02f), 0.15f, 0.07f), Palette.Leather with { Gloss = 0.7f },
            0.018f);
        b.Paint = Palette.Bone;
        // The bone starts where the carved limb ends, at (0.14, 0.1, -0.02), so that it seems to
        // grow out of the meat.
        b.Rod(new(0.14f, 0.1f, -0.02f), new(0.34f, 0.17f, -0.05f), 0.03f);
    }

    /// <summary>Nine families sat here for an evening, and their children sat here for longer.</summary>
    private static void Scratch(MeshBuilder b)
    {
        b.Paint = Palette.Pine.Towards(Palette.Chalk, 0.3f);
        for (int family = 0; family < 9; family++)
        {
            float x = -Length / 2 + (family + 0.5f) * Length / 9;
            for (int notch = 0; notch < 5; notch++)
            {
                // A scratch reaches 0.06 to 0.13 each way, far less than half the 0.97 between
                // families, so the nine groups stay apart.
                float z = -0.5f + notch * 0.22f + b.Jitter(0.04f), reach = 0.06f + 0.07f * b.Random.NextSingle();
                // The middle of the beam lies 0.004 above the planks and half its thickness is
                // 0.009, so it is partly sunk and shows as a thin raised line.
                b.Beam(new(x - reach, Top - 0.008f, z), new(x + reach, Top - 0.008f, z + b.Jitter(0.05f)), 0.018f, 0.002f);
            }
        }
    }
}
