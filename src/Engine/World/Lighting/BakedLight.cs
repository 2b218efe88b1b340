namespace Rendmark.Engine.World;

/// <summary>Gives the things below its object the light that was baked for them, and figures the light of their cell.</summary>
public sealed class BakedLight : InPlay<BakedLight>
{
    public LightMap? Map;

    protected override void OnCreated()
    {
        if (Map == null) return;
        int part = 0;
        foreach (MeshRenderer renderer in Object.FindAllBelow<MeshRenderer>(includeInactive: true))
            if (renderer.IsFixed && part < Map.Parts.Length) renderer.Light = Map.Parts[part++];
    }

    internal static Vector4 At(Vector3 place) => Running.Count > 0 && Running[0].Map is { } map ? map.At(place) : LightMap.Open;
}
