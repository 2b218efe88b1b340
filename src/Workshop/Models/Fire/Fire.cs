/*
 * Builds a disc of dark and glowing rocks with three charred beams leaning together over it,
 * centred on the origin. Fires lists one strong flame in the middle and four faint ones around it,
 * at fixed places that have to be kept in step with the heap by hand.
 */
namespace Rendmark.Workshop;

/// <summary>A cell on fire: charred beams and glowing coals.</summary>
public sealed class Fire : Model
{
    public override IReadOnlyList<FireSpot> Fires =>
    [
        new(new Vector3(0, 0.08f, 0), 0.36f, 0.75f), new(new Vector3(-0.2f, 0.03f, -0.14f), 0.22f, 0.05f),
        new(new Vector3(0.22f, 0.03f, -0.08f), 0.22f, 0.05f), new(new Vector3(0.04f, 0.03f, 0.24f), 0.22f, 0.05f),
        new(new Vector3(-0.24f, 0.03f, 0.16f), 0.22f, 0.05f),
    ];

    public override void Build(MeshBuilder b)
    {
        for (int i = 0; i < 26; i++)
        {
            // Rocks reach out to nearly 0.4, each between 0.06 and 0.1 wide.
            float away = 0.4f * MathF.Sqrt((i + 0.5f) / 26), size = 0.06f + 0.04f * b.Random.NextSingle();
            (float sin, float cos) = MathF.SinCos(i * 2.39996f);
            b.Paint = (b.Chance(0.34f) ? Palette.Ember : Palette.Char).Vary(b.Random, 0.25f);
            b.Rock(new Vector3(cos * away, 0.012f, sin * away), new Vector3(size, size * 0.55f, size * 0.9f), 8, 16, 1);
        }
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.1f + 0.5f);
            var direction = new Vector3(cos, 0, sin);
            b.Paint = Palette.Char with { Grain = Grain.Wood };
            // Each foot is 0.36 out and each tip 0.02 past the middle, so the beams cross.
            b.Tube([direction * 0.36f + new Vector3(0, 0.03f, 0), direction * -0.02f + new Vector3(0, 0.2f, 0)], [0.035f, 0.028f], 6);
        }
    }
}
