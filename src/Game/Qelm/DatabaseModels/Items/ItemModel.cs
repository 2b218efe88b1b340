namespace Orvik.Qelm;

/// <summary>What all items share, from a healing draught to a blade.</summary>
public abstract class ItemModel : ModelBase, IItemDetails
{
    // What the id of a better form adds to that of the plain one.
    public const string UPGRADED_SUFFIX = "_UPGRADED";
    public const string PLUS_SUFFIX = "_PLUS";

    private const float SellingShare = 0.75f;

    public string KeyName = "";
    public string KeyDescription = "";
    public ItemRarity Rarity;

    /// <summary>The item exists only here: no card of it lies on the table.</summary>
    public bool IsDigital = true;

    /// <summary>In gold.</summary>
    public int Value;

    /// <summary>The party experience from which the shop may offer the item.</summary>
    public int XPRequiredForDrop;

    public bool IsUpgrade;

    /// <summary>The item that this one is the better form of.</summary>
    [DatabaseModelRef(typeof(ItemModel))] public string BaseItemId = "";

    public string TextureAssetPath = "";

    public virtual string? GetTextureAssetPath() => TextureAssetPath;

    public virtual string? GetNameKey() => KeyName;

    public virtual string? GetDescriptionKey() => KeyDescription;

    public virtual HeroEnum GetHero() => HeroEnum.NONE;

    public virtual bool GetIsDigital() => IsDigital;

    public ItemRarity GetRarityValue() => Rarity;

    /// <summary>What the item costs, or what the market pays for it.</summary>
    public int GetValue(bool sellValue) => sellValue ? (int)MathF.Round(Value * SellingShare) : Value;

    /// <summary>The id of the plain form.</summary>
    public static string GetBaseId(string id) => id.Replace(UPGRADED_SUFFIX, "").Replace(PLUS_SUFFIX, "");

    /// <summary>Whether an id is that of an item or of a better form of it. "BOW_1" has nothing to do with "BOW_10".</summary>
    public static bool IsFormOf(string id, string baseId) =>
        id.StartsWith(baseId, StringComparison.Ordinal) && (id.Length == baseId.Length || id[baseId.Length] == '_');

    /// <summary>The recipe that makes the item, if the players own it.</summary>
    public RecipeModel? GetAssociatedRecipe() =>
        UserCollectionManager.GetRecipes(true).FirstOrDefault(recipe => recipe.CraftedItemId == Id);
}
