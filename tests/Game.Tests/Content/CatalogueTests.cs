/*
 * Fills the static UserCollectionManager with small products written as notation and checks its
 * answers: which model wins when ids clash, what stays when a product is given up, which nested
 * models are found and what a miss logs. Each test makes its products with Product, hands them to
 * Fill and only then asks the manager. The manager outlives a test, so none may count on what
 * another has left there.
 */
using Rendmark.Engine.Platform;

namespace Rendmark.Game.Tests.Content;

public sealed class CatalogueTests : IDisposable
{
    private readonly List<string> _log = [];

    /// <summary>
    /// The test framework makes a new instance for each test, so _log starts empty. The event is
    /// static: without the removal in Dispose, this instance would go on collecting the entries of
    /// later tests.
    /// </summary>
    public CatalogueTests() => Log.Written += Keep;

    public void Dispose() => Log.Written -= Keep;

    private void Keep(LogEntry entry) => _log.Add(entry.Text);

    /// <summary>
    /// Reading throws on a problem in the notation, so a slip in the content fails here and not in
    /// a later assert. The id stands between single quotes and can't contain one.
    /// </summary>
    private static ProductModel Product(string id, string content) =>
        TestContent.Read<ProductModel>($"<ProductModel id='{id}'>{content}</ProductModel>");

    /// <summary>
    /// Ownership is set before Initialize, so that it is known when the products are taken in. The
    /// order of the arguments is the order of adding, which decides between equal ids.
    /// </summary>
    private static void Fill(params (ProductModel Product, bool IsOwned)[] products)
    {
        foreach ((ProductModel product, bool isOwned) in products) UserCollectionManager.SetIsOwned(product, isOwned);
        UserCollectionManager.Initialize(products.Select(each => each.Product).ToArray());
    }

    [Fact]
    public void The_first_model_of_an_id_wins_among_all_and_among_the_owned()
    {
        ProductModel box = Product("BOX", "<Quests><QuestModel id='Q' keyName='box'/><QuestModel id='R'/></Quests>");
        ProductModel core = Product("CORE", "<Quests><QuestModel id='Q' keyName='core'/></Quests>");
        // Q is in both products. The box comes first but isn't owned, so it wins among all, while
        // the core wins among the owned.
        Fill((box, false), (core, true));

        Assert.Equal("box", UserCollectionManager.GetQuest("Q", ownedOnly: false)!.NameKey);
        Assert.Equal("core", UserCollectionManager.GetQuest("Q", ownedOnly: true)!.NameKey);
        // Q is listed once although two products bring it, and it keeps the place of its first
        // appearance.
        Assert.Equal(["Q", "R"], UserCollectionManager.GetQuests(ownedOnly: false).Select(quest => quest.Id));
    }

    /// <summary>
    /// The wording depends on the search: X is in no product here, yet a search among the owned
    /// reports it as not owned. Null is reported as not found even then, and null and empty text
    /// are spelled out so that the message shows which it was.
    /// </summary>
    [Theory]
    [InlineData(null, true, "Unable to find Orvik.Qelm.QuestModel with id NULL")]
    [InlineData("", false, "Unable to find Orvik.Qelm.QuestModel with id (Empty String)")]
    [InlineData("X", false, "Unable to find Orvik.Qelm.QuestModel with id X")]
    [InlineData("X", true, "Orvik.Qelm.QuestModel with id X is not owned.")]
    public void A_missing_model_costs_a_warning(string? id, bool ownedOnly, string warning)
    {
        Fill((Product("CORE", ""), true));
        Assert.Null(UserCollectionManager.GetQuest(id, ownedOnly));
        // The whole log is compared, so Fill must log nothing and the miss exactly one entry.
        Assert.Equal([warning], _log);
    }

    [Fact]
    public void A_product_given_up_takes_along_only_what_nobody_else_brings()
    {
        ProductModel core = Product("CORE", """
            <Heroes><HeroModel id='SHARED'/></Heroes><EnemyLimits><EnemyCounts type='Wolf' count='4'/></EnemyLimits>
            """);
        ProductModel box = Product("BOX", """
            <Heroes><HeroModel id='SHARED'/><HeroModel id='OWN'/></Heroes>
            <EnemyLimits><EnemyCounts type='Wolf' count='2'/><EnemyCounts type='Fae' count='1'/></EnemyLimits>
            """);
        Fill((core, true), (box, true));
        // WAIT comes from no product, so giving one up must leave it among the owned.
        UserCollectionManager.AddGenericActivations([TestContent.Read<EnemyActivationModel>("<EnemyActivationModel id='WAIT'/>")]);
        // Limits of the same type add up over the owned products: 4 from the core and 2 from the
        // box.
        Assert.Equal(6, UserCollectionManager.GetEnemyTypeLimits(EnemyTypes.Wolf));

        // Giving up takes two steps: the first changes the ownership, the second takes the models
        // out. SHARED stays because the core brings it too, and the limit for wolves falls from 6
        // back to 4.
        UserCollectionManager.SetIsOwned("BOX", false);
        UserCollectionManager.RemoveProductContentFromOwned(box);

        Assert.Equal(["SHARED"], UserCollectionManager.GetHeroes(ownedOnly: true).Select(hero => hero.Id));
        Assert.Equal(4, UserCollectionManager.GetEnemyTypeLimits(EnemyTypes.Wolf));
        // Only the box had a limit for Fae, so the type disappears and doesn't stay with a count
        // of 0.
        Assert.Equal([EnemyTypes.Wolf], UserCollectionManager.GetAllEnemyTypes());
        Assert.NotNull(UserCollectionManager.GetEnemyActivation("WAIT", ownedOnly: true));
    }

    [Fact]
    public void Models_inside_others_are_found_in_the_order_of_adding()
    {
        // HOWL leads back to BITE through "#BITE", so the activations form a ring, and collecting
        // them must stop at a model it already has.
        Fill((Product("CORE", """
            <Weapons>
              <WeaponModel><StartingWeaponParts><WeaponPartsModel id='A1'/><WeaponPartsModel id='B1'/></StartingWeaponParts></WeaponModel>
            </Weapons>
            <WeaponParts><WeaponPartsModel id='A2'/></WeaponParts>
            <Enemies>
              <EnemyModel id='WOLF'>
                <Activations>
                  <EnemyActivationModel id='BITE'><NextActivation id='HOWL' nextActivation='#BITE'/></EnemyActivationModel>
                </Activations>
                <ManualActivations><EnemyActivationModel id='FLEE'/></ManualActivations>
              </EnemyModel>
            </Enemies>
            <CraftingMaterials><CraftingMaterialModel id='UNUSED'/></CraftingMaterials>
            <Loot><LootModel id='PELT'><UncommonMat2 id='FUR'/></LootModel></Loot>
            """), true));

        // The starting parts of a weapon come before the parts that the product lists itself.
        Assert.Equal(["A1", "B1", "A2"], UserCollectionManager.GetWeaponParts(true).Select(part => part.Id));
        // A following activation comes right after the one that leads to it, and the manual ones
        // come last.
        Assert.Equal(["BITE", "HOWL", "FLEE"], UserCollectionManager.GetEnemyActivations(true).Select(card => card.Id));
        // Materials are collected from loot: UNUSED stands in the product's own list and still
        // isn't found.
        Assert.Equal(["FUR"], UserCollectionManager.GetCraftingMaterials(true).Select(material => material.Id));
    }

    [Fact]
    public void A_rune_takes_only_its_own_parts()
    {
        // The parts share the class Rune, so the class can't tell them apart. The key name
        // decides: ICE_UPGRADED belongs with ICE, BLADES doesn't. Parts written without a slot
        // count as slot A.
        Fill((Product("CORE", """
            <Weapons>
              <WeaponModel id='RUNE' class='Rune'>
                <StartingWeaponParts><WeaponPartsModel id='ICE' class='Rune' keyName='ICE'/></StartingWeaponParts>
              </WeaponModel>
            </Weapons>
            <WeaponParts>
              <WeaponPartsModel id='ICE_PLUS' class='Rune' keyName='ICE_UPGRADED'/>
              <WeaponPartsModel id='BLADES' class='Rune' keyName='BLADES'/>
              <WeaponPartsModel id='GRIP' class='Rune' slot='B' keyName='ICE'/>
            </WeaponParts>
            """), true));

        WeaponModel rune = UserCollectionManager.GetWeapon("RUNE", true)!;
        Assert.Equal(["ICE", "ICE_PLUS"],
            UserCollectionManager.GetWeaponPartsOfWeaponClass(rune, WeaponPartSlots.A, true).Select(part => part.Id));
        // GRIP has the right class and key name, but a rune gets nothing for slot B.
        Assert.Empty(UserCollectionManager.GetWeaponPartsOfWeaponClass(rune, WeaponPartSlots.B, true));
    }

    [Fact]
    public void The_glossary_is_three_levels_deep()
    {
        // The terms are nested as B, A, C, D. D lies on the fourth level and is left out of the
        // result.
        GlossaryTermModel top = TestContent.Read<GlossaryTermModel>("""
            <GlossaryTermModel titleKey='B'>
              <SubTerms><GlossaryTermModel titleKey='A'>
                <SubTerms><GlossaryTermModel titleKey='C'>
                  <SubTerms><GlossaryTermModel titleKey='D'/></SubTerms>
                </GlossaryTermModel></SubTerms>
              </GlossaryTermModel></SubTerms>
            </GlossaryTermModel>
            """);
        Fill((Product("CORE", ""), true));
        UserCollectionManager.AddGlossaryTerms([top]);
        // The same tree is added again after the reset, so anything left from the first round
        // could show as a second title below.
        UserCollectionManager.ResetGlossary();
        UserCollectionManager.AddGlossaryTerms([top]);

        // The keys are sorted by title, not by depth: B is the top term and still comes after A.
        Assert.Equal(["A", "B", "C"], UserCollectionManager.GetLocalizedGlossaryTerms().Keys);
        Assert.Equal("A", UserCollectionManager.GetGlossaryTerm("C")!.ParentTerm!.TitleKey);
        Assert.Single(UserCollectionManager.GetAllTitleTerms());
    }
}
