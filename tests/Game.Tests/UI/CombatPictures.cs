using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.UI;

/// <summary>The dialogs with which a quest is fought, with heroes and enemies of the campaign.</summary>
[Trait("Category", "Slow")]
public sealed class CombatPictures : HubPictures
{
    private readonly SerializedEnemy _hand;

    public CombatPictures() : base(new SerializedGame("Campaign_1"), "qelm/items", "qelm/uitextures")
    {
        RandomGenerator.Rules.Seed(4);
        GameData.Instance.SetData(CreateGame(), isLoading: false);
        _hand = AddEnemy("ENEMY_REANIMATE_CORE", PlasticIds.Orange);
    }

    private static SerializedGame Game => GameData.Instance.Data!;

    [Fact]
    public void Attack()
    {
        Game.SetEnemyVulnerabilityFlags(_hand.ModelId, 1);
        SerializedPlayer quillon = Game.ActivePlayers[0];
        UIHeroAttackDialog dialog = Hub.HeroAttackDialog;
        dialog.LoadCombatants(quillon, _hand, quillon.EquippedWeapon, new BlackboardSource());
        dialog.Show();
        dialog.OnButtonHitIncreaseClicked(3);
        Save("attack");
        dialog.OnButtonShowConditionsClicked();
        Save("attack-conditions");
        dialog.OnButtonHideConditionsClicked();
        dialog.OnButtonHitsConfirmClicked();
        Step(12);
        Save("attack-result");
        dialog.Drawer.OnArrowButtonClicked();
        Save("attack-summary");
    }

    private static SerializedGame CreateGame()
    {
        DatabaseModel database = ShippedDatabase.Load();
        foreach (ProductModel box in database.Products) UserCollectionManager.SetIsOwned(box, true);
        UserCollectionManager.Initialize(database.Products);
        var game = new SerializedGame("Campaign_1") { QuestId = "STORY_QUEST_1" };
        game.Initialize();
        foreach (string hero in (string[])["HERO_QUILLON", "HERO_TESSALY", "HERO_OSTRA"]) game.AddActivePlayer(hero, game.ActivePlayers.Count);
        return game;
    }

    private static SerializedEnemy AddEnemy(string id, PlasticIds colour)
    {
        EnemyModel model = UserCollectionManager.GetEnemy(id, true)!;
        var enemy = new SerializedEnemy(model)
        {
            GUID = id, KeyName = model.KeyNameSingular, Health = 6, StartingHealth = 6, PlasticId = colour, TargetPlayerIndex = 0, ThreatValues = new int[4],
        };
        Game.Enemies.Add(enemy);
        return enemy;
    }
}
