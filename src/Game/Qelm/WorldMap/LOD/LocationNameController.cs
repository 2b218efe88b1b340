namespace Orvik.Qelm.WorldMap.LOD;

/// <summary>Lets its children follow the zoom: the names on the map.</summary>
public sealed class LocationNameController : LODController
{
    protected override void OnCreated()
    {
        foreach (SceneObject child in Object.Children)
            if (child.Get<LODObject>() is { } name) AddToController(name);
    }
}
