/*
 * Starts the game without a display and takes it to a city that tests can act in. The constructor
 * runs in a fixed order: title scene, owned products, a new game as the current one, asset
 * bundles, then copies of the shop, crafting and armory dialogs under one canvas. Tests then fill
 * the bags with Give, open a screen and act through Player, and the opening and clicking helpers
 * let the fades end before they return. Give and Item are static and work on the current game, so
 * a stage must exist before they are called. Dispose turns engine errors into a test failure.
 */
using Orvik.Qelm.UI;
using Orvik.Qelm.WorldMap;
using Rendmark.Engine.Notation;

namespace Rendmark.Game.Tests.Goods;

/// <summary>The shipped game with a party of four, and the city's places ready to be opened.</summary>
public sealed class GoodsStage : IDisposable
{
    public GoodsStage()
    {
        ContentTypes.Register(typeof(ModelBase).Assembly);
        Rendmark.Look.HouseStyle.Register();
        BuiltIn.LoadScene("Start");
        Engine.StepUntil(() => LevelLoader.IsInitialized && LevelLoader.CurrentScene == Scene.Titlescene
            && !LevelLoader.Instance.IsLoading);
        Screen.Resize(1920, 1080);
        Player = new TestPlayer(Engine);
        foreach (ProductModel product in UserCollectionManager.GetProducts(ownedOnly: false))
            UserCollectionManager.SetIsOwned(product, true);
        var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        game.Initialize();
        GameData.Instance.SetData(game, isLoading: false);
        AssetBundleLoader loader = PersistentGameObject.Instance.ABLoader;
        // The list holds one bundle for each player of the new game, so the game has to be
        // initialized before this line.
        string[] packs =
        [
            "qelm/ui", "qelm/items", "qelm/uitextures", "qelm/storymessagebackgrounds", "qelm/storymessagecharacters",
            .. game.AllPlayers.Select(player => player.Model!.DataAssetBundleName),
        ];
        new Operation().Run(loader.LoadBundlesRoutine(packs));
        // The dialogs below are taken out of these bundles, so the engine steps on until each of
        // them reports that it is loaded.
        Engine.StepUntil(() => packs.All(loader.IsLoaded));
        UndoController.Instance.IsListening = true;
        Stage.Create("@Global").Add<GlobalBlackboard>().SetValue("ShopExtraSlots", 1);
        Stage.Create("Map").Add<WorldMapSceneController>().InitializeCity();
        SceneObject city = LayoutRect.Create("City").Object;
        city.Add<Canvas>().SortOrder = 9;
        city.Add<CanvasScaler>();
        Shop = loader.LoadAsset<SceneObject>("qelm/ui", "ShopDialog")!.Copy(city).Get<UIShopDialog>()!;
        Crafting = loader.LoadAsset<SceneObject>("qelm/ui", "CraftingDialog")!.Copy(city).Get<UICraftingDialog>()!;
        Armory = loader.LoadAsset<SceneObject>("qelm/ui", "ArmoryDialog")!.Copy(city).Get<UIArmoryDialog>()!;
        Armory.Initialize();
    }

    public Headless Engine { get; } = new();

    public TestPlayer Player { get; }

    public UIShopDialog Shop { get; }

    public UICraftingDialog Crafting { get; }

    public UIArmoryDialog Armory { get; }

    public static ItemModel Item(string id) => UserCollectionManager.GetItem(id, true)!;

    /// <summary>Puts things into the party's bags; "MAT_IRON*3" gives three.</summary>
    public static void Give(params IEnumerable<string> things)
    {
        // "MAT_IRON*3" splits into the id and "3", and an id without a star counts as one. The
        // number is read for crafting materials only: a recipe or any other item is added once,
        // whatever follows the star.
        foreach (string[] words in things.Select(thing => thing.Split('*')))
        {
            ItemModel item = Item(words[0]);
            if (item is CraftingMaterialModel material)
                GameData.Game.AddMaterial(material, words.Length > 1 ? int.Parse(words[1], null) : 1);
            else GameData.Game.AddTreasureDuringQuest(item is RecipeModel recipe ? new SerializedRecipe(recipe)
                : new SerializedItem(item), false);
        }
    }

    public void OpenInventory() { UIGame.Instance.InventoryDialog.Open(); Settle(); }

    public void OpenShop() { Shop.SyncTo(); Shop.Show(); Settle(); }

    public void OpenWorkshop() { Crafting.Open(); Settle(); }

    public void OpenArmory() { Armory.SyncTo(GameData.Game.AllPlayers); Armory.SetSelectedHeroIndex(0); Settle(); }

    /// <summary>Lets a second go by, in which every fade ends.</summary>
    public void Settle() => Engine.Step(60);

    public void Click(params string[] things)
    {
        foreach (string thing in things)
        {
            Player.Click(thing);
            Settle();
        }
    }

    /// <summary>Tabs to something and presses Return.</summary>
    public void PressByKeys(SceneObject thing)
    {
        Player.PressByKeys(thing);
        Settle();
    }

    public void SwitchLanguage(string language, string code)
    {
        PersistentGameObject.Instance.SwitchLanguage(language, code);
        Engine.StepUntil(() => !PersistentGameObject.Instance.IsSwitchingLanguage);
    }

    public void Dispose()
    {
        // The errors are copied out before the engine goes, and checked only afterwards, so a
        // failing check can't keep the engine from being disposed.
        string[] errors = [.. Engine.Errors.Select(error => $"{error}")];
        Engine.Dispose();
        Assert.Empty(errors);
    }
}
