/*
 * Scatters three clumps of six reeds and three lily pads through Plants, with the pads spread
 * wider than the reeds.
 */
namespace Rendmark.Workshop;

/// <summary>Reeds at the edge of water.</summary>
public sealed class Reeds : Model
{
    public override void Build(MeshBuilder b)
    {
        for (int i = 0; i < 3; i++) Plants.Reeds(b, new Vector3(b.Jitter(0.2f), 0, b.Jitter(0.08f)), 6);
        for (int i = 0; i < 3; i++) Plants.LilyPad(b, new Vector3(b.Jitter(0.35f), 0.004f, b.Jitter(0.2f)));
    }
}
