namespace Orvik.Qelm;

/// <summary>What the city's shop has of an item.</summary>
public sealed class SerializedShopItem
{
    public string id = "";
    public int qty;

    private SerializedShopItem() { }

    public SerializedShopItem(string id, int qty) => (this.id, this.qty) = (id, qty);

    public ItemModel? GetItemModel() => UserCollectionManager.GetItem(id, true);
}
