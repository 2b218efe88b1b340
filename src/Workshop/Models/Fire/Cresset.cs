/*
 * Build stands a post on four struts, calls BuildBasket for the iron, and fills it with seven
 * crossed logs. Basket and logs are both placed from Height and Depth, so they move together when
 * those change.
 */
namespace Rendmark.Workshop;

/// <summary>An iron basket of logs on a pole, to be seen from afar. It doesn't burn by itself: put a fire into it.</summary>
public sealed class Cresset : Model
{
    /// <summary>The basket begins at this height.</summary>
    private const float Height = 0.52f;

    private const float Radius = 0.2f, Depth = 0.2f;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Oak;
        b.Beam(Vector3.Zero, new(0, Height, 0), 0.08f);
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 4 + 0.4f);
            // The struts start 0.2 out on the ground and meet inside the post at 0.28, well below
            // the basket.
            b.Beam(new(cos * 0.2f, 0, sin * 0.2f), new(0, 0.28f, 0), 0.045f);
        }
        BuildBasket(b);
        for (int i = 0; i < 7; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            var foot = new Vector3(-cos * 0.07f, Height + 0.04f, -sin * 0.07f);
            // The head lies across the axis from the foot, so the logs cross inside the basket. It
            // ends at 0.82, which is 0.1 above the rim.
            var head = new Vector3(cos * 0.17f, Height + Depth + 0.1f, sin * 0.17f);
            b.Paint = Palette.Bark.Vary(b.Random, 0.2f);
            b.Rod(foot, head, 0.042f);
            b.Paint = Palette.Pine.Towards(Palette.Bone, 0.5f).Vary(b.Random);
            // A thin, paler disc continues the log by 0.01 in its own direction and shows as the
            // cut end. Its smaller radius leaves a ring of bark around it.
            b.Rod(head, head + Vector3.Normalize(head - foot) * 0.01f, 0.036f);
        }
    }

    private void BuildBasket(MeshBuilder b)
    {
        b.Paint = Palette.Iron;
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 9);
            // The ribs share one point at the bottom, bulge to 0.7 of the radius just above it,
            // and then rise to the rim.
            b.Tube([new(0, Height, 0), new(cos * Radius * 0.7f, Height + 0.03f, sin * Radius * 0.7f),
                new(cos * Radius, Height + Depth, sin * Radius)], [0.014f], 5);
        }
        // Halfway up, the ribs are about 0.165 from the axis and this hoop 0.176, so it lies
        // around them, not through them.
        b.Ring(new(0, Height + Depth / 2, 0), Radius * 0.88f, 0.014f, Vector3.UnitY);
        b.Ring(new(0, Height + Depth, 0), Radius, 0.02f, Vector3.UnitY);
    }
}
