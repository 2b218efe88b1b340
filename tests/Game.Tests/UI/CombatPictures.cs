/*
 * Draws the combat dialogs into pictures, from choosing a weapon to the quest summary. The
 * constructor sets up a campaign with three heroes and one enemy, and each test changes that
 * state, fills and shows a dialog of the Hub and calls Save with a name. There are no assertions
 * here: a test fails only if something throws. The game, the collection and the language are
 * reached through static members, so the order of setup matters.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.UI;

/// <summary>The dialogs with which a quest is fought, with heroes and enemies of the campaign.</summary>
[Trait("Category", "Pictures")]
public sealed class CombatPictures : HubPictures
{
    private readonly SerializedEnemy _hand;

    public CombatPictures() : base(new SerializedGame("Campaign_1"), "qelm/items", "qelm/uitextures", "qelm/enemies/_portraits")
    {
        // Seeded before the game is made, so that rolls taken from Rules come out the same in each
        // run and the pictures can be compared.
        RandomGenerator.Rules.Seed(4);
        // Puts the full game in place of the bare one given to the base. AddEnemy writes to the
        // current game, so it can only be called after this.
        GameData.Instance.SetData(CreateGame(), isLoading: false);
        SceneObject quest = Stage.Create("Quest");
        quest.Add<GlobalBlackboard>();
        quest.Add<GameDefaultDialogueTrees>();
        quest.Add<GameController>();
        Hub.ResetForScene(UIScene.Game);
        _hand = AddEnemy("ENEMY_REANIMATE_CORE", PlasticIds.Orange);
        // Ruled-out traits are kept by model and not by enemy, so they would hold for a second
        // enemy of the same kind too.
        foreach (DamageTraits tried in (DamageTraits[])[DamageTraits.Pierce, DamageTraits.Zephyl, DamageTraits.Brinel])
            Game.RuledOutTraits.Add(new EnemyRuledOutTrait(_hand.ModelId, tried));
    }

    /// <summary>
    /// Looks up the current game at each use, so it follows the change made in the constructor.
    /// </summary>
    private static SerializedGame Game => GameData.Game;

    [Fact]
    public void Attack()
    {
        // Vulnerability flags are stored in the game under the model's id, while the temporary
        // weaknesses below belong to this one enemy.
        Game.SetEnemyVulnerabilityFlags(_hand.ModelId, 1);
        _hand.AddTemporaryWeakness(DamageTraits.Crush);
        _hand.AddTemporaryWeakness(DamageTraits.Kairel);
        SerializedPlayer quillon = Game.ActivePlayers[0];
        foreach (string piece in (string[])["WEAPON_PART_B_WARBELL_1", "WEAPON_PART_C_WARBELL_1"])
            quillon.EquippedWeapon!.SetWeaponPart((WeaponPartsModel)UserCollectionManager.GetItem(piece, false)!);
        quillon.EquippedTrinketId = "TRINKET21_ID";
        Game.UnlockedSkills.AddRange(["SKILL_QUILLON_6", "SKILL_PELLAM_1"]);
        Game.AddSavedAction(new SerializedActionIcon(ActionIconType.Combat, quillon.HeroId));
        UIHeroAttackDialog dialog = Hub.HeroAttackDialog;
        foreach (UIToggle certain in dialog.ToggleAbilities) certain.ToggleElement!.IsOn = true;
        dialog.LoadCombatants(quillon, _hand, quillon.EquippedWeapon, new BlackboardSource());
        dialog.Show();
        // Enters three hits in one call, so that the result and its summary have something to
        // reckon with.
        dialog.OnButtonHitIncreaseClicked(3);
        Save("attack");
        dialog.OnButtonHitsConfirmClicked();
        // Lets the engine run on for a moment after the confirmation, before the result is drawn.
        Step(12);
        Save("attack-result");
        // The drawer is closed after it is filled, so this click opens it.
        dialog.Drawer.OnArrowButtonClicked();
        Save("attack-summary");
    }

    [Theory]
    [InlineData("English")]
    [InlineData("Russian")]
    public void AttackConditions(string language)
    {
        // Set before the dialog is loaded, so that its texts are written in this language. The
        // setting is static and outlives the test, hence the return to English at the end.
        TermTables.CurrentLanguage = language;
        SerializedPlayer tessaly = Game.ActivePlayers[1];
        tessaly.EquippedTrinketId = "TRINKET18_ID_PLUS";
        UIHeroAttackDialog dialog = Hub.HeroAttackDialog;
        dialog.LoadCombatants(tessaly, _hand, tessaly.EquippedWeapon, new BlackboardSource());
        dialog.Show();
        dialog.OnButtonShowConditionsClicked();
        Save($"attack-conditions-{language}");
        TermTables.CurrentLanguage = "English";
    }

    /// <summary>Two of them at once leave the least room for the number of hits.</summary>
    [Theory]
    [InlineData("English")]
    [InlineData("Russian")]
    public void AttackBesideGuards(string language)
    {
        TermTables.CurrentLanguage = language;
        SerializedPlayer tessaly = Game.ActivePlayers[1];
        UIHeroAttackDialog dialog = Hub.HeroAttackDialog;
        // The first round draws the dialog beside one guard, the second beside two. Combatants are
        // loaded anew each time, after the guard has joined the enemies.
        foreach (PlasticIds colour in (PlasticIds[])[PlasticIds.Green, PlasticIds.Yellow])
        {
            AddEnemy("ENEMY_CENTURION_CORE", colour).PrevActivationId = "ACT_CENTURION_2";
            dialog.LoadCombatants(tessaly, _hand, tessaly.EquippedWeapon, new BlackboardSource());
            dialog.Show();
            // The list also holds the enemy under attack, so Count - 1 is the number of guards:
            // the names end in 1 and 2.
            Save($"attack-beside-guards-{Game.Enemies.Count - 1}-{language}");
        }
        TermTables.CurrentLanguage = "English";
    }

    [Fact]
    public void Activation()
    {
        _hand.IsSlowed = true;
        _hand.ActivationId = "ACT_REANIMATE_1";
        _hand.ActivationData = new EnemyActivationData
        {
            OriginalActivationBaseDamage = 3,
            BaseAttack = 3,
            ActivationDamage = 1,
            AdditionalAttackDamage = 1,
            DamageDeltas = 2
        };
        _hand.ActivationDeltas.Damage = 6;
        // One dialog gives three pictures: the card as it opens, then with its damage summary
        // drawn out, then after a click on the offer of wounds. Each builds on the state before
        // it.
        Hub.ShowEnemyActivation(new EnemyActivationRequest { Enemy = _hand, Message = new MessageRequest("ACT_REANIMATE_1_DESC") },
            default);
        Save("activation");
        Hub.EnemyActivationDialog.EnemyAttackSummaryDrawer.OnArrowButtonClicked();
        Save("activation-summary");
        Hub.EnemyActivationDialog.Object.FindBelow<UIWoundOffer>()!.OnClicked();
        Save("activation-wounds");
    }

    /// <summary>An enemy with long words and several conditions fills the card, and Russian is longer still.</summary>
    [Theory]
    [InlineData("English", "SALAMANDER_1", "GOLEM_2", "WIGHT_1")]
    [InlineData("Russian", "SALAMANDER_1", "WIGHT_1", "SPECTER_2")]
    public void FullestActivation(string language, params string[] cards)
    {
        TermTables.CurrentLanguage = language;
        // Such enemies come when the party knows how they move.
        Game.CampaignLogEntries.Add(new SerializedCampaignLogEntry("STORY_QUEST_1", LogEntryType.Quest));
        foreach (string card in cards)
        {
            // Cuts the last two characters off the card's name to find the enemy: SALAMANDER_1
            // gives ENEMY_SALAMANDER_CORE, while the activation keeps the number as
            // ACT_SALAMANDER_1. This works only for cards that end in an underscore and one digit.
            SerializedEnemy enemy = AddEnemy($"ENEMY_{card[..^2]}_CORE", PlasticIds.Green);
            enemy.ActivationId = $"ACT_{card}";
            enemy.ActivationDeltas.Damage = 4;
            // One value goes to all three conditions. Only the golem's card is drawn without any.
            enemy.IsSlowed = enemy.IsEnfeebled = enemy.IsExposed = card != "GOLEM_2";
            var words = new MessageRequest($"ACT_{card}_DESC");
            Hub.ShowEnemyActivation(new EnemyActivationRequest { Enemy = enemy, Message = words }, default);
            Save($"activation-{card.ToLowerInvariant()}-{language}");
        }
        TermTables.CurrentLanguage = "English";
    }

    /// <summary>A confused enemy has no target, and no blow.</summary>
    [Fact]
    public void ConfusedActivation()
    {
        _hand.IsConfused = true;
        // The raised damage is there on purpose: the picture must show no blow although a number
        // for one is set.
        _hand.ActivationDeltas.Damage = 6;
        Hub.ShowEnemyActivation(new EnemyActivationRequest { Enemy = _hand, Message = new MessageRequest("ENEMY_CONFUSION_ACTIVATION_01") },
            new EnemyActivationSettings { HideTarget = true });
        Save("activation-confused");
    }

    [Fact]
    public void Weapons()
    {
        Game.AddSavedAction(new SerializedActionIcon(ActionIconType.Combat, Game.ActivePlayers[1].HeroId));
        // Fills the dialog for the second hero before it is shown, with the weapon choice aimed at
        // the same enemy.
        Hub.HeroWeaponSelectDialog.SyncTo(Game.ActivePlayers[1], _hand);
        Hub.HeroWeaponSelectDialog.Show();
        Save("weapons");
    }

    [Fact]
    public void Enemy()
    {
        _hand.IsSlowed = true;
        Game.SetEnemyVulnerabilityFlags(_hand.ModelId, 5);
        Hub.EnemyInfoDialog.SetEnemy(_hand);
        // Begins the dialog's process by hand, after the enemy is set, as no stack does it here.
        Hub.EnemyInfoDialog.OnProcessBegin(resume: false);
        Hub.EnemyInfoDialog.OnQtyMinusClicked(2);
        Save("enemy");
        // The enemy starts with six health, so this count goes far beyond what is left and brings
        // the dialog to its defeated state. A button held down to its limit sends the same 999.
        Hub.EnemyInfoDialog.OnQtyMinusClicked(999);
        Save("enemy-defeated");
    }

    /// <summary>One hero's reward waits, and another has claimed hers and gone on.</summary>
    [Theory]
    [InlineData("English")]
    [InlineData("Russian")]
    public void Summary(string language)
    {
        TermTables.CurrentLanguage = language;
        SerializedQuestSummary summary = Game.QuestSummary;
        (summary.QuestTotalTime, summary.ObtainedGold) = (3725, 40);
        foreach ((string item, int quantity) in new[] { ("TRINKET5_ID", 1), ("MAT_BELL_DUST", 3),
            ("MAT_HAZEL", 2), ("WEAPON_PART_B_WARBELL_1", 1) })
            summary.AddToObtainedItems(item, quantity);
        Game.ActivePlayers[1].HealthState = HeroHealth.MinorInjury;
        // Quillon has each owned feat with her prefix, Tessaly two and Ostra one, so the three
        // heroes show different amounts of progress.
        Game.RealCompletedFeats.AddRange(UserCollectionManager.GetFeats(ownedOnly: true).Select(feat => feat.Id)
            .Where(id => id.StartsWith("FEAT_QUILLON") || id is "FEAT_TESSALY_01" or "FEAT_TESSALY_02" or "FEAT_OSTRA_01"));
        // Gives progress to one feat that is already complete, QUILLON_01, and to two that are
        // still open.
        foreach (string feat in (string[])["QUILLON_01", "TESSALY_03", "OSTRA_02"])
            Game.FeatProgresses.Add(new SerializedFeatProgress($"FEAT_{feat}", 2));
        // Of all the completed feats, only this one counts as earned in the quest just finished.
        summary.AddToCompletedFeatInQuest("FEAT_OSTRA_01");
        Hub.QuestSummaryDialog.Show();
        Hub.QuestSummaryDialog.SyncTo(Game.ActivePlayers, summary, "STORY_QUEST_1", isVictory: true, null);
        // Gives the summary time to play to its end, so that the picture shows the finished page.
        Step(600);
        Save($"summary-{language}");
        // Fills the same open dialog again, now with the id of the finale, to draw the page that
        // closes the campaign.
        Hub.QuestSummaryDialog.SyncTo(Game.ActivePlayers, summary, DataConstants.ACT_2_QUEST_FINALE_ID, isVictory: true, null);
        Step(600);
        Save($"summary-last-{language}");
        TermTables.CurrentLanguage = "English";
    }

    [Fact]
    public void Log()
    {
        // A phase is added before the messages that belong to it, so the log shows two under the
        // heroes and one under the shadow.
        Game.MessageCache.AddMessage(GamePhase.Hero);
        foreach (string key in (string[])["STORY_QUEST_10_DESC", "STORY_QUEST_13_DESC"])
            Game.MessageCache.AddMessage(key, QuestEntryType.Standard, null, null);
        Game.MessageCache.AddMessage(GamePhase.Shadow);
        Game.MessageCache.AddMessage("ACT_REANIMATE_1_DESC", QuestEntryType.Standard, null, null);
        Hub.QuestLog.Show();
        Hub.QuestLog.SyncTo(UserCollectionManager.GetQuest("STORY_QUEST_1", true));
        Save("log");
    }

    /// <summary>
    /// Marks each box as owned before the collection is initialised, so that heroes, enemies and
    /// items of all of them can be looked up. Heroes are added with the current count as their
    /// place: Quillon gets 0, Tessaly 1 and Ostra 2, the indices the tests use.
    /// </summary>
    private static SerializedGame CreateGame()
    {
        DatabaseModel database = ShippedDatabase.Load();
        foreach (ProductModel box in database.Products) UserCollectionManager.SetIsOwned(box, true);
        UserCollectionManager.Initialize(database.Products);
        var game = new SerializedGame("Campaign_1") { QuestId = "STORY_QUEST_1" };
        game.Initialize();
        foreach (string hero in (string[])["HERO_QUILLON", "HERO_TESSALY", "HERO_OSTRA"])
            game.AddActivePlayer(hero, game.ActivePlayers.Count);
        return game;
    }

    /// <summary>
    /// Adds an unhurt enemy that aims at the first hero. The id also serves as GUID, so two enemies
    /// made from one id differ only by the colour passed in. The id must be known to the
    /// collection.
    /// </summary>
    private static SerializedEnemy AddEnemy(string id, PlasticIds colour)
    {
        EnemyModel model = UserCollectionManager.GetEnemy(id, true)!;
        var enemy = new SerializedEnemy(model)
        {
            GUID = id,
            KeyName = model.KeyNameSingular,
            Health = 6,
            StartingHealth = 6,
            PlasticId = colour,
            TargetPlayerIndex = 0,
            ThreatValues = new int[4],
        };
        Game.Enemies.Add(enemy);
        return enemy;
    }
}
