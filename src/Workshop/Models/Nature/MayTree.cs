/*
 * Builds a twisted trunk with six roots, then nine crowns on a spiral that widens from the middle.
 * Each crown gets a sagging bough from the shared fork, a ball of blossom and a ribbon.
 */
namespace Rendmark.Workshop;

/// <summary>A wide old hawthorn, pink with blossom, with ribbons hanging from it.</summary>
public sealed class MayTree : Model
{
    private static readonly Paint Rose = new("B86C7C", Grain.Cloth, 0.1f) { Thin = 0.6f };
    private static readonly string[] Ribbons = ["C8402E", "E0B040", "4C84B8", "E8E0D0"];

    public override void Build(MeshBuilder b)
    {
        var fork = new Vector3(0.05f, 0.75f, 0);
        b.Paint = Palette.Bark;
        b.Tube([new(0, -0.04f, 0), new(-0.06f, 0.2f, 0), new(0.08f, 0.5f, 0.03f), fork], [0.28f, 0.18f, 0.15f, 0.15f], 9);
        for (int i = 0; i < 6; i++) Plants.Root(b, i * 1.05f, 0.22f, 0.48f);
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.39996f);
            // The square root spreads the crowns evenly over the area: reach is 0 for the first,
            // 0.5 by the third and 1 for the last, which hangs 0.45 lower.
            float reach = MathF.Sqrt(i / 8f);
            var crown = new Vector3(cos * reach * 1.15f, 1.7f - 0.45f * reach, sin * reach * 0.6f);
            b.Paint = Palette.Bark;
            b.Tube([fork, (fork + crown) / 2 - new Vector3(0, 0.08f, 0), crown], [0.09f, 0.055f, 0.025f], 6);
            b.LeafBall(crown, new Vector3(0.48f, 0.3f, 0.42f), 230, 0.075f, Rose, Hedgerow.Blossom);
            b.Paint = Palette.Cloth(Ribbons[i % Ribbons.Length]);
            // The knot lies inside the ball of blossom, so the ribbon seems to come out of it.
            Vector3 knot = crown - new Vector3(0, 0.15f, 0.3f);
            b.Tube([knot, knot + new Vector3(0.03f, -0.3f, 0), knot + new Vector3(-0.02f, -0.6f, 0)], [0.018f], 4);
        }
    }
}
