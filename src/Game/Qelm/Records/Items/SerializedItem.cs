/*
 * Ties a bag item's id to its model, given at construction or looked up by AfterReading, which
 * passes even an empty id on.
 */
namespace Orvik.Qelm;

/// <summary>One item in the party's bags.</summary>
public sealed class SerializedItem : IAfterReading
{
    public string Id = "";
    public bool SoldOut;

    private SerializedItem() { }

    public SerializedItem(ItemModel model) => (Id, Model) = (model.Id, model);

    public ItemModel? Model { get; private set; }

    void IAfterReading.AfterReading() => Model = UserCollectionManager.GetItem(Id, true);
}
