using System.Text;

namespace Orvik.Qelm;

/// <summary>What a treasure has brought, and how the players are told.</summary>
internal sealed class Haul(bool isSingle)
{
    private const string Paragraph = "\n\n";

    private readonly StringBuilder _physicalList = new();
    private readonly StringBuilder _digitalList = new();
    private readonly List<string> _backupList = [];

    /// <summary>One thing needs no list.</summary>
    public bool IsSingle => isSingle;

    public List<InventoryChange> Gained { get; } = [];

    public bool IsEmpty => _physicalList.Length == 0 && _digitalList.Length == 0;

    /// <summary>
    /// Materials have names like "Cold Wage", which players first take for something that the quest needs. Told with the first
    /// that they find; on the last evening of an act nobody thinks of the workshop any more.
    /// </summary>
    private string MaterialsNote => HasFirstMaterials && !IsLastQuest ? OrvikLocalization.Get("UI_TREASURE_MATERIALS") : "";

    private bool HasFirstMaterials
    {
        get
        {
            int gained = Gained.Where(change => change.Item is CraftingMaterialModel).Sum(change => change.Qty);
            return gained > 0 && gained == GameData.Game.CraftingMaterials.Sum(held => held.Qty);
        }
    }

    private static bool IsLastQuest =>
        GameData.Game.QuestId is not "" and var quest && UserCollectionManager.GetQuest(quest, true) is { RequireWin: true };

    /// <param name="item">What the party gains.</param>
    /// <param name="qty">How many of it.</param>
    /// <param name="text">How the message calls it.</param>
    /// <param name="isPhysical">Whether the players take it out of the box.</param>
    public void Add(IItemDetails item, int qty, string text, bool isPhysical = false)
    {
        Gained.Add(new InventoryChange(item, qty));
        AppendTreasure(text, isPhysical);
    }

    /// <summary>Like <see cref="Add"/>, and says what the item does.</summary>
    public void AddWithRule(ItemModel item, int qty, string text, bool isPhysical = false)
    {
        string rule = ItemTexts.RuleOf(item);
        if (ItemTexts.ProductOf(item) is WeaponPartsModel part && part.GetHero() != HeroEnum.NONE)
            rule = $"{OrvikLocalization.Format("UI_TREASURE_PIECE", ItemTexts.OwnerOf(part), ItemTexts.WeaponFor(part))} {rule}";
        if (item is RecipeModel) rule = $"{OrvikLocalization.Get("UI_TREASURE_RECIPE")} {rule}";
        Add(item, qty, rule == "" ? text : $"<b>{text}</b>: {rule}", isPhysical);
    }

    public void AppendTreasure(string text, bool isPhysical)
    {
        StringBuilder list = isPhysical ? _physicalList : _digitalList;
        list.Append(isSingle ? " " : "\n  - ");
        list.Append(text);
    }

    /// <summary>Says why there is something else than was to be expected.</summary>
    public void AddBackup(string text) => _backupList.Add(text);

    /// <param name="introduction">What the message says before.</param>
    /// <param name="toRemove">What the players are to take off the board, if anything.</param>
    public string BuildTreasureMessage(string introduction, string? toRemove)
    {
        string told = string.Join(Paragraph, new[]
        {
            Format("GAIN_PHYSICAL_TREASURE", _physicalList), Format("GAIN_DIGITAL_TREASURE", _digitalList),
            MaterialsNote, string.Join('\n', _backupList), toRemove ?? ""
        }.Where(part => part != ""));
        bool needsGap = !IsEmpty && introduction != "" && !introduction.EndsWith(Paragraph, StringComparison.Ordinal);
        return needsGap ? Paragraph + told : told;
    }

    private string Format(string key, StringBuilder list)
    {
        if (list.Length == 0) return "";
        // A list of one is a sentence. What an item does has ended it already.
        string end = isSingle && list[^1] != '.' ? "." : "";
        return OrvikLocalization.Format(key, list) + end;
    }
}
