/*
 * Hands the listed items to the current game one by one; a null entry is skipped with a warning,
 * so that those after it still get in.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Lets the shop offer items.</summary>
public sealed class AddItemToAvailable : ActionTask
{
    [Saved] private ItemModel?[] _items = [];

    public override string Info => $"Add <b>{AuthorText.NameOf(_items, "items")}</b> to Available Items";

    protected override void OnExecute()
    {
        foreach (ItemModel? item in _items)
        {
            if (item == null) OrvikDebug.LogWarning("Cannot add NULL item to available items.");
            else GameData.Game.AddItemAsAvailable(item);
        }
        EndAction();
    }
}
