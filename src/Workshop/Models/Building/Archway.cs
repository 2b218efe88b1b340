namespace Rendmark.Workshop;

/// <summary>An open stone arch across a cell.</summary>
public sealed class Archway : Model
{
    public override void Build(MeshBuilder b) => Arch.Build(b, Palette.Teal with { Gloss = 0.5f });
}
