/*
 * Fills a panel that shows one item at close range. SyncTo does most of the work: it takes
 * picture, name and description from the item itself, but rarity, class, hero and type from what a
 * recipe makes, which for anything else is the item again. The ingredient slots are filled apart
 * from that, through UpdatePanelCraftingComponents, so a caller that moves on to another item has
 * to call both. Further notes go in after SyncTo, since it writes the description anew.
 */
namespace Orvik.Qelm;

/// <summary>An item from near: its picture, whose it is, what it does and, for a recipe, what it takes.</summary>
public sealed class UIItemDetails : Component
{
    public Panel Stage = null!;
    public RawImage ItemImage = null!;
    public Label TextSelectedItemName = null!;
    public Label TextSelectedItemClassName = null!;
    public Label TextSelectedItemDescription = null!;
    public Label TextRarity = null!;
    public SceneObject TransformHeroImage = null!;
    public Panel ImageHero = null!;
    public Label TextHeroName = null!;

    /// <summary>Says that the players apply the item at the table.</summary>
    public SceneObject ImageTypeIconCard = null!;

    public Label TextAtTable = null!;

    /// <summary>Says that the program applies the item.</summary>
    public SceneObject ImageTypeIconDigital = null!;

    public OpacityGroup PanelRecipeMaterials = null!;
    public UICraftingComponentMiniView[] CraftingComponents = [];
    public ScrollView Body = null!;

    /// <summary>Tells where recipes are used, which the workshop itself need not.</summary>
    public bool ShowsRecipeUse = true;

    public void SyncTo(IItemDetails details)
    {
        IItemDetails product = ItemTexts.ProductOf(details);
        Stage.Detail = ItemLooks.GlowOf(details);
        ItemImage.ShowOrHide(ItemLooks.PictureOf(details));
        TextSelectedItemName.Text = ItemTexts.NameOf(details);
        TextSelectedItemDescription.Text = ItemTexts.DescribeWithSign(details);
        if (details is RecipeModel && ShowsRecipeUse) TextSelectedItemDescription.Text += $"\n{OrvikLocalization.Get("UI_RECIPE_USE")}";
        // Has to follow the assignment of the description, because notes are appended to what
        // stands there.
        AddNotes(ItemNotes.About(details));
        TextRarity.Text = OrvikLocalization.Get(ItemTexts.RarityKeyOf(product));
        SetItemClassName(product, isRecipe: details is RecipeModel);
        GetHeroImage(product.GetHero());
        SetTypeIcon(product.GetIsDigital());
        TextAtTable.Term = product switch
        {
            WeaponPartsModel => "UI_WEAPON_AT_TABLE",
            ConsumableModel => "UI_CONSUMABLE_AT_TABLE",
            _ => "UI_ITEM_AT_TABLE"
        };
        // Puts the scroll position at (0, 1) again, or the place reached in the previous item's
        // text would carry over.
        Body.Position = Vector2.UnitY;
    }

    /// <param name="height">How much room the buttons below the text take.</param>
    public void EndTextAt(float height)
    {
        var text = (LayoutRect)Body.Transform;
        // Only Y changes; the left edge stays as the layout has it.
        text.OffsetMin = text.OffsetMin with { Y = height };
    }

    public void AddNotes(IEnumerable<string> notes) => TextSelectedItemDescription.Text += string.Concat(notes.Select(note => $"\n{note}"));

    /// <summary>
    /// Null switches every slot off. With two ingredients and four slots, slots 0 and 1 are filled
    /// and 2 and 3 go dark.
    /// </summary>
    public void UpdatePanelCraftingComponents(RecipeModel? recipe)
    {
        (ItemModel Item, int Required)[] ingredients = recipe == null ? [] : [.. UICraftingComponentMiniView.IngredientsOf(recipe)];
        for (int i = 0; i < CraftingComponents.Length; i++)
        {
            CraftingComponents[i].Object.IsSwitchedOn = i < ingredients.Length;
            if (i < ingredients.Length) CraftingComponents[i].SyncTo(ingredients[i].Item, ingredients[i].Required);
        }
    }

    private void SetItemClassName(IItemDetails product, bool isRecipe)
    {
        string line = ItemTexts.ClassOf(product);
        // A recipe for a sword part gets the class and then the recipe word; one for a trinket,
        // which has no class, gets the recipe term alone.
        if (isRecipe) line = line == "" ? OrvikLocalization.Get("TERM_RECIPE") : $"{line} {OrvikLocalization.Get("UI_RECIPE")}";
        TextSelectedItemClassName.Text = line;
        TextSelectedItemClassName.Object.IsSwitchedOn = line != "";
    }

    /// <summary>
    /// Returns nothing: it shows the hero or hides the whole block. When hidden, the former picture
    /// and name stay in place unseen.
    /// </summary>
    private void GetHeroImage(HeroEnum hero)
    {
        HeroModel? model = hero == HeroEnum.NONE ? null : UserCollectionManager.GetHeroModel(hero);
        TransformHeroImage.IsSwitchedOn = model != null;
        if (model == null) return;
        ImageHero.Detail = model.Id;
        TextHeroName.Text = OrvikLocalization.Get(model.KeyName);
    }

    private void SetTypeIcon(bool isDigital)
    {
        ImageTypeIconDigital.IsSwitchedOn = isDigital;
        ImageTypeIconCard.IsSwitchedOn = !isDigital;
    }
}
