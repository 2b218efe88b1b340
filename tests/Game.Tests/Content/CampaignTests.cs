/*
 * Checks rules that hold between the shipped records, not within one of them. The products are
 * loaded once into a static field, All flattens one of their lists over the products, and Items
 * gathers the different kinds of item, so the tests share the same models and only read them.
 * Loading throws on any reported problem, so one unreadable record fails the whole class and not a
 * single test.
 */
using Rendmark.Engine.Notation;

namespace Rendmark.Game.Tests.Content;

/// <summary>The shipped campaign: what each of its files can't be seen to lack, since it shows only beside the others.</summary>
public sealed class CampaignTests
{
    private const int MostWeaknesses = 8;

    private static readonly string Folder = Path.Combine(Repository.Root, "content");

    private static readonly DatabaseModel Database = ShippedDatabase.Load();

    private static IEnumerable<T> All<T>(Func<ProductModel, IEnumerable<T>> list) => Database.Products.SelectMany(list);

    /// <summary>
    /// Static fields are set in the order in which they are written, so this has to stay below
    /// Database, which All reads. Weapon parts come from two places: those that a weapon starts
    /// with and those that a product lists by itself.
    /// </summary>
    private static readonly ItemModel[] Items =
    [
        .. All(product => product.Weapons).SelectMany(weapon => weapon.StartingWeaponParts), .. All(product => product.WeaponParts),
        .. All(product => product.Armor), .. All(product => product.Trinkets), .. All(product => product.Consumables),
        .. All(product => product.Recipes), .. All(product => product.CraftingMaterials),
    ];

    [Fact]
    public void Heroes_have_two_weapons_of_three_plain_parts_and_a_voice_in_the_story()
    {
        // The enum has one value more than there are heroes, so a new hero needs both a model and
        // a value.
        Assert.Equal(Enum.GetValues<HeroEnum>().Length - 1, All(product => product.Heroes).Count());
        foreach (HeroModel hero in All(product => product.Heroes))
        {
            Assert.Equal(2, hero.StartingWeapons.Length);
            foreach (WeaponModel weapon in hero.StartingWeapons)
            {
                // Equal compares in order, so the parts must be written in the order of the slots,
                // one for each.
                Assert.Equal(Enum.GetValues<WeaponPartSlots>(), weapon.StartingWeaponParts.Select(part => part.Slot));
                Assert.All(weapon.StartingWeaponParts.Skip(1), part => Assert.True(part.IsStartingWeaponPart(), part.Id));
            }
            // The story looks for a hero of the party by the name of who speaks.
            Assert.Equal(hero.Id, hero.KeyName);
            Assert.Contains(All(product => product.StoryCharacters), character => character.KeyName == hero.KeyName);
        }
    }

    [Fact]
    public void Every_item_has_an_id_of_its_own_and_better_forms_lead_back_to_plain_ones()
    {
        // ToDictionary throws on a second item with the same id, which is the test for unique ids.
        Dictionary<string, ItemModel> byId = Items.ToDictionary(item => item.Id);
        foreach (ItemModel better in Items.Where(item => item.IsUpgrade && item is not RecipeModel))
        {
            Assert.Equal(ItemModel.GetBaseId(better.Id), better.BaseItemId);
            // The recipe must make the better form and also name the same plain item, or the two
            // would disagree on what is being improved.
            Assert.Contains(byId.Values, item => item is RecipeModel recipe && recipe.CraftedItemId == better.Id
                && recipe.BaseItemId == better.BaseItemId);
        }
        // Compares each item with the others: an id that counts as a form of another one is only
        // allowed to an upgrade.
        foreach (ItemModel item in Items)
            Assert.All(Items.Where(other => other != item && ItemModel.IsFormOf(other.Id, item.Id)), other =>
                Assert.True(other.IsUpgrade, $"{other.Id} begins like {item.Id}."));
    }

    [Fact]
    public void A_campaign_begins_with_all_that_a_party_without_experience_may_find()
    {
        string[] expected = Items.Where(item => item is { XPRequiredForDrop: 0 } and not CraftingMaterialModel and not ConsumableModel)
            .Select(item => item.Id).ToArray();
        CampaignModel first = Database.Products[0].Campaigns[0];
        IEnumerable<ItemModel> offered = first.StartingAvailableItems.Concat(first.StartingAvailableRecipes);
        // Sorting leaves only the order free. An id that is missing, added or offered twice still
        // fails.
        Assert.Equal(expected.Order(), offered.Where(item => item is not ConsumableModel).Select(item => item.Id).Order());
    }

    [Fact]
    public void Every_kind_of_enemy_can_act_and_has_figures()
    {
        ProductModel[] products = Database.Products;
        // Duplicates stay in the list, so each type needs exactly one limit over the products
        // together.
        Assert.Equal(Enum.GetValues<EnemyTypes>(), products.SelectMany(product => product.EnemyLimits).Select(limit => limit.Type).Order());
        Assert.All(products.SelectMany(product => product.Enemies), enemy =>
        {
            Assert.NotEmpty(enemy.Activations);
            Assert.NotEmpty(enemy.Tiers);
            Assert.InRange(enemy.WeaknessesAndResistances.Length, 1, MostWeaknesses);
        });
    }

    [Fact]
    public void Feats_can_be_reached_and_are_called_something()
    {
        var english = new TermSource("English", isGlobal: true);
        foreach (string table in Directory.GetFiles(Path.Combine(Folder, "loc/en.pack"), "*.csv", SearchOption.AllDirectories))
            english.Import(File.ReadAllText(table), ImportMode.Merge);
        Assert.All(All(product => product.Feats), feat =>
        {
            Assert.True(feat.Goal >= 1, feat.Id);
            // A feat without rewards passes, as there is nothing to check.
            Assert.All(feat.Rewards, reward => Assert.IsAssignableFrom<IFeatReward>(reward));
            Assert.Matches("<b>.+</b>", english.Find(feat.DescriptionKey, "en"));
        });
    }
}
