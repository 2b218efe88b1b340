/*
 * Runs actions and conditions that concern the campaign, its heroes and its items, and checks the
 * game state or the answer. Do returns the variable "Result" after an action node, and Ask tells
 * whether the branch behind a condition was taken. Both read a new tree for each call, so
 * variables do not carry over between calls, while changes to _stage.Game do. Unless a test passes
 * another context, the tree runs for the enemy of the stage.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Tasks;

/// <summary>What content can change of the campaign and its heroes, and what it can ask.</summary>
public sealed class GameTaskTests : IDisposable
{
    private readonly TaskStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData("""field="Gold" operation="Add" value="5" """, SerializedGame.IntFields.Gold, 5)]
    [InlineData("""field="ExcludedEnemyThemeTraits" operation="Multiply" value="4" """,
        SerializedGame.IntFields.ExcludedEnemyThemeTraits, 5)]
    [InlineData("""field="ExcludedEnemyThemeTraits" binaryOperation="AndNot" value="1" """,
        SerializedGame.IntFields.ExcludedEnemyThemeTraits, 0)]
    [InlineData("""field="EnemyCount" value="7" """, SerializedGame.IntFields.EnemyCount, 1)]
    public void Numbers_of_the_campaign_change(string change, SerializedGame.IntFields field, int expected)
    {
        // Starting from bit 1, the row with Multiply and 4 must give 1 | 4 = 5, since sets of
        // traits are joined bit by bit and not multiplied. The row for EnemyCount stays at 1, the
        // one enemy on the stage, although 7 is written to it.
        _stage.Game.DynamicExcludedEnemyThemeTraits = 1;
        _stage.Do($"<SetGameIntField {change}/>");
        Assert.Equal(expected, SerializedGame.GetIntField(_stage.Game, field));
    }

    /// <summary>
    /// Result is filled with 7 first, so that a search without success can be told from one that
    /// writes an index. Comparing as text makes it irrelevant whether the variable holds a number
    /// or a string.
    /// </summary>
    [Theory]
    [InlineData("Pellam", "1")]
    [InlineData("Tessaly", "7")]      // not in the party: the variable stays
    public void A_hero_is_found_in_the_party(string hero, string expected) =>
        Assert.Equal(expected, _stage.Do(
            $$"""<SetVariable variable="{Result}" value="7"/><GetPlayerIndex heroEnum="{{hero}}" playerIndex="{Result}"/>""")?.ToString());

    [Theory]
    [InlineData("a, b, c", 3, "c")]
    [InlineData("a, b, c", 5, "b")]
    [InlineData("a", 2, "a")]
    public void Lines_take_turns_though_another_list_shares_what_was_said(string keys, int times, string expected)
    {
        // This list keeps its record in the same variable, Said, and takes a turn before each turn
        // of the tested list. Its x and y must not upset the other order: five turns through a, b,
        // c give a, b, c, a, b.
        const string other = """<TakeNextKey keys="x, y" taken="{Said}" result="{Other}"/>""";
        string own = $$"""<TakeNextKey keys="{{keys}}" taken="{Said}" result="{Result}"/>""";
        Assert.Equal(expected, _stage.Do(string.Concat(Enumerable.Repeat(other + own, times))));
    }

    /// <summary>
    /// The variable holds the earlier choice. The socks are kept although the plum comes first in
    /// the inventory; once the socks are spent the choice moves to the plum, and when both are
    /// spent the text given as "none" is stored.
    /// </summary>
    [Theory]
    [InlineData("CSM_PLUM", "", "CSM_PLUM")]
    [InlineData("CSM_DRY_SOCKS", "", "CSM_DRY_SOCKS")]
    [InlineData("CSM_DRY_SOCKS", "CSM_DRY_SOCKS", "CSM_PLUM")]
    [InlineData("CSM_DRY_SOCKS", "CSM_DRY_SOCKS CSM_PLUM", "NOTHING")]
    public void A_story_keeps_asking_for_the_same_consumable_until_that_is_used_up(string before, string usedUp, string expected)
    {
        foreach (string id in (string[])["CSM_PLUM", "CSM_DRY_SOCKS"])
            _stage.Game.ItemInventory.Add(new(TestContent.Read<ConsumableModel>($"<ConsumableModel id='{id}' keyName='{id}'/>")));
        _stage.Game.SpentConsumableIds.AddRange(usedUp.Split(' '));
        Assert.Equal(expected, _stage.Do(
            $$"""<SetVariable variable="{Result}" value="{{before}}"/><PickConsumable storeName="{Result}" none="NOTHING"/>"""));
    }

    [Fact]
    public void A_tree_for_an_enemy_has_no_hero()
    {
        SerializedPlayer ostra = _stage.Game.ActivePlayers[0];
        const string wound =
            """<SetPlayerIntField field="HealthState" operation="Add" value="1"/><SetVariable variable="{Result}" value="wounded"/>""";
        // Without a context Do runs the tree for the enemy, but this action needs a player. It
        // complains and the rest of the node does not run, so Result stays unset. With a hero as
        // context the same text raises HealthState by one step to MinorInjury and goes on.
        Assert.Null(_stage.Do(wound));
        Assert.Equal(["Context is either null or not Orvik.Qelm.SerializedPlayer"], _stage.Complaints);
        Assert.Equal("wounded", _stage.Do(wound, ostra));
        Assert.Equal(HeroHealth.MinorInjury, ostra.HealthState);
    }

    /// <summary>
    /// Conditions differ in what they do without an enemyGUID: the check of Health falls back on
    /// the enemy the tree runs for, while CheckEnemyIsInPlay answers false. With no mechanical
    /// trait named, HasAny fails because nothing can match, and HasAll holds because nothing is
    /// missing.
    /// </summary>
    [Theory]
    [InlineData("""<CheckGameIntField field="EnemyCount" value="1"/>""", true)]
    [InlineData("""<CheckGameIntField field="EnemyCount" value="1" checkType="Greater"/>""", false)]
    [InlineData("""<CheckEnemyIntField field="Health" value="6"/>""", true)]        // whom the tree runs for
    [InlineData("""<CheckEnemyBoolField enemyGUID="{EnemyGUID}" field="IsDazed" value="false"/>""", true)]
    [InlineData("<CheckEnemyIsInPlay/>", false)]
    [InlineData("""<CheckEnemyIsInPlay enemyGUID="{EnemyGUID}"/>""", true)]
    [InlineData("<CheckEnemyHasTrait/>", true)]
    [InlineData("""<CheckEnemyHasTrait checkMechanical="true" mechanicalCompare="HasAny"/>""", false)]
    [InlineData("""<CheckEnemyHasTrait checkMechanical="true" mechanicalCompare="HasAll"/>""", true)]
    [InlineData("""<CheckHeroIsInPlay modelId="HERO_PELLAM"/>""", true)]
    [InlineData("""<CheckHeroIsInPlay modelId="HERO_QUILLON"/>""", false)]
    [InlineData("""<CheckPlayerBoolField useContext="false" playerIndex="1" value="false"/>""", true)]
    [InlineData("""<CheckWeaknessOrResistance enemyGUID="nobody"/>""", false)]
    [InlineData("""<CheckProductOwned productId="FOES"/>""", true)]
    [InlineData("""<CheckProductOwned/>""", false)]
    [InlineData("""<CheckCurrentAct act="ActI"/>""", true)]
    [InlineData("<IsEnemyActivationRunning/>", false)]
    public void Questions_have_the_right_answer(string condition, bool expected) => Assert.Equal(expected, _stage.Ask(condition));

    /// <summary>
    /// In the first row the search stops at the first hero, whose plain ROOT is not upgraded, so
    /// the ROOT_PLUS of the second does not help. In the last row the first hero does not wear the
    /// trinket and the second one is looked at.
    /// </summary>
    [Theory]
    [InlineData("ROOT", "ROOT_PLUS", true, false)]      // only the first wearer counts
    [InlineData("ROOT_PLUS", "ROOT", true, true)]
    [InlineData("", "ROOT", false, true)]
    public void Somebody_wears_a_trinket(string first, string second, bool upgraded, bool expected)
    {
        (_stage.Game.ActivePlayers[0].EquippedTrinketId, _stage.Game.ActivePlayers[1].EquippedTrinketId) = (first, second);
        Assert.Equal(expected,
            _stage.Ask($"<CheckPlayerTrinket checkAllPlayers='true' abilityToCheck='HeartThornRoot' requireUpgrade='{upgraded}'/>"));
    }
}
