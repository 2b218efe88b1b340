/*
 * Keeps a consumable's id and quantity together with its model, which the public constructor sets
 * directly and AfterReading looks up from the id, with an empty id giving null.
 */
namespace Orvik.Qelm;

/// <summary>So many consumables of one kind.</summary>
public sealed class SerializedConsumableItem : IAfterReading
{
    public string Id = "";
    public int Qty;

    private SerializedConsumableItem() { }

    public SerializedConsumableItem(ConsumableModel model, int qty) => (Id, Model, Qty) = (model.Id, model, qty);

    public ConsumableModel? Model { get; private set; }

    void IAfterReading.AfterReading() => Model = Id == "" ? null : UserCollectionManager.GetConsumable(Id, true);
}
