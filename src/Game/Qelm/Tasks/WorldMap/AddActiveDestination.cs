namespace Orvik.Qelm.Tasks;

/// <summary>Opens quests and stories to the party, unless it has been there.</summary>
public sealed class AddActiveDestination : ActionTask
{
    [Saved, DatabaseModelRefAttributeNC(typeof(IDestination))] private string[] _destinationIds = [];

    public override string Info => _destinationIds.Length == 0
        ? "Add <b>Nothing</b> to Active Destinations"
        : "Add to Active Destinations:" + string.Concat(_destinationIds.Select(id => $"\n{(id == "" ? "NULL" : id)}"));

    protected override void OnExecute()
    {
        foreach (string id in _destinationIds) Open(id, GameData.Game);
        EndAction();
    }

    private static void Open(string id, SerializedGame game)
    {
        if (!UserCollectionManager.QuestExists(id) && !UserCollectionManager.NarrativeEventExists(id))
            OrvikDebug.LogWarning("Cannot add NULL destination to active destinations.");
        else if (game.CompletedDestinationIds.Contains(id))
            OrvikDebug.LogWarning($"The destination {id} was already completed by the party.");
        else
        {
            game.ActiveDestinationIds.AddUniqueItem(id);
            if (WorldMapSceneController.IsInitialized) WorldMapSceneController.Instance.AddDestination(id, isCompleted: false);
        }
    }
}
