namespace Rendmark.Engine.World;

/// <summary>Gives the things below its object the light that was baked for them, and figures the light of their cell.</summary>
public sealed class BakedLight : InPlay<BakedLight>, IAfterReading
{
    public LightMap? Map;

    /// <summary>What gets baked light, in the order of <see cref="LightMap.Parts"/>.</summary>
    public List<MeshRenderer> FindParts() =>
        Object.FindAllBelow<MeshRenderer>(includeInactive: true).FindAll(part => part is { IsFixed: true, Mesh: not null });

    /// <summary>Light is handed out by position, so one mesh too many would give all later ones the wrong light.</summary>
    void IAfterReading.AfterReading()
    {
        if (Map == null) return;
        List<MeshRenderer> parts = FindParts();
        if (!parts.Select(part => part.Mesh!.Vertices.Length).SequenceEqual(Map.Parts.Select(light => light.Length)))
            throw new InvalidDataException($"Its light was baked for other meshes: {Map.Parts.Length} then, {parts.Count} now.");
    }

    protected override void OnCreated()
    {
        foreach ((MeshRenderer part, uint[] light) in FindParts().Zip(Map?.Parts ?? [])) part.Light = light;
    }

    internal static Vector4 At(Vector3 place) => Running.Count > 0 && Running[0].Map is { } map ? map.At(place) : LightMap.Open;
}
