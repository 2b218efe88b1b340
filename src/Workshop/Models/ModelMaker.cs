namespace Rendmark.Workshop;

/// <summary>Makes the mesh of a model, always the same for the same fields, and a coarse version for slow machines.</summary>
public static class ModelMaker
{
    public static Mesh Make(Model model)
    {
        Mesh mesh = Build(model, isCoarse: false), coarse = Build(model, isCoarse: true);
        if (model.Moves) mesh = MeshLight.WithOwnShade(mesh);
        return new Mesh(mesh.Vertices, mesh.Indices) { Coarse = MeshLight.Share(mesh, coarse) };
    }

    private static Mesh Build(Model model, bool isCoarse)
    {
        var builder = new MeshBuilder(model.Seed, isCoarse);
        model.Build(builder);
        return builder.ToMesh();
    }
}
