namespace Rendmark.PackBuilder.Workshop;

/// <summary>Makes the mesh of a model, always the same for the same fields.</summary>
public static class ModelMaker
{
    public static Mesh Make(Model model)
    {
        var builder = new MeshBuilder(model.Seed);
        model.Build(builder);
        Mesh mesh = builder.ToMesh();
        return model.Moves ? MeshLight.WithOwnShade(mesh) : mesh;
    }
}
