/*
 * Checks how logic that belongs to a model is found and run: which object serves an enemy, what
 * happens when several rules answer one timing window, and how an override on a single enemy takes
 * precedence. AddLogic registers trees for a list of models, and QuestStage.ReadTree builds the
 * steps that set them off. Results are read from the story, the complaints and the counter Runs,
 * which each quick tree raises by one.
 */
namespace Rendmark.Game.Tests.Quests;

/// <summary>The rules that enemies and weapons bring along as trees.</summary>
public sealed class EnemyLogicTests : IDisposable
{
    private readonly QuestStage _stage = new();
    private readonly SerializedEnemy _hand;

    public EnemyLogicTests()
    {
        _stage.AddEncounter();
        _stage.Quest.BeginEncounter(isResuming: false, 0);
        _hand = _stage.AddHand();
    }

    public void Dispose() => _stage.Dispose();

    private int Runs => _stage.Quest.QuestBB!.GetValue<int>("Runs");

    /// <summary>
    /// The models are set before the component is added to its object, so that it joins the quest
    /// with its list complete.
    /// </summary>
    private static ModelsGameLogic AddLogic(ModelsGameLogic logic, params ModelBase?[] models)
    {
        logic.Models = models;
        return Stage.Create("logic").Add(logic);
    }

    /// <summary>A tree that never waits.</summary>
    private DialogueTreeController AddQuickTree(bool succeeds = true) => _stage.AddTree("quick",
        new ActionNode(new SetVariable("Quest_BB/Runs", ArithmeticOperation.Add, 1)), new EndNode(succeeds));

    [Theory]
    [InlineData("PerformHeroWeaponSelection")]
    [InlineData("PerformHeroAttack")]
    public void An_attack_without_a_hero_is_cancelled(string step)
    {
        // An index of -1 stands for no hero, and the step then takes its second branch.
        QuestStage.ReadTree($"<{step} playerIndex='-1'><Branch/><Branch><MessageNode key='Nobody.'/></Branch></{step}>", _hand).Run();
        Assert.Equal("Nobody.", new QuestPlayer(_stage).Question);
    }

    [Fact]
    public void An_enemy_is_removed_also_after_Back_into_its_last_words()
    {
        AddLogic(new ModelsGameLogic { DTDefeated = QuestStage.ReadTree("<MessageNode key='Oh.'/><MessageNode key='Well.'/>") },
            _hand.Model);
        QuestStage.ReadTree("<PerformEnemyDefeatLogic removeOnFinish='true'/>", _hand).Run();
        var players = new QuestPlayer(_stage);
        // Answering the first message leads to the second, and Back returns into the middle of the
        // defeat tree. The removal must still follow when that tree reaches its end again.
        players.Answer();
        players.Back();
        players.AnswerAll();
        Assert.Empty(_stage.Game.Enemies);
    }

    [Fact]
    public void Whoever_serves_a_model_first_stays_and_a_missing_model_ends_the_list()
    {
        DialogueTreeController first = _stage.AddTree("first"), second = _stage.AddTree("second");
        EnemyModel wolf = UserCollectionManager.GetEnemy("WOLF", true)!;
        // The null cuts the list short: the hand before it is served, the wolf behind it is not.
        ModelsGameLogic served = AddLogic(new ModelsGameLogic { DTDefeated = first }, _hand.Model, null, wolf);
        AddLogic(new ModelsGameLogic { DTDefeated = second }, _hand.Model);
        Assert.Same(first, _stage.Quest.Logic.GetEnemyDefeatedDT(_hand));
        Assert.False(_stage.Quest.Logic.IsLogicLoaded(wolf));

        // With the first logic gone the second does not move up: the hand has no tree, though its
        // model still counts as loaded.
        served.Object.DestroyNow();
        Assert.Equal((null, true), (_stage.Quest.Logic.GetEnemyDefeatedDT(_hand), _stage.Quest.Logic.IsLogicLoaded(_hand.Model)));
    }

    [Fact]
    public void Each_of_several_rules_runs_once_and_the_last_one_decides()
    {
        SerializedWeapon hammer = _stage.Game.ActivePlayers[0].EquippedWeapons[0];
        // The three trees end with failure, success and failure. Runs must reach 3, so no result
        // stops the others, and the failure branch shows that the success in between does not
        // decide.
        AddLogic(new ModelsGameLogic { DTPostAttackWeaponTrigger = AddQuickTree(succeeds: false) }, _hand.Model);
        AddLogic(new ModelsGameLogic { DTPostAttackWeaponTrigger = AddQuickTree() }, hammer.PartB);
        AddLogic(new ModelsGameLogic { DTPostAttackWeaponTrigger = AddQuickTree(succeeds: false) }, hammer.PartC);
        DialogueTreeController tree = QuestStage.ReadTree("""
            <StartLogicTimingWindow timingWindow="DTPostAttackWeaponTrigger" enemyGUID="{EnemyGUID}" playerIndex="0"
                                    selectedWeaponId="HAMMER" failure="{Failed}">
              <Branch><MessageNode key="It works."/></Branch>
              <Branch><MessageNode key="It fails."/></Branch>
            </StartLogicTimingWindow>
            """, _hand);
        tree.Run();
        _stage.Campaign.Engine.Step(10);
        Assert.Equal((3, "It fails.", true), (Runs, _stage.Campaign.Story.Viewer.Text, tree.Blackboard!.Source.GetValue<bool>("Failed")));
    }

    [Fact]
    public void A_quest_can_give_one_enemy_rules_of_its_own()
    {
        AddLogic(new ModelsGameLogic { DTDefeated = AddQuickTree() }, _hand.Model);
        _hand.DefeatLogicOverrideGUID = "OWN";
        // ReadTree comes first among the arguments, so the tree with this GUID exists by the time
        // the lookup asks for it.
        Assert.Same(QuestStage.ReadTree("", guid: "OWN"), _stage.Quest.Logic.GetEnemyDefeatedDT(_hand));

        // No entity has this GUID, so the lookup falls back to the tree of the model and
        // complains.
        _hand.DefeatLogicOverrideGUID = "GONE";
        Assert.NotNull(_stage.Quest.Logic.GetEnemyDefeatedDT(_hand));
        Assert.Contains(_stage.Campaign.Complaints, text => text.EndsWith("custom defeat logic with entity GONE. Default will be used."));
    }
}
