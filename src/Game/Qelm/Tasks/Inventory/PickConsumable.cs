namespace Orvik.Qelm.Tasks;

/// <summary>Draws one of the consumables that the party owns, so that a story can name its price. Without any, nothing is stored.</summary>
public sealed class PickConsumable : ActionTask
{
    /// <summary>Gets the term of its name.</summary>
    [Saved, Output] private Parameter<string> _storeName = new();

    protected override void OnExecute()
    {
        List<SerializedItem> owned = GameData.Game.ItemInventory.FindAll(item => item.Model is ConsumableModel);
        if (OrvikTools.GetRandomElement(owned) is { } drawn) _storeName.Value = drawn.Model!.KeyName;
        EndAction(true);
    }
}
