/*
 * Holds what a developer wants a new game to start with: a random draw of owned items, and the
 * quests and events that lie behind the chosen quest. The draw and the progress are made by
 * separate buttons and kept in two fields, which AddTo later writes into the game. Whatever is
 * redrawn on the page comes from those fields and from the launcher's party. Setting up the page
 * for a saved game empties both, so nothing drawn for a new game is carried over.
 */
namespace Orvik.Qelm.Developer;

/// <summary>The launcher's page for what a new game has behind it: items drawn at random, and the quests and events before.</summary>
public sealed class DebugGameContents : Component
{
    private const int FirstDropPercentage = 10;

    public DebugEncounterSelect Launcher = null!;

    /// <summary>Says that a saved game has all that, in place of <see cref="NewGame"/>.</summary>
    public SceneObject IdAndItemsNewSaveOnly = null!;
    public SceneObject NewGame = null!;
    public Label NoIdsListingFound = null!;
    public Slider ItemOwnedDropPercSlider = null!;
    public Label ItemOwnedDropPercText = null!;
    public PrefabPool ItemOwnedListingPool = null!;
    public PrefabPool SaveIdListingsPool = null!;

    private List<ItemModel> _inventoryToBeAdded = [];
    private DebugQuestProgress _progress = new();

    public void Reset()
    {
        _inventoryToBeAdded = [];
        // Field, lines and notice are emptied together, so the list never shows progress that
        // AddTo would not write.
        ForgetProgress();
        ItemOwnedDropPercSlider.Value = FirstDropPercentage;
        OnItemDropPercentageSliderChanged();
    }

    public void ForgetProgress()
    {
        _progress = new DebugQuestProgress();
        SaveIdListingsPool.ReturnAll();
        NoIdsListingFound.Object.IsSwitchedOn = false;
    }

    /// <summary>A saved game has its own items and progress.</summary>
    public void SetUpInventoryAndQuestIDsDebugDisplay()
    {
        NewGame.IsSwitchedOn = Launcher.NewFileSelected;
        IdAndItemsNewSaveOnly.IsSwitchedOn = !Launcher.NewFileSelected;
        NoIdsListingFound.Object.IsSwitchedOn = false;
        ItemOwnedListingPool.ReturnAll();
        if (Launcher.NewFileSelected)
        {
            // Lines are sorted only within one call, so what the party wears stands above the
            // drawn items.
            ShowItems(Launcher.Party.ListEquipment(), isEquipped: true);
            ShowItems(_inventoryToBeAdded, isEquipped: false);
            return;
        }
        // Going back to a new game afterwards starts from an empty draw and no progress.
        _inventoryToBeAdded = [];
        ForgetProgress();
    }

    public void OnItemDropPercentageSliderChanged() => ItemOwnedDropPercText.Text = $"{ItemOwnedDropPercSlider.Value}% Item Drop";

    public void OnRandomizeOwnedItemsClicked()
    {
        // The draw leaves out what the party wears at this moment. A trinket put on later can
        // still be in it, which AddTo catches.
        _inventoryToBeAdded = DrawItems(Launcher.Quest.Act, ItemOwnedDropPercSlider.Value, Launcher.Party.ListEquipment());
        SetUpInventoryAndQuestIDsDebugDisplay();
    }

    public void OnAddAllIDsForQuestClicked()
    {
        ForgetProgress();
        QuestModel quest = Launcher.Quest;
        _progress = DebugQuestProgress.Before(quest, Launcher.AvailableQuests);
        // Needs the finished progress, because it goes through the completed quests.
        _progress.MarkAsPlayed(quest.Act, Launcher.ActBBVariableEditor);
        foreach (string line in _progress.Lines) SaveIdListingsPool.SpawnLast<Label>().Text = line;
        NoIdsListingFound.Text = $"No Required IDs set up on {quest.Act}'s Quest Models.";
        NoIdsListingFound.Object.IsSwitchedOn = SaveIdListingsPool.Count == 0;
    }

    /// <summary>The party comes first: a trinket that it wears is in the inventory already.</summary>
    public void AddTo(SerializedGame game)
    {
        foreach (ItemModel item in _inventoryToBeAdded)
        {
            // Recipes go into a list of their own and are not looked up first; other items are
            // added only if the game does not hold them yet.
            if (item is RecipeModel recipe) game.DiscoveredRecipes.Add(new SerializedRecipe(recipe));
            else if (game.GetItem(item) == null) game.ItemInventory.Add(new SerializedItem(item));
        }
        _progress.AddTo(game);
    }

    /// <summary>Nobody needs the recipe of what was drawn too.</summary>
    private static List<ItemModel> DrawItems(Act act, float percentage, List<ItemModel> equipment)
    {
        // Each item gets its own throw, from 0 up to but not including 100. At 10 about one in ten
        // passes, at 0 none and at 100 every item that meets the other conditions. The first act
        // draws only its own items, later acts from all acts.
        List<ItemModel> drawn = UserCollectionManager.GetAllItemModels(isOwned: true).FindAll(item =>
            (act != Act.ActI || item.Act == Act.ActI) && !equipment.Contains(item) && CanBeFound(item)
            && percentage > 100 * Random.Shared.NextDouble());
        return drawn.FindAll(item => item is not RecipeModel recipe || !drawn.Exists(other => other.Id == recipe.CraftedItemId));
    }

    /// <summary>
    /// Only weapon parts are held back: unique ones, those of no hero, and those a hero starts
    /// with.
    /// </summary>
    private static bool CanBeFound(ItemModel item) =>
        item is not WeaponPartsModel part || !(part.IsUnique || part.GetHero() == HeroEnum.NONE || DebugParty.IsStartingWeaponPart(part));

    private void ShowItems(List<ItemModel> items, bool isEquipped)
    {
        string state = isEquipped ? "Equipped " : "";
        // Distinct compares the finished text, so two items of the same kind and name share one
        // line.
        foreach (string line in items.Select(item => $"[{state}{KindOf(item)}] {DebugLists.Localize(item.GetNameKey())}")
            .Distinct().Order())
        {
            Label label = ItemOwnedListingPool.SpawnLast<Label>();
            label.Text = line;
            label.Color = isEquipped ? DataConstants.COLOR_RARITY_GOLD : Color.White;
        }
    }

    private static string KindOf(ItemModel item) => item switch
    {
        ArmorModel => "Armor",
        ConsumableModel => "Consumable",
        RecipeModel => "Recipe",
        TrinketModel => "Trinket",
        _ => "Weapon Part",
    };
}
