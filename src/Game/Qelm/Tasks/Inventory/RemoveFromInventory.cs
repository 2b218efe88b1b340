/*
 * Removes an item, a recipe or a number of consumables, depending on the type. Items and recipes
 * go straight to Remove, while consumables first pass through RemoveConsumable, which decides
 * between lowering a quantity and removing the whole entry. Both ways end in Forget, which keeps
 * the quest summary in step.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Takes something from the party. What it found in this quest is then no part of the quest's gains any more.</summary>
public sealed class RemoveFromInventory : ActionTask
{
    [Saved] private ItemTypes _type = ItemTypes.Item;
    [Saved] private ItemModel? _itemModel;
    [Saved] private ConsumableModel? _consumableModel;
    [Saved] private RecipeModel? _recipeModel;
    /// <summary>
    /// Decides where a consumable is looked up and a removed thing taken from, and whether the
    /// summary is changed.
    /// </summary>
    [Saved] private Parameter<bool> _questInventory = true;
    [Saved] private Parameter<bool> _removeAll = false;
    [Saved] private Parameter<int> _qty = new();

    public override string Info => "Remove <b>" + _type switch
    {
        ItemTypes.Recipe => _recipeModel?.Name ?? "Recipe",
        ItemTypes.Consumable =>
            $"{(_removeAll.Value ? "all" : OrvikTools.GetNumeralString(_qty.Value))} {_consumableModel?.Name ?? "Consumable"}",
        _ => _itemModel?.Name ?? "Item"
    } + "</b> from Inventory";

    protected override void OnExecute()
    {
        SerializedGame game = GameData.Game;
        // A type whose own model isn't set matches no case, so nothing is removed.
        switch (_type)
        {
            case ItemTypes.Item when _itemModel != null: Remove(game, game.GetItem(_itemModel), _itemModel, 1); break;
            case ItemTypes.Recipe when _recipeModel != null: Remove(game, game.GetDiscoveredRecipe(_recipeModel), _recipeModel, 1); break;
            case ItemTypes.Consumable when _consumableModel != null: RemoveConsumable(game, _consumableModel); break;
        }
        EndAction();
    }

    private void RemoveConsumable(SerializedGame game, ConsumableModel consumable)
    {
        if (game.GetConsumableItem(consumable, _questInventory.Value) is not { } held) return;
        // Of 3 held, taking 2 leaves 1 and only lowers the quantity; taking 3 or more removes the
        // entry.
        if (_removeAll.Value || held.Qty - _qty.Value <= 0)
        {
            Remove(game, held, consumable, _qty.Value);
            return;
        }
        held.Qty -= _qty.Value;
        Forget(game, consumable, _qty.Value);
    }

    private void Remove(SerializedGame game, object? held, ItemModel model, int qty)
    {
        // Leaving here also skips Forget, so the summary doesn't lose what the party didn't hold.
        if (held == null) return;
        game.RemoveTreasureDuringQuest(held, _questInventory.Value);
        Forget(game, model, qty);
    }

    private void Forget(SerializedGame game, ItemModel model, int qty)
    {
        if (_questInventory.Value) game.QuestSummary.RemoveFromObtainedItems(model.Id, qty);
    }

    public enum ItemTypes
    {
        Item = 0,
        Consumable = 1,
        Recipe = 2
    }
}
