/*
 * Plays short scenes on a running two-hero quest and checks turn order, attacks, enemy cards,
 * wounds, rounds, saving and the look of enemies. Most tests let the table settle first, spawn an
 * enemy, act through the quest or the table, settle again and then compare the state. xUnit makes
 * a new instance for each case, so each one begins with a freshly started quest. Trees made by
 * Note write their names into one shared list, which ExpectOf empties, fills by playing and
 * compares.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The rules that all quests share, tried on the board of the first.</summary>
[Trait("Category", "Slow")]
public sealed class SharedRulesTests : SharedRulesFixture
{
    /// <summary>
    /// Names of the noting trees in the order in which they finished. Callbacks add to it, and
    /// ExpectOf clears it before each step.
    /// </summary>
    private readonly List<string> _ran = [];

    [Theory]
    [InlineData(true, "PreWin")]
    [InlineData(false, "PreLose")]
    public void A_tree_on_each_window_and_logic_timing_runs_in_its_turn(bool isVictory, string last)
    {
        // The values come sorted, so Skip(1) leaves out the lowest. The trees must hang before the
        // first settling, or PostSetup would pass unnoticed.
        foreach (var window in Enum.GetValues<DialogueTreeControllerTimingWindows>().Skip(1))
            Note($"{window}").Object.Add(new DialogueTreeControllerTiming { TimingWindow = window });
        ExpectOf(Table.Settle, "PostSetup TacticsSelection");
        SerializedEnemy hand = Spawn(LateHand);
        HangLogicOn(hand);

        const string strike =
            "DTPreemptive DTPostWeaponSelect DTPostAttackWeaponTrigger DTPostAttackPreDamageEnemyReaction PostAttackPreDamage";
        // This enemy starts with 6 health, so a blow of 1 leaves it alive to react after the
        // damage. The later blow of 9 is more than the 5 left; that reaction drops out, and death
        // and removal take its place.
        ExpectOf(() => Strike(hand, damage: 1), $"{strike} DTPostAttackPostDamageEnemyReaction PostHeroAttack");
        ExpectOf(Table.EndRound, "PreShadowPhase PostTimers DTTimePasses PostTimePasses PreEnemyActivation "
            + "DelayedText DTActivations PostEndOfRound TacticsSelection DTTacticSelection");
        Assert.True(hand.HasTactic);
        ExpectOf(() => Strike(hand, damage: 9), $"{strike} PostEnemyDeath PostEnemyRemove PostHeroAttack");
        // The flag is written out by hand because a C# bool would print as "True" with a capital.
        ExpectOf(() => Play($"<EndEncounter endQuest='true' isVictory='{(isVictory ? "true" : "false")}'/>"), last);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void An_attack_hands_its_results_to_the_enemy_and_the_weapon()
    {
        Table.Settle();
        // Shield and target are set to values that the attack's result will visibly change.
        SerializedEnemy hand = Spawn(LateHand);
        (hand.Shield, hand.TargetPlayerIndex) = (2, 1);
        DialogueTreeController trigger = Note("trigger");
        // Ties the noting tree to a weapon part that the first hero carries, so that his attack
        // sets it off.
        Stage.Create("grip").Add(
            new ModelsGameLogic { Models = [Game.ActivePlayers[0].EquippedWeapons[0].PartB], DTPostAttackWeaponTrigger = trigger });

        OpenAttack(hand);
        // Asking for the attack again while it is open must not stack a second process on the
        // first.
        Quest.PerformHeroAttack(0, hand);
        Assert.Equal(1, PersistentGameObject.Instance.ProcessStack.NumProcesses);
        // Has to be set while the attack is still open: FinishAttack lets it go on to the weapon's
        // trigger, which is handed the value under the name WeaponPartBAbility.
        GameDefaultDialogueTrees.Instance.HeroAttackTree!.Blackboard!.SetValue(HeroAttackAlgorithm.ABILITY_B_VARIABLE, "SNAG");
        FinishAttack(new HeroAttackResult { DeltaHealth = -2, DeltaShield = -1, NewTargetIndex = 0 });
        Table.Settle();
        // Health goes from 6 to 4, the shield from 2 to 1, and the target from hero 1 to hero 0.
        Assert.Equal((4, 1, 0), (hand.Health, hand.Shield, hand.TargetPlayerIndex));
        Assert.Equal("SNAG", trigger.Blackboard!.Source.GetValue<string>("WeaponPartBAbility"));
    }

    [Fact]
    public void A_rule_can_take_the_place_of_those_before_it()
    {
        Table.Settle();
        Play("""
            <MessageNode key="UI_WOUND" titleKey="UI_SHOP_TITLE" isTutorial="true"/>
            <MessageNode key="UI_UNHURT" titleKey="UI_ARMORY" isTutorial="true" replacesRules="true"/>
            """);
        // UI_WOUND was told first and is gone once the message with replacesRules has been told.
        // The entry at the head of the list is neither of the two played here.
        Assert.Equal(["UI_LOG_TITLE_ANEW", "UI_UNHURT"], Game.MessageCache.GetRules().Select(rule => rule.MessageKey));
    }

    [Fact]
    public void A_new_round_ends_what_lasts_a_round_and_is_saved()
    {
        Table.Settle();
        SerializedEnemy hand = Spawn(LateHand);
        Strike(hand, damage: 1);
        (hand.CurrentConditions, hand.DefenseDisableCount) = (EnemyConditions.Confused, int.MaxValue);
        Table.EndRound();
        Shipped.Reload();
        // The enemy has to be fetched again, since the reload takes the game from the save and the
        // old reference would only show the state before it.
        hand = Game.Enemies[0];
        Assert.Equal((2, 5, 0), (Quest.RoundCount, hand.Health, hand.ActivationDeltas.Damage));
        // The confusion and the mark of having been attacked are gone, while the disabled defence
        // stays at its full count. The health of 5 is the 6 at the start less the blow of 1.
        Assert.Equal((false, false, int.MaxValue), (hand.IsConfused, hand.WasAttackedThisRound, hand.DefenseDisableCount));
    }

    [Theory]
    [InlineData("ENEMY_CENTURION_CORE", true)]
    [InlineData("ENEMY_MERCENARY_TARNISHED", false)]
    public void Whoever_has_played_a_card_twice_running_plays_another_if_he_has_one(string model, bool hasAnother)
    {
        Table.Settle();
        SerializedEnemy enemy = Spawn(model);
        for (int turn = 0; turn < 12; turn++)
        {
            // Writes the present card in as the previous one too, so that every turn starts as if
            // this card had just been played twice running.
            string played = enemy.PrevActivationId = enemy.ActivationId;
            Quest.PerformEnemyActivation(enemy);
            Table.Settle();
            // With another card to choose, the next must differ each time; without one, the same
            // card has to stay.
            Assert.Equal(hasAnother, enemy.ActivationId != played);
        }
        Assert.Empty(Complaints);
    }

    /// <summary>
    /// The expected numbers are per card and per hero. With 3 enemies, 12 rounds make 36 turns,
    /// which split into 18 and 18 over two cards and likewise over two heroes.
    /// </summary>
    [Theory]
    [InlineData(2, 12, 12)]
    [InlineData(3, 18, 18)]
    [InlineData(4, 24, 24)]
    public void Over_twelve_rounds_enemies_that_came_together_play_each_card_and_seek_each_hero_equally_often(
        int count, params int[] times)
    {
        Table.Settle();
        Play($"""
            <SpawnRandomEnemies key='UI_YES' difficultyPoints='{2 * count}' duplicateSpawn='1'><Criteria types='Bandit'/></SpawnRandomEnemies>
            """);
        SerializedEnemy[] thieves = [.. Game.Enemies];
        var played = new List<string>();
        var sought = new List<int>();
        for (int round = 0; round < 12; round++)
        {
            foreach (SerializedEnemy thief in thieves)
            {
                // Card and target are noted before the activation, because performing it can
                // already choose the next card.
                played.Add(thief.ActivationId);
                sought.Add(thief.TargetPlayerIndex);
                // The activation is called directly and not through a round, so the test keeps
                // this flag itself. It is taken back only after all of the group have acted.
                thief.HasActivated = true;
                Quest.PerformEnemyActivation(thief);
                Table.Settle();
            }
            // The last entries, one for each enemy, are this round's cards. Even a group of four
            // must show both cards in every round, not only an even count at the end.
            Assert.Equal(2, played.TakeLast(count).Distinct().Count());
            foreach (SerializedEnemy thief in thieves) thief.HasActivated = false;
        }
        // CountBy lists the keys in the order of their first appearance, which does not matter
        // here as both counts are equal.
        Assert.Equal(times, played.CountBy(card => card).Select(card => card.Value));
        Assert.Equal(times, sought.CountBy(hero => hero).Select(hero => hero.Value));
        Assert.Empty(Complaints);
    }

    [Fact]
    public void The_round_that_ends_the_quest_counts_for_feats_like_any_other()
    {
        const string captain = "FEAT_TESSALY_13";
        Table.Settle();
        FeatsController feats = PersistentGameObject.Instance.FeatController;
        feats.AddNewFeat(captain);
        Spawn(LateHand, tier: 3);
        Table.Attack(0);
        Table.Attack(1);
        // Hangs the end of the quest on a window in the middle of the round's end. PostTimers
        // comes well before PostEndOfRound, so the quest is won before the round has run its full
        // course.
        QuestStage.ReadTree("<EndEncounter endQuest='true' isVictory='true'/>").Object
            .Add(new DialogueTreeControllerTiming { TimingWindow = DialogueTreeControllerTimingWindows.PostTimers });
        Table.EndRound();
        Assert.True(TablePlayer.IsOver);
        Assert.True(feats.TryGetProgress(captain, out SerializedFeatProgress progress));
        // Exactly one: the round must be neither lost nor counted twice.
        Assert.Equal(1, progress.Count);
    }

    [Fact]
    public void Every_villain_can_be_defeated_and_so_can_an_ordinary_enemy_of_its_type()
    {
        Table.Settle();
        IReadOnlyList<EnemyModel> all = UserCollectionManager.GetEnemies(true);
        // True sorts after false, so descending order puts the villains first and the ordinary
        // enemies meet whatever the villains left behind.
        foreach (EnemyModel model in all.OrderByDescending(model => model.IsVillain))
        {
            SerializedEnemy enemy = Spawn(model.Id);
            foreach (EnemyActivationModel card in model.Activations)
            {
                // Puts each card in the enemy's hand in turn, so that none is left to the draw.
                enemy.ActivationId = card.Id;
                Quest.PerformEnemyActivation(enemy);
                // The card is looked at before the table settles, since settling goes on past it.
                Assert.Equal($"{card.Id}_DESC", WaitForCard().Message!.Key);
                Table.Settle();
            }
            Strike(enemy, damage: 50);
            // Each enemy must be gone before the next is spawned, so no earlier one can disturb
            // the following cards.
            Assert.Empty(Game.Enemies);
        }
        Assert.Contains(Table.Read, text => text.Contains(OrvikLocalization.Get("ENEMY_VILLAIN_SALLOW_DEFEAT")));
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_villain_shows_her_boss_form_and_the_next_of_her_type_the_plain_one()
    {
        Table.Settle();
        // Villain and ordinary enemy of one type share a place in the cache of figures. Showing
        // the villain first would reveal a boss figure that stays there for the ordinary one.
        foreach (EnemyModel model in UserCollectionManager.GetEnemies(true).Where(model => model.Type == EnemyTypes.Harbinger)
            .OrderByDescending(model => model.IsVillain))
        {
            SerializedEnemy enemy = Spawn(model.Id);
            Quest.PerformEnemyActivation(enemy);
            WaitForCard();
            SceneObject figure = GameSceneController.Instance.CachedAnimatedPrefabs[(int)model.Type];
            Assert.Equal((true, model.IsVillain), (figure.IsActive, figure.Name.Contains("Boss")));
            VillainFigure lined = EnemyView.Instance.GetPreview(enemy)!.Get<VillainFigure>()!;
            // Of the two forms in the preview exactly one may be switched on.
            Assert.Equal((model.IsVillain, !model.IsVillain), (lined.Villain.IsSwitchedOn, lined.Ordinary.IsSwitchedOn));
            Table.Settle();
        }
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Every_enemy_stands_whole_in_its_picture_and_fills_it()
    {
        Camera eye = GameSceneController.Instance.CameraEnemyAnimated!;
        foreach (EnemyModel model in UserCollectionManager.GetEnemies(true))
        {
            GameSceneController.Instance.InstantiateAnimatedEnemy(model, new SceneObject("Picture").Add<RawImage>());
            SceneObject figure = GameSceneController.Instance.CachedAnimatedPrefabs[(int)model.Type];
            // Uses every vertex of every mesh below the figure, moved into world space, so that
            // the measured area follows the real outline.
            Vector3[] corners = [.. figure.FindAllBelow<MeshRenderer>()
                .SelectMany(part => part.Mesh!.Vertices.Select(vertex => part.Transform.ToWorldPoint(vertex.Position)))];
            Area seen = eye.Cover(corners);
            // Turns pixels into shares of the picture. In a picture 1000 pixels wide, an area from
            // 40 with a width of 920 becomes 0.04 and 0.92; it ends at 0.96 and so lies inside.
            Vector2 low = new Vector2(seen.X, seen.Y) / eye.PixelSize, size = new Vector2(seen.Width, seen.Height) / eye.PixelSize;
            Assert.True(low.X > 0 && low.Y > 0 && low.X + size.X < 1 && low.Y + size.Y < 1, $"{model} is cut off: {seen}");
            // The longer side decides, so a tall, narrow figure passes by its height alone.
            Assert.InRange(MathF.Max(size.X, size.Y), 0.9f, 0.95f);
        }
    }

    [Fact]
    public void The_second_wound_warns_and_the_third_loses_the_quest()
    {
        Table.Settle();
        foreach (string told in (string[])["a first wound", "One more for the same hero", "nobody sails"])
        {
            // Stands at the head of the loop, so it proves that the quest still runs after the
            // first and the second wound; the third is judged below.
            Assert.False(TablePlayer.IsOver);
            // Emptied each time, so that the first text read afterwards belongs to this wound.
            Table.Read.Clear();
            Quest.PerformHeroInjured(1);
            Table.Settle();
            Assert.Contains(told, Table.Read[0]);
        }
        Assert.Equal((true, "LOSE"), (TablePlayer.IsOver, ShippedQuest.Mark("Quest_1").Value));
    }

    [Fact]
    public void The_card_of_a_wolf_goes_for_the_most_wounded_can_wound_them_and_comes_back_once()
    {
        Table.Settle();
        SerializedEnemy wolf = Spawn("ENEMY_WOLF_CORE");
        Quest.PerformHeroInjured(1);
        Table.Settle();
        (wolf.ActivationId, wolf.TargetPlayerIndex) = ("ACT_WOLF_1", 0);
        UIEnemyActivationDialog card = UIGame.Instance.EnemyActivationDialog;
        Quest.EndRound();
        Table.SettleUntil(() => card.IsVisible);
        Assert.Equal("Pellam", card.TextTarget.Text);

        var player = new TestPlayer(Shipped.Engine);
        // The first may be from the card before, noted late.
        foreach (string told in (string[])["a first wound", "a second wound"])
        {
            Shipped.Engine.Step(60);
            player.Click("WoundSomebody");
            player.Click("Wound Tessaly");
            // A second press on the same spot, as from an impatient player. Tessaly's two wounds
            // at the end show that it adds none.
            player.ClickAt(Pointer.Position);
            // Waits for both the story of the wound and the return of the card, from which the
            // next wound is dealt.
            Table.SettleUntil(() => Table.Read[^1].Contains(told) && card.IsVisible);
        }
        Shipped.Engine.Step(60);
        player.Click("WoundSomebody");
        // The round is still the first, because the open card holds it up.
        Assert.Equal((1, true), (Quest.RoundCount, player.Sees("WoundNoted")));
        // Tessaly has two wounds, so her button warns that a third loses the quest; Pellam has
        // one, and his does not.
        Assert.Equal((true, true), (player.Sees("Wound Tessaly: quest lost"), player.Sees("Wound Pellam")));
        Table.Settle();
        // Opening the choice without taking it wounds nobody: two wounds for Tessaly and one for
        // Pellam remain, and the round has moved on.
        Assert.Equal((2, 2, 1), (Quest.RoundCount, (int)Game.ActivePlayers[0].HealthState, (int)Game.ActivePlayers[1].HealthState));
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Nothing_follows_the_card_of_an_enemy_that_fell_while_its_card_was_put_aside()
    {
        Table.Settle();
        SerializedEnemy hand = Spawn(LateHand);
        hand.ActivationId = "ACT_REANIMATE_1";
        Quest.EndRound();
        Table.SettleUntil(() => Quest.GetCurrentEnemyActivation() != null);
        Strike(hand, damage: 9);
        // The test still holds the fallen enemy, so it can see that the card gave it no defence
        // afterwards. The round went on to the second all the same.
        Assert.Equal((2, 0), (Quest.RoundCount, hand.TemporaryRoundDefense));
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_defeat_does_not_turn_the_dice_back_and_Back_keeps_the_log_of_earlier_steps()
    {
        Table.Settle();
        var dice = new List<RandomState>();
        for (int i = 0; i < 2; i++)
        {
            Strike(Spawn(LateHand), damage: 9);
            dice.Add(RandomGenerator.Rules.State);
        }
        // If a defeat restored an earlier state of the dice, both states would be alike.
        Assert.NotEqual(dice[0], dice[1]);

        QuestLogEntry? newest = Game.MessageCache.Newest;
        // Run directly and not through Play, which would settle the table and get past the message
        // before Back could be pressed.
        QuestStage.ReadTree("<MessageNode key='UI_YES'/>").Run();
        Table.Press(UIGame.Instance.MessageDialog.ButtonBack.Object);
        Shipped.Engine.StepUntil(() => !PersistentGameObject.Instance.ProcessStack.IsProcessing);
        // The same entry must still be the newest: the message taken back leaves none of its own,
        // and going back removes none from before.
        Assert.Same(newest, Game.MessageCache.Newest);
    }

    [Theory]
    [InlineData("ENEMY_SPECTER_CORE", 3, "ENEMY_DEFEND_SPECTER_RUNEMARKED")]
    [InlineData("ENEMY_ZEALOT_CORE", 3, "ENEMY_DEFEND_ZEALOT_RUNE")]
    [InlineData("ENEMY_ZEALOT_CORE", 2, "")]
    public void The_third_tier_is_rune_marked(string model, int tier, string defence)
    {
        Table.Settle();
        SerializedEnemy enemy = Spawn(model, tier);
        // The attack stays open, as the key is asked for in the middle of it.
        OpenAttack(enemy);
        Assert.Equal(defence, enemy.GetDefenseKey());
    }

    [Fact]
    public void Quests_can_ask_for_spawn_points_and_let_a_fire_be_beaten_out()
    {
        Table.Settle();
        GameDefaultDialogueTrees.Instance.EnemyPointGenerator!.Run();
        Assert.Equal(4, Quest.QuestBB!.GetValue<int>("SpawnPoints"));

        SceneObject thing = TestContent.ReadObject("""
            <Object>
              <GameVisibility isOnFire="true" fX_Fire="#flames"/><Object id="flames"/>
              <DialogueTreeController><Tree><PerformOnFireInteractionLogic visibility="#this"/></Tree></DialogueTreeController>
            </Object>
            """);
        // The answer has to be waiting before the tree runs, so that the table can give it when
        // asked about the fire.
        Table.Answers.Add("UI_YES");
        thing.Get<DialogueTreeController>()!.Run();
        Table.Settle();
        Assert.False(thing.Get<GameVisibility>()!.IsOnFire);
    }

    /// <summary>
    /// Compares the whole sequence, so a tree that is missing, runs twice or comes too early fails
    /// as well. Names must hold no blanks, since blanks part them.
    /// </summary>
    private void ExpectOf(Action play, string ran)
    {
        _ran.Clear();
        play();
        Assert.Equal(ran, string.Join(' ', _ran));
    }

    /// <summary>A tree that only notes that it ran.</summary>
    private DialogueTreeController Note(string name)
    {
        // Declares the variables under which the game hands over its values; a test can read them
        // back from the tree's blackboard afterwards.
        DialogueTreeController tree = QuestStage.ReadTree("""
            <Variable name="PlayerIndex" type="int"/><Variable name="ActivationId" type="string"/><Variable name="UsedWeapon" type="string"/>
            <Variable name="WeaponPartBAbility" type="string"/><Variable name="WeaponPartCAbility" type="string"/>
            <Variable name="WeaponPartCSecondTrigger" type="bool"/><EndNode/>
            """);
        tree.OnProcessFinishedCallback += _ => _ran.Add(name);
        return tree;
    }

    /// <summary>The enemy keeps only its end, which opens two windows.</summary>
    private void HangLogicOn(SerializedEnemy enemy)
    {
        // The logic is looked up by model and not by single enemy, so the change holds for all
        // enemies of this model.
        ModelsGameLogic logic = Quest.Logic.ModelLogicMap[SavedHash.Of(enemy.ModelId)];
        // Each timing is also the name of a public field, found by reflection. If a name on one
        // side changes without the other, the lookup gives null and the test throws.
        foreach (LogicDTTimings timing in Enum.GetValues<LogicDTTimings>().Except([LogicDTTimings.None, LogicDTTimings.DTDefeated]))
            typeof(ModelsGameLogic).GetField($"{timing}")!.SetValue(logic, Note($"{timing}"));
        EnemyActivationModel card = enemy.Activation!;
        (card.HasDelayedText, enemy.PrevActivationId, Quest.DelayedTextTrees[card]) = (true, card.Id, Note("DelayedText"));
    }
}
