namespace Orvik.Qelm.Tasks;

/// <summary>Shows or hides a place where the city can build.</summary>
public sealed class SetBuildingSlotVisibility : MapPartTask
{
    public Parameter<BuildingSlots> BuildingSlot = new();

    protected override Parameter Part => BuildingSlot;

    protected override SceneObject?[] GetParts(WorldMapSceneController map) => map.BuildingSlots;

    public enum BuildingSlots
    {
        BuildingSlotOne = 0,
        BuildingSlotTwo = 1,
        BuildingSlotThree = 2
    }
}
