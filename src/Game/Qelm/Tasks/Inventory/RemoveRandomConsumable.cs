namespace Orvik.Qelm.Tasks;

/// <summary>Takes one of the consumables that the party owns. Fails when there is none.</summary>
public sealed class RemoveRandomConsumable : ActionTask
{
    /// <summary>Gets the term of its name.</summary>
    [Saved] private Parameter<string> _lostName = new();

    protected override void OnExecute()
    {
        List<SerializedItem> inventory = GameData.Game.ItemInventory;
        SerializedItem? lost = OrvikTools.GetRandomElement(inventory.FindAll(item => item.Model is ConsumableModel));
        if (lost != null)
        {
            inventory.Remove(lost);
            _lostName.Value = lost.Model!.KeyName;
        }
        EndAction(lost != null);
    }
}
