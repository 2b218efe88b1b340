namespace Orvik.Qelm.Tasks;

/// <summary>Counts the pieces of terrain on the board.</summary>
public sealed class GetTerrainCount : ActionTask
{
    [Saved] private Parameter<TerrainType> _terrainType = new();
    [Saved, Output] private Parameter<int> _terrainCount = new();

    protected override void OnExecute()
    {
        _terrainCount.Value = Stage.CountTagged(_terrainType.Value.ToString());
        EndAction();
    }
}
