namespace Orvik.Qelm;

/// <summary>
/// The catalogue of all content by id, and of the part that the players own. Saved games keep ids only and look
/// everything up here. Until it is filled, every list is empty and every look-up finds nothing.
/// </summary>
public static partial class UserCollectionManager
{
    private static readonly List<ProductModel> s_ownedProducts = [];
    private static readonly List<GameFactsModel> s_allGameFacts = [];
    private static readonly GlossaryTerms s_glossary = new();

    private static readonly FigureCounts<EnemyTypes> s_figures =
        new(product => product.EnemyLimits.Select(limit => (limit.Type, limit.Count)));

    private static readonly FigureCounts<PlasticIds> s_bases =
        new(product => product.PlasticIdLimits.Select(limit => (limit.PlasticId, limit.Count)));

    private static ProductModel[] s_allProducts = [];
    private static EnemyActivationModel[] s_genericActivations = [];
    private static bool s_isInitialized;

    /// <summary>Weapon parts show their promotional art where they have some.</summary>
    public static bool PromoArtEnabled { get; set; }

    /// <summary>Fills the catalogue anew, also when the program starts over.</summary>
    public static void Initialize(ProductModel[] allProducts)
    {
        s_allProducts = allProducts;
        s_genericActivations = [];
        s_ownedProducts.Clear();
        s_allGameFacts.Clear();
        s_glossary.Clear();
        MarkLimitsDirty();
        foreach (ICatalogueTable table in s_tables) table.Clear();

        foreach (ProductModel product in allProducts) AddProductContent(product, GetIsOwned(product));
        PromoArtEnabled = OrvikPlayerPrefs.GetBool(PlayerPrefConstants.PREF_ENABLE_PROMO, false);
        s_isInitialized = true;
    }

    public static IReadOnlyList<ProductModel> GetProducts(bool ownedOnly) => ownedOnly ? s_ownedProducts : s_allProducts;

    public static ProductModel? GetProduct(string? id, bool ownedOnly) =>
        string.IsNullOrEmpty(id) ? null : GetProducts(ownedOnly).FirstOrDefault(product => product.Id == id);

    public static GlossaryTermModel? GetGlossaryTerm(string term) => s_glossary.Find(term);

    /// <summary>All terms by their titles, sorted as the current language sorts.</summary>
    public static IReadOnlyDictionary<string, GlossaryTermModel> GetLocalizedGlossaryTerms() => s_glossary.ByTitle;

    /// <summary>The terms at the top of the glossary.</summary>
    public static IReadOnlyList<GlossaryTermModel> GetAllTitleTerms() => s_glossary.Top;

    public static void AddGlossaryTerms(GlossaryTermModel[] Terms) => s_glossary.Add(Terms);

    /// <summary>Forgets the titles, which change with the language.</summary>
    public static void ResetGlossary() => s_glossary.ForgetTitles();

    public static int GetEnemyTypeLimits(EnemyTypes enemyType) => s_figures.Get(enemyType);

    /// <summary>The types of which the players own a figure.</summary>
    public static IReadOnlyCollection<EnemyTypes> GetAllEnemyTypes() => s_figures.Keys;

    public static int GetPlasticIdLimits(PlasticIds plasticId) => s_bases.Get(plasticId);

    public static void InitializeEnemyTypeLimits() => s_figures.CountAgain();

    public static void InitializePlasticIDLimits() => s_bases.CountAgain();

    public static EnemyModel[]? GetAllEnemiesFromProduct(string? productID) => GetProduct(productID, false)?.Enemies;

    public static bool GetIsOwned(ProductModel? product) => product != null && OrvikPlayerPrefs.GetBool(product.Id, false);

    public static bool GetIsOwned(string? productID) => GetIsOwned(GetProduct(productID, false));

    public static void SetIsOwned(string? productID, bool isOwned) => SetIsOwned(GetProduct(productID, false), isOwned);

    /// <summary>
    /// Keeps the players' word on what they own, here and in their account. The content follows with
    /// <see cref="AddProductContent"/> or <see cref="RemoveProductContentFromOwned"/>.
    /// </summary>
    public static void SetIsOwned(ProductModel? product, bool isOwned)
    {
        if (product == null) return;
        OrvikPlayerPrefs.SetBool(product.Id, isOwned);
        if (isOwned ? s_ownedProducts.AddUniqueItem(product) : s_ownedProducts.Remove(product)) MarkLimitsDirty();
        if (CloudSaveController.HasInternetAndLoggedToZorvConnect)
            RendmarkZorvConnectUserSettings.SetOwnedProductToAccount(product.Id, isOwned);
    }

    /// <summary>The players' word, and the content that follows from it.</summary>
    public static void SetIsOwnedWithContent(ProductModel product, bool isOwned)
    {
        SetIsOwned(product, isOwned);
        if (isOwned) AddProductContent(product, isOwned: true);
        else RemoveProductContentFromOwned(product);
    }

    public static void AddProductContent(ProductModel? product, bool isOwned)
    {
        if (product == null) return;
        if (isOwned) s_ownedProducts.AddUniqueItem(product);

        s_campaigns.Add(product.Campaigns, isOwned);
        s_quests.Add(product.Quests, isOwned);
        s_heroes.Add(product.Heroes, isOwned);
        AddWeapons(product.Weapons, isOwned);
        s_trinkets.Add(product.Trinkets, isOwned);
        s_consumables.Add(product.Consumables, isOwned);
        s_armor.Add(product.Armor, isOwned);
        s_weaponParts.Add(product.WeaponParts, isOwned);
        AddEnemies(product.Enemies, isOwned);
        AddLoot(product.Loot, isOwned);
        s_recipes.Add(product.Recipes, isOwned);
        s_feats.Add(product.Feats, isOwned);
        s_skills.Add(product.Skills, isOwned);
        s_legends.Add(product.Legends, isOwned);
        s_companions.Add(product.Companions, isOwned);
        s_travelEvents.Add(product.TravelEvents, isOwned);
        s_cityEvents.Add(product.CityEvents, isOwned);
        s_narrativeEvents.Add(product.NarrativeEvents, isOwned);
        s_storyCharacters.Add(product.StoryCharacters, isOwned);
        s_cutscenes.Add(product.Cutscenes, isOwned);
        s_allGameFacts.AddRange(product.GameFacts);
    }

    /// <summary>Adds activations that belong to no one enemy. Everyone owns them.</summary>
    public static void AddGenericActivations(EnemyActivationModel[] Models)
    {
        s_genericActivations = Models;
        s_enemyActivations.Add(Models, isOwned: true);
    }

    /// <summary>Builds the owned content anew, once a product is no longer owned: others may share its models.</summary>
    public static void RemoveProductContentFromOwned(ProductModel product)
    {
        ResetOwnedCollection();
        foreach (ProductModel each in s_allProducts) AddProductContent(each, GetIsOwned(each));
        s_enemyActivations.Add(s_genericActivations, isOwned: true);
    }

    public static void ResetOwnedCollection()
    {
        foreach (ICatalogueTable table in s_tables) table.ClearOwned();
        MarkLimitsDirty();
    }

    private static void MarkLimitsDirty()
    {
        s_figures.MarkOutdated();
        s_bases.MarkOutdated();
    }

    private static void AddWeapons(WeaponModel?[] weapons, bool isOwned)
    {
        foreach (WeaponModel? weapon in weapons)
        {
            s_weapons.Add(weapon, isOwned);
            if (weapon != null) s_weaponParts.Add(weapon.StartingWeaponParts, isOwned);
        }
    }

    private static void AddEnemies(EnemyModel?[] enemies, bool isOwned)
    {
        foreach (EnemyModel? enemy in enemies)
        {
            s_enemies.Add(enemy, isOwned);
            if (enemy == null) continue;
            foreach (EnemyActivationModel first in enemy.Activations) AddActivationChain(first, isOwned);
            foreach (EnemyActivationModel first in enemy.ManualActivations) AddActivationChain(first, isOwned);
        }
    }

    private static void AddActivationChain(EnemyActivationModel? first, bool isOwned)
    {
        var seen = new HashSet<EnemyActivationModel>();
        for (EnemyActivationModel? card = first; card != null && seen.Add(card); card = card.NextActivation)
            s_enemyActivations.Add(card, isOwned);
    }

    private static void AddLoot(LootModel?[] loots, bool isOwned)
    {
        foreach (LootModel? loot in loots)
        {
            s_loots.Add(loot, isOwned);
            if (loot != null)
                s_craftingMaterials.Add([loot.CommonMat1, loot.CommonMat2, loot.UncommonMat1, loot.UncommonMat2], isOwned);
        }
    }
}
