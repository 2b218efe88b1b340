namespace Orvik.Qelm.Tasks;

/// <summary>Takes one consumable from the party. Fails when it owns none of that name.</summary>
public sealed class LoseConsumable : ActionTask
{
    /// <summary>The term of its name, as <see cref="PickConsumable"/> gives it.</summary>
    [Saved] private Parameter<string> _itemName = new();

    protected override void OnExecute()
    {
        List<SerializedItem> inventory = GameData.Game.ItemInventory;
        SerializedItem? lost = inventory.Find(item => item.Model is ConsumableModel model && model.KeyName == _itemName.Value);
        EndAction(lost != null && inventory.Remove(lost));
    }
}
