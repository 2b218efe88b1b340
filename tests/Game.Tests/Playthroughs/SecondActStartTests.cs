/*
 * Starts a campaign directly in the second act, answers the form about the first act, and follows
 * the consequences through the first quest and the events of the Citadel. Each row of the theory
 * gives one whole past; its yes or no also decides whether the rules are explained, whether the
 * quest is won and which choice each event gets. The steps build on one another in a single
 * campaign, with reloads between them, so that most checks read what a save has kept.
 */
using Orvik.Qelm.WorldMap.Elbrath;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>A campaign that begins with the second act: its preset, its past, and the Citadel that it comes to.</summary>
[Trait("Category", "Slow")]
public sealed class SecondActStartTests : IDisposable
{
    /// <summary>
    /// Each event with the mark that its choice sets and the numbers of the quests completed before
    /// it is visited; "2" stands for ACT2_QUEST_2.
    /// </summary>
    private static readonly (string Event, string Sets, string[] After)[] CitadelEvents =
    [
        ("A2_S02_ELDER_BRIDGE", "A2S2_Told", ["2", "3"]), ("A2_S03_LORDS_LOYALISTS", "A2S3_Spoke", ["4"]),
        ("A2_S04_DRAGON_QUEEN", "A2S4_Stayed", ["5"]), ("A2_S05_DRAGONSBANE", "A2S5_Drank", ["6", "7"]),
        ("A2_S06_MONSTERS_BALL", "A2S6_Masked", ["8", "9"]),
    ];

    private readonly ShippedMap _game = new(ShippedQuest.FromTitle(Act.ActII));

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("VILLAGE WHOLE BARGE CASK GOLEMS MEND CAME ALCHEMISTS", true, "Rebel Faction Reputation=1, Q7_DragonSkull=KEPT, "
        + "Tessaly Princess=True, Ilvaine's Spirit=True, Quillon Word=MEND, Q14_Sallow=CAME, E2A_GuildAppealed=ALCHEMISTS")]
    [InlineData("BARLEY BROKEN MULES KNIFE STONES SHAPE STAYED SMITHS", false, "Loyalist Faction Reputation=1, Q7_TarvoFavor?=True, "
        + "Q7_DragonSkull=DESTROYED, Q12_SentToEyrie=RUNESTONES, Quillon Word=SHAPE, Q14_Sallow=STAYED, E2A_GuildAppealed=SMITHS")]
    public void The_form_settles_the_past_and_the_Citadel_asks_the_rest(string answers, bool saysYes, string leaves)
    {
        _game.Table.Answers.AddRange(answers.Split(' ').Select(answer => $"A2Q01_FORM_{answer}"));
        _game.Table.Answers.Add(saysYes ? "Q01_RULES_NEW" : "Q01_RULES_KNOWN");
        _game.Table.Settle();
        foreach (string lesson in (string[])["Q01_RULE_ACTIONS", "Q01_RULE_CARDS"])
            Assert.Equal(saysYes, _game.Table.Read.Any(text => text.Contains(OrvikLocalization.Get(lesson))));
        _game.Reload();
        _game.Table.Settle();
        Assert.Equal((120, 4, 4), (Campaign.Gold, Campaign.PartyXP, Campaign.ActivePlayerCount));
        // No owned part for slot B may have a higher ability chance than the one fitted to an
        // equipped weapon of its class; a part without an ability counts as 0.
        Assert.All(Campaign.AllPlayers.SelectMany(player => player.EquippedWeapons), weapon => Assert.All(
            Campaign.GetOwnedPartsOfWeaponClass(weapon.Model!.Class, WeaponPartSlots.B),
            owned => Assert.True((owned.Ability?.Chance ?? 0) <= (weapon.PartB!.Ability?.Chance ?? 0), owned.Id)));
        Assert.Equal(answers.Contains("KNIFE"), Campaign.ItemInventory.Exists(item => item.Id == "TRINKET21_ID"));
        // Values are compared as text, since the row spells them so, and the name is in both
        // tuples so that a failure tells which mark is wrong.
        foreach ((string name, string value) in ShippedQuest.ReadMarks(leaves))
            Assert.Equal((name, value), (name, $"{ShippedQuest.Mark(name).Value}"));

        _game.EndQuest(isWon: saysYes);
        _game.GoHome();
        _game.Reload();
        _game.GoHome();
        Assert.Equal(saysYes ? 0 : 0.1f, ((ElbrathMap)Map.MapVisual!).MistlandsFog.FogAdvance, 0.001f);
        _game.Press("To the Map");
        _game.Rest();
        // A road that is missing counts as clear, just like an inactive one; only the past with
        // GOLEMS expects that.
        Assert.Equal(answers.Contains("GOLEMS"), Stage.FindObject("Fogged road") is not { IsActive: true });
        _game.Reload();
        _game.GoHome();

        foreach ((string id, string sets, string[] after) in CitadelEvents)
        {
            // The completed quests add up from one pass to the next. The map is then started anew,
            // so that it takes them into account before the event is pressed.
            Campaign.CompletedDestinationIds.AddRange(after.Select(number => $"ACT2_QUEST_{number}"));
            Map.DelayStartWorldMapDT(saveGame: true);
            _game.Engine.Step(5);
            _game.GoHome();
            _game.Table.Answers.Add($"{id}_CHOICE_{(saysYes ? 1 : 2)}");
            _game.Press(OrvikLocalization.Get(id));
            _game.GoHome();
            Assert.Equal(saysYes, ShippedQuest.Mark(sets).Value);
            Assert.Contains(id, Campaign.CompletedCityEventIds);
        }
        // An answer left in the queue would mean that its question was never asked.
        Assert.Empty(_game.Table.Answers);
        Assert.Empty(_game.Complaints);
    }
}
