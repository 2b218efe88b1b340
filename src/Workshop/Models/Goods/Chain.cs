/*
 * Builds a row of rings from From to To, then a padlock in the model's own frame. The two points
 * must differ, since the direction between them is normalized.
 */
namespace Rendmark.Workshop;

/// <summary>A taut chain between two points, with a brass padlock half way.</summary>
public sealed class Chain : Model
{
    private const float Link = 0.13f;

    public Vector3 From = Vector3.UnitY;
    public Vector3 To;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Steel;
        // In this frame y runs along the chain. Rings of radius 0.08 at steps of 0.13 overlap, and
        // alternate ones are turned crosswise so that they interlock.
        using (b.Along(From, Vector3.Normalize(To - From)))
            for (int i = 0; i * Link < Vector3.Distance(From, To); i++)
                b.Ring(new(0, i * Link, 0), Link * 0.62f, 0.022f, i % 2 == 0 ? Vector3.UnitX : Vector3.UnitZ, 8);
        b.Paint = Palette.Brass;
        b.BlockAt((From + To) / 2 - new Vector3(0, 0.04f, 0.08f), new(0.2f, 0.2f, 0.1f), 0.025f);
    }
}
