namespace Orvik.Qelm.Tasks;

/// <summary>
/// Draws one of the consumables that the party owns and has not used up, so that a story can name its price. While that one is
/// there, the story keeps to it.
/// </summary>
public sealed class PickConsumable : ActionTask
{
    /// <summary>Gets the term of its name.</summary>
    [Saved, Output] private Parameter<string> _storeName = new();

    /// <summary>What is stored when there is none.</summary>
    [Saved] private string _none = "";

    protected override void OnExecute()
    {
        List<SerializedItem> owned =
            GameData.Game.ItemInventory.FindAll(item => item.Model is ConsumableModel kind && GameData.Game.CountLeft(kind) > 0);
        if (!owned.Exists(item => item.Model!.KeyName == _storeName.Value))
            _storeName.Value = OrvikTools.GetRandomElement(owned)?.Model!.KeyName ?? _none;
        EndAction(true);
    }
}
