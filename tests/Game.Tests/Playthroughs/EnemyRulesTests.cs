/*
 * Tries single enemies and their cards in a running quest and compares the outcome with small
 * tables of figures. Bring puts an enemy on the board with a chosen card; the test then bends
 * health, gold or blackboard values and either lets Table.EndRound play the whole round or stops
 * at one enemy's turn with PlayUntilTurnOf. The table answers messages from Habits and collects
 * what was shown in Read, where TimesRead looks for terms. After a reload enemies are looked up by
 * GUID, since objects held from before may no longer be those in the game.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What each kind of enemy does that the others don't, tried on the board of the first quest.</summary>
[Trait("Category", "Slow")]
public sealed class EnemyRulesTests : SharedRulesFixture
{
    /// <summary>
    /// Fetched at each use, so tests also get the current blackboard after a reload.
    /// </summary>
    private static GlobalBlackboard Tactics => GameData.TacticBB!;

    /// <summary>
    /// The vampire's card costs it one health but can't kill it: 3 becomes 2, while 1 stays 1.
    /// Quickset gains two, 9 to 11. The last two keep their health and gain defence of 1 and 2
    /// instead.
    /// </summary>
    [Theory]
    [InlineData("ENEMY_VAMPIRE_CORE", "ACT_VAMPIRE_2", 3, 2, 0)]
    [InlineData("ENEMY_VAMPIRE_CORE", "ACT_VAMPIRE_2", 1, 1, 0)]
    [InlineData("ENEMY_VILLAIN_QUICKSET", "ACT_QUICKSET_2", 9, 11, 0)]
    [InlineData("ENEMY_ZEALOT_CORE", "ACT_ZEALOT_2", 8, 8, 1)]
    [InlineData("ENEMY_CENTURION_CORE", "ACT_CENTURION_2", 12, 12, 2)]
    public void A_card_changes_its_own_enemy(string model, string card, int before, int health, int defence)
    {
        SerializedEnemy enemy = Bring(model, card);
        enemy.Health = before;
        Table.EndRound();
        Assert.Equal((health, defence), (enemy.Health, enemy.TemporaryRoundDefense));
        Assert.Empty(Complaints);
    }

    /// <summary>
    /// A berserker's second card adds one damage once he is hurt, his first never does in these
    /// rows. The mercenary's card follows the round whatever was drawn: round 5 turns card 2 into
    /// card 1, and round 6 turns card 1 into card 2.
    /// </summary>
    [Theory]
    [InlineData("ENEMY_BERSERKER_CORE", "ACT_BERSERKER_2", 0, 1, "ACT_BERSERKER_2", 0)]
    [InlineData("ENEMY_BERSERKER_CORE", "ACT_BERSERKER_2", 1, 1, "ACT_BERSERKER_2", 1)]
    [InlineData("ENEMY_BERSERKER_CORE", "ACT_BERSERKER_1", 1, 1, "ACT_BERSERKER_1", 0)]
    [InlineData("ENEMY_MERCENARY_CORE", "ACT_MERCENARY_2", 0, 5, "ACT_MERCENARY_1", 0)]
    [InlineData("ENEMY_MERCENARY_CORE", "ACT_MERCENARY_1", 0, 6, "ACT_MERCENARY_2", 0)]
    public void Hurt_and_the_hour_decide_what_is_played(string model, string drawn, int hurt, int round, string played, int more)
    {
        SerializedEnemy enemy = Bring(model, drawn);
        // Subtracts from the health that the enemy came with, so a hurt of 0 means unhurt.
        enemy.Health -= hurt;
        Quest.QuestBB!.SetValue("Round", round);
        PlayUntilTurnOf(enemy);
        Assert.Equal((played, more), (enemy.ActivationId, enemy.ActivationData.DamageDeltas));
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void A_wolf_circles_only_while_there_is_another(bool hasCompany, bool circles)
    {
        SerializedEnemy wolf = Bring("ENEMY_WOLF_CORE", "ACT_WOLF_2");
        // The companion gets a different card, so that just the first wolf has circling to do.
        if (hasCompany) Bring("ENEMY_WOLF_CORE", "ACT_WOLF_3");
        PlayUntilTurnOf(wolf);
        Assert.Equal(circles, wolf.ActivationId == "ACT_WOLF_2");
        // A wolf that played nothing would also pass the check above in the case without company.
        Assert.NotEqual("", wolf.ActivationId);
        Table.Settle();
        Assert.Empty(Complaints);
    }

    /// <summary>
    /// Known names raise the attack from 2 to 3, mixed ones make him lose his card, so nothing is
    /// recorded as played. In each case the names are set back to NONE, and so they work once.
    /// </summary>
    [Theory]
    [InlineData("NONE", 2, "ACT_HARBINGER_1")]
    [InlineData("KNOWN", 3, "ACT_HARBINGER_1")]
    [InlineData("MIXED", 2, "")]
    public void A_server_reads_out_the_names_that_the_party_gave_on_the_road(string names, int attack, string played)
    {
        SerializedEnemy server = Bring("ENEMY_HARBINGER_CORE", "ACT_HARBINGER_1");
        GlobalBlackboard road = GlobalBlackboard.Find("@Global_BB")!;
        road.SetValue("Road_Names", names);
        Table.EndRound();
        Assert.Equal((attack, played, "NONE"), (server.BaseAttack, server.PrevActivationId, road.GetValue<string>("Road_Names")));
        Assert.Empty(Complaints);
    }

    /// <summary>
    /// The pocket loses two gold, or what is there: 7 becomes 5, and 1 becomes 0. With no gold
    /// nobody asks at all. Both thieves hold the same card, yet the question is read at most once.
    /// </summary>
    [Theory]
    [InlineData(7, "ACT_BANDIT_2_YES", 5, 1)]
    [InlineData(1, "ACT_BANDIT_2_YES", 0, 1)]
    [InlineData(7, "ACT_BANDIT_2_NO", 7, 1)]
    [InlineData(0, "ACT_BANDIT_2_YES", 0, 0)]
    public void Two_thieves_pick_one_pocket_a_round(int gold, string answer, int left, int questions)
    {
        Bring("ENEMY_BANDIT_CORE", "ACT_BANDIT_2");
        Bring("ENEMY_BANDIT_CORE", "ACT_BANDIT_2");
        Game.Gold = gold;
        Table.Habits.Add(answer);
        Table.EndRound();
        Assert.Equal((left, questions), (Game.Gold, TimesRead("ACT_BANDIT_2_ASK")));
        // The mark that keeps the second thief quiet must be gone after the round, or thieves
        // would be silent in the next one.
        Assert.False(Tactics.GetValue<bool>("IsQuestionTaken"));
    }

    /// <summary>
    /// The figures fit a price of a tenth of the gold per tier, but at least 5 gold per tier: of
    /// 300 gold tier 1 takes 30 and tier 3 takes 90, and of 5 gold tier 1 takes 5. With 4 gold at
    /// tier 1, or 9 at tier 2, the least price can't be met and he fights.
    /// </summary>
    [Theory]
    [InlineData(1, 5, "ENEMY_MERCENARY_PAY", 0, false)]
    [InlineData(1, 300, "ENEMY_MERCENARY_PAY", 270, false)]
    [InlineData(3, 300, "ENEMY_MERCENARY_PAY", 210, false)]
    [InlineData(1, 5, "ENEMY_MERCENARY_FIGHT", 5, true)]
    [InlineData(1, 4, "ENEMY_MERCENARY_PAY", 4, true)]
    [InlineData(2, 9, "ENEMY_MERCENARY_PAY", 9, true)]
    public void A_day_hire_goes_home_for_gold_and_leaves_nothing(int tier, int gold, string answer, int left, bool isAttacked)
    {
        SerializedEnemy hire = Bring("ENEMY_MERCENARY_CORE");
        hire.Tier = tier;
        Game.Gold = gold;
        Table.Habits.Add(answer);
        Quest.PerformHeroAttack(0, hire);
        // Two ways out: either the attack has begun and waits for the players, or he was paid and
        // nothing is left to process. Table.Attack would fight on and hide the difference.
        Table.SettleUntil(() => Quest.CurrentHeroAttack != null || !PersistentGameObject.Instance.ProcessStack.IsProcessing);
        Assert.Equal((left, isAttacked, isAttacked), (Game.Gold, Quest.CurrentHeroAttack != null, Game.Enemies.Contains(hire)));
        // Holds for the paid hire too: he drops no materials, because he wasn't defeated.
        Assert.Empty(Game.CraftingMaterials);
        string goodbye = OrvikLocalization.Format("ENEMY_PAID_OFF", OrvikLocalization.Get("ENEMY_MERCENARY_PAID"), "Day-Hire").TrimEnd('.');
        // Who goes says goodbye last. Who stays although the party wanted to pay names the least
        // price, such as 10 gold at tier 2. Where the party chose to fight there is no text to
        // check.
        if (!isAttacked) Assert.Contains(goodbye, Table.Read[^1]);
        else if (answer == "ENEMY_MERCENARY_PAY")
            Assert.Contains(OrvikLocalization.Get("ENEMY_MERCENARY_TOO_DEAR").Replace("{0}", $"{5 * tier}"), Table.Read[^1]);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Only_one_day_hire_in_a_round_goes_home_for_gold()
    {
        Game.Gold = 300;
        Table.Habits.Add("ENEMY_MERCENARY_PAY");
        Table.Attack(0, [Bring("ENEMY_MERCENARY_CORE")]);
        SerializedEnemy other = Bring("ENEMY_MERCENARY_CORE");
        // Enough health to survive the first attack, so that his absence later can only mean that
        // he was paid.
        other.Health = 99;
        Table.Attack(0, [other]);
        Assert.Equal((270, true), (Game.Gold, Game.Enemies.Contains(other)));
        // The second hire refuses in the same round, so the gold stays at 270.
        Assert.Contains(OrvikLocalization.Get("ENEMY_MERCENARY_STAYS"), Table.Read);

        Table.EndRound();
        // A new round allows a new payment: a tenth of 270 is 27, which leaves 243.
        Table.Attack(0, [other]);
        Assert.Equal((243, false), (Game.Gold, Game.Enemies.Contains(other)));
    }

    [Fact]
    public void Day_hires_whom_somebody_else_has_paid_take_no_gold()
    {
        Game.Gold = 300;
        // A round far ahead of the current one. The hires then ask for nothing although the party
        // would pay, and the attack goes through.
        Quest.QuestBB!.SetValue("HirePaidInRound", 99);
        Table.Habits.Add("ENEMY_MERCENARY_PAY");
        SerializedEnemy hire = Bring("ENEMY_MERCENARY_CORE");
        hire.Health = 99;
        Table.Attack(0, [hire]);
        Assert.Equal((300, true), (Game.Gold, hire.Health < 99));
    }

    [Theory]
    [InlineData("ENEMY_VAMPIRE_CORE", "ACT_VAMPIRE_1")]
    [InlineData("ENEMY_VILLAIN_LISLE", "ACT_LISLE_1")]
    public void A_guest_gets_back_the_breath_that_he_took(string model, string card)
    {
        SerializedEnemy guest = Bring(model, card);
        guest.Health = 4;
        UIMessageViewer box = UIGame.Instance.MessageDialog;
        // Started without Table.EndRound, because the test has to enter the lost breath itself
        // before the table plays on.
        Quest.EndRound();
        Table.SettleUntil(() => box.ButtonIncrease.Object.IsActive);
        // Two presses report two breaths taken, and the guest goes from 4 to 6.
        for (int breath = 0; breath < 2; breath++) Table.Press(box.ButtonIncrease.Object);
        Table.Press(box.ButtonContinue.Object);
        Table.Settle();
        Assert.Equal(6, guest.Health);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_keeper_recites_for_her_weakest_friend()
    {
        // The keeper herself will have the lowest health, 1, and the third enemy 2. The defence
        // must go to the third: she counts herself out while she has friends, though alone she
        // takes it, as the first test's table shows.
        SerializedEnemy[] all =
            [Bring("ENEMY_ZEALOT_CORE", "ACT_ZEALOT_2"), Bring("ENEMY_FAE_CORE"), Bring("ENEMY_FAE_CORE"), Bring("ENEMY_FAE_CORE")];
        (all[0].Health, all[2].Health) = (1, 2);
        Table.EndRound();
        Assert.Equal([0, 0, 1, 0], all.Select(enemy => enemy.TemporaryRoundDefense));
    }

    [Fact]
    public void A_notice_server_gives_warning_and_turns_the_others_on_his_target()
    {
        SerializedEnemy server = Bring("ENEMY_HARBINGER_CORE", "ACT_HARBINGER_1"), hand = Bring(LateHand);
        // Selects tactics without playing a round, so the warning can be checked before anybody
        // acts.
        Play("<StartCurrentEncounterTacticsSelection/>");
        Assert.Equal((true, false), (server.HasTactic, hand.HasTactic));
        Assert.Contains("he acts first", Table.Read[^1]);
        (server.TargetPlayerIndex, hand.TargetPlayerIndex) = (1, 0);
        // The hand starts out aiming at hero 0. The server acts before him and has turned him to
        // hero 1 by the time his turn comes.
        PlayUntilTurnOf(hand);
        Assert.Equal(1, hand.TargetPlayerIndex);
    }

    [Fact]
    public void A_notice_server_gives_no_warning_where_everybody_goes_for_one_hero_anyway()
    {
        SerializedEnemy server = Bring("ENEMY_HARBINGER_CORE", "ACT_HARBINGER_1");
        Tactics.SetValue("IsTargetGiven", true);
        // Comparing the count of texts shows that no warning was read, whatever its words.
        int read = Table.Read.Count;
        Play("<StartCurrentEncounterTacticsSelection/>");
        Assert.Equal((false, read), (server.HasTactic, Table.Read.Count));
    }

    [Fact]
    public void Nobody_comes_with_a_card_that_the_quest_withholds()
    {
        Game.QuestId = "STORY_QUEST_8";
        // Four arrivals share the two cards that are left, so cards must repeat, and even then the
        // withheld ACT_HARBINGER_1 may not turn up.
        for (int i = 0; i < 4; i++) Spawn("ENEMY_HARBINGER_CORE");
        Assert.Equal(["ACT_HARBINGER_2", "ACT_HARBINGER_3"], Game.Enemies.Select(server => server.ActivationId).Distinct().Order());
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void The_man_with_the_receipt_goes_for_the_brooch(bool isWorn, int target)
    {
        SerializedEnemy man = Bring("ENEMY_MERCENARY_TARNISHED");
        // The second hero wears it while the man aims at the first, so a changed target can only
        // come from the trinket.
        if (isWorn) Game.ActivePlayers[1].EquippedTrinketId = "TRINKET22_ID";
        man.TargetPlayerIndex = 0;
        PlayUntilTurnOf(man);
        Assert.Equal(target, man.TargetPlayerIndex);
    }

    [Fact]
    public void Six_thieves_say_six_things_though_the_party_went_to_bed_in_between()
    {
        for (int thief = 0; thief < 6; thief++)
        {
            Strike(Bring("ENEMY_BANDIT_CORE"), damage: 9);
            // The save and reload come after the third thief, so the list of what was said must
            // survive them for the later three to avoid the same lines.
            if (thief != 2) continue;
            Play("<SaveGame/>");
            Shipped.Reload();
        }
        List<string> said = Tactics.GetValue<List<string>>("Said")!;
        Assert.Equal(6, said.Count);
        // Six entries could still hold repeats; that each was read exactly once rules them out.
        Assert.All(said, line => Assert.Equal(1, TimesRead(line)));
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Mother_Quickset_grows_one_wall_a_round()
    {
        SerializedEnemy mother = Bring("ENEMY_VILLAIN_QUICKSET");
        for (int round = 0; round < 2; round++)
        {
            // An attack without damage grows nothing, the first that hurts brings 2 defence, and
            // another in the same round adds none. Ending the round takes the wall away, so the
            // second pass starts from 0 again.
            Strike(mother, damage: 0);
            Assert.Equal(0, mother.TemporaryRoundDefense);
            Strike(mother, damage: 1);
            Strike(mother, damage: 1);
            Assert.Equal(2, mother.TemporaryRoundDefense);
            Table.EndRound();
        }
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Sergeant_Last_raises_one_fallen_hand_in_each_round_in_which_he_is_attacked()
    {
        // Only the GUID is kept, because the game is reloaded after each round below.
        string last = Bring("ENEMY_VILLAIN_LAST").GUID;
        for (int i = 0; i < 2; i++) Strike(Bring(LateHand), damage: 9);
        // Two hands have fallen. They rise one at a time in the rounds with an attack, giving 0,
        // 1, 1, 2; the last attack raises nobody, since none is left.
        foreach ((bool isAttacked, int raised) in ((bool, int)[])[(false, 0), (true, 1), (false, 1), (true, 2), (true, 2)])
        {
            SerializedEnemy sergeant = Game.Enemies.Find(enemy => enemy.GUID == last)!;
            // Sets the mark that an attack would leave, without risking that the sergeant is hurt
            // or falls.
            sergeant.WasAttackedThisRound = isAttacked;
            Quest.PerformEnemyActivation(sergeant);
            Table.Settle();
            // The one is the sergeant himself.
            Assert.Equal(1 + raised, Game.Enemies.Count);
            Play("<SaveGame/>");
            Shipped.Reload();
        }
        Assert.Empty(Complaints);
    }

    [Fact]
    public void The_sergeant_hurries_late_hands_for_one_round()
    {
        SerializedEnemy hand = Bring(LateHand);
        Bring("ENEMY_VILLAIN_LAST", "ACT_LAST_3");
        PlayUntilTurnOf(hand);
        // Two faster at the moment of his own turn, and back to the card's speed when the round
        // has settled.
        Assert.Equal(hand.Activation!.Speed + 2, hand.CalculateActivationSpeed());
        Table.Settle();
        Assert.Equal(hand.Activation!.Speed, hand.CalculateActivationSpeed());
        Assert.Empty(Complaints);
    }

    /// <summary>
    /// Orders are ACT_LAST_3. With nobody to receive them he plays ACT_LAST_2 although the other
    /// card was drawn.
    /// </summary>
    [Theory]
    [InlineData(false, "ACT_LAST_2")]
    [InlineData(true, "ACT_LAST_3")]
    public void The_sergeant_gives_orders_only_when_a_late_hand_is_there(bool hasHand, string played)
    {
        SerializedEnemy last = Bring("ENEMY_VILLAIN_LAST", "ACT_LAST_3");
        if (hasHand) Bring(LateHand);
        PlayUntilTurnOf(last);
        Assert.Equal(played, last.ActivationId);
        Table.Settle();
        Assert.Empty(Complaints);
    }

    [Fact]
    public void The_sergeant_gives_orders_every_other_round_when_the_last_late_hand_has_fallen()
    {
        SerializedEnemy last = Bring("ENEMY_VILLAIN_LAST", "ACT_LAST_3"), hand = Bring(LateHand);
        // In this round the hand is still there, so the sergeant gives his orders. The round after
        // the fall must therefore go without, and the next has them again.
        Table.EndRound();
        Strike(hand, damage: 9);
        foreach (string played in (string[])["ACT_LAST_2", "ACT_LAST_3"])
        {
            // Put back before each round, so the difference between the two rounds can't come from
            // the draw.
            last.ActivationId = "ACT_LAST_3";
            PlayUntilTurnOf(last);
            Assert.Equal(played, last.ActivationId);
            Table.Settle();
        }
    }

    [Fact]
    public void Whom_the_sergeant_has_raised_leaves_nothing_when_he_falls_again()
    {
        SerializedEnemy last = Bring("ENEMY_VILLAIN_LAST");
        Strike(Bring(LateHand), damage: 9);
        int found = CountMaterials();
        // Without a find the first time, finding nothing the second time would prove nothing.
        Assert.NotEqual(0, found);

        last.WasAttackedThisRound = true;
        Quest.PerformEnemyActivation(last);
        Table.Settle();
        // The raised hand is the newest enemy and so the last in the list.
        Strike(Game.Enemies[^1], damage: 9);
        Assert.Equal((found, 1), (CountMaterials(), Game.Enemies.Count));
        Assert.Contains(Table.Read, text => text.Contains("His pockets are empty"));
        Assert.Empty(Complaints);

        static int CountMaterials() => Game.CraftingMaterials.Sum(material => material.Qty);
    }

    /// <summary>
    /// Five names are read in the first round. Of the three attacks 3 and 1 hurt and 0 doesn't,
    /// which leaves 3 names, and the next reading makes 8; without losses it would be 10.
    /// </summary>
    [Fact]
    public void Sallow_reads_names_and_loses_one_to_each_attack_that_hurts()
    {
        SerializedEnemy sallow = Bring("ENEMY_VILLAIN_SALLOW", "ACT_SALLOW_1");
        Table.EndRound();
        Assert.Equal(5, Tactics.GetValue<int>("NamesRead"));
        // Gives him the reading card again, as a drawn card might be another.
        sallow.ActivationId = "ACT_SALLOW_1";
        foreach (int damage in (int[])[3, 0, 1]) Strike(sallow, damage);
        Table.EndRound();
        Assert.Equal(8, Tactics.GetValue<int>("NamesRead"));
    }

    [Fact]
    public void Lisle_can_be_attacked_only_when_no_place_is_laid()
    {
        SerializedEnemy lisle = Bring("ENEMY_VILLAIN_LISLE");
        Tactics.SetValue("PlacesLaid", 1);
        Quest.PerformHeroAttack(0, lisle);
        // Instead of the choice of weapons a message must appear. It is caught before the table
        // settles, because settling would close it.
        Shipped.Engine.StepUntil(() => PersistentGameObject.Instance.Messages.IsShowingMessage);
        Assert.False(UIGame.Instance.HeroWeaponSelectDialog.IsVisible);
        Table.Settle();
        // The refused attack leaves him at 36 and doesn't count as an attack in this round either.
        Assert.Equal((36, false), (lisle.Health, lisle.WasAttackedThisRound));
        Tactics.SetValue("PlacesLaid", 0);
        Strike(lisle, damage: 6);
        Assert.Equal(30, lisle.Health);
    }

    /// <summary>Also after Back into a card, a save, and the end of whoever played it.</summary>
    [Fact]
    public void What_a_card_leaves_for_the_heroes_turn_stands_above_them_until_they_end_it()
    {
        const string Ward = "ENEMY_THORNMAIDEN_CORE";
        SerializedEnemy[] wards = [Bring(Ward, "ACT_THORNMAIDEN_2"), Bring(Ward, "ACT_THORNMAIDEN_2"), Bring(Ward, "ACT_THORNMAIDEN_1")];
        // Only the first two wards hold the card that lasts, so the reminder names their chips and
        // not the third one's.
        string chips = string.Concat(wards[..2].Select(ward => ward.ColorChip));
        string reminder = OrvikLocalization.Format("ACT_THORNMAIDEN_2_DESC_AFTER", chips);
        Quest.EndRound();
        // Stops when one card has been noted and a card with a working Back button is open, which
        // is the point where going back has something to undo.
        Table.SettleUntil(() => Game.LastingCards.Count == 1 && WaitForCard() != null && TablePlayer.TakesClicks(CardBack));
        Table.Press(CardBack);
        // Back must take the note away again. When the card is then played a second time, the
        // reminder has to name each chip once.
        Shipped.Engine.StepUntil(() => Game.LastingCards.Count == 0);
        Table.Settle();
        Assert.Equal(reminder, FindReminder());

        // Felling a ward after her card was played must not shorten the reminder, which still
        // names both.
        Strike(Game.Enemies.Find(ward => ward.GUID == wards[0].GUID)!, damage: 9);
        // An older version reminded of this card, too.
        Game.LastingCards.Add(new SerializedLastingCard("ACT_SPECTER_1_DESC", PlasticIds.Green));
        Play("<SaveGame/>");
        Shipped.Reload();
        Assert.Equal(reminder, FindReminder());

        // None of the wards left plays the lasting card in this round, so its end clears the
        // reminder and nothing replaces it.
        foreach (SerializedEnemy ward in Game.Enemies) ward.ActivationId = "ACT_THORNMAIDEN_1";
        Table.EndRound();
        Assert.Null(FindReminder());
        Assert.Empty(Complaints);
    }

    private static SceneObject CardBack => UIGame.Instance.EnemyActivationDialog.ButtonBack.Object;

    private string? FindReminder()
    {
        // One frame lets the menu catch up with the game before it is read.
        Shipped.Engine.Step();
        UIHeroReminder shown = UIGame.Instance.HeroMenu.Object.FindBelow<UIHeroReminder>()!;
        // The label can keep an old text while its note is hidden, so a hidden note counts as no
        // reminder.
        return shown.Note.IsActive ? shown.TextNote.Text : null;
    }

    /// <summary>
    /// Settles first, so that the arrival doesn't mix with something still being played. Without a
    /// card the enemy keeps the one that it came with.
    /// </summary>
    private SerializedEnemy Bring(string model, string? card = null)
    {
        Table.Settle();
        SerializedEnemy enemy = Spawn(model);
        enemy.ActivationId = card ?? enemy.ActivationId;
        return enemy;
    }

    /// <summary>
    /// Ends the heroes' turn and lets the table play until this enemy's activation is the current
    /// one; what it does on its turn is then still to come. Enemies are compared as objects, so the
    /// one passed in must be from the running game, not from before a reload.
    /// </summary>
    private void PlayUntilTurnOf(SerializedEnemy enemy)
    {
        Quest.EndRound();
        Table.SettleUntil(() => Quest.GetCurrentEnemyActivation()?.Enemy == enemy);
    }

    /// <summary>
    /// Counts texts that contain the term, so a text with the term twice counts once.
    /// </summary>
    private int TimesRead(string term) => Table.Read.Count(text => text.Contains(OrvikLocalization.Get(term)));
}
