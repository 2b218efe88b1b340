namespace Rendmark.Workshop;

/// <summary>A blue glazed disc let into a street, where a load stops on its way.</summary>
public sealed class StopMark : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Teal;
        b.Loft(Outline.Round(20), [new(0.36f, 0), new(0.36f, 0.022f)], 0.008f);
        b.Paint = Palette.Chalk;
        b.Ring(new(0, 0.02f, 0), 0.36f, 0.018f, Vector3.UnitY, 20);
    }
}
