/*
 * Lets one Campaigner win both acts in a single campaign and then checks that no quest or event
 * was left out. PlayAct starts in a quest that is already open and ends with the credits, and
 * ComeBack loads the campaign into its city. Between the acts, the test itself answers the event
 * that leads to the second.
 */
using Xunit.Abstractions;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>One campaign by pointer through both acts, from an empty data folder to the last credits.</summary>
[Trait("Category", "Slow")]
public sealed class BothActsTests(ITestOutputHelper output)
{
    /// <summary>
    /// Replaces the table's first way for the very last quest; the other quests keep theirs.
    /// </summary>
    private static readonly Way WithFriends = new(
        "A2Q11_WOODMAN*? A2Q11_DITTO? A2Q11_NINTH A2Q11_FORGER? A2Q11_HATCH & A2Q11_DRAVMIR? A2Q11_MAUDRY? A2Q11_ORDE? A2Q11_YOURS*? "
            + "A2Q11_CLOTH A2Q11_LAMPEAST A2Q11_LAMPWEST !! !! A2Q11_LAMPDOOR*?",
        "A2Q11_LAMP_OUT",
        Always: "A2Q11_POUR A2Q11_DITTO_TOGETHER A2Q11_HELP_NO A2Q11_SOUP_NO A2Q11_PEACE_NO A2Q11_DOOR_SHUT "
            + "A2Q11_LISLE_NIGHT");

    [Fact]
    public void A_party_plays_both_acts_and_leaves_nothing_unopened()
    {
        using var game = new ShippedMap(ShippedQuest.FromTitle());
        ShippedQuest.OwnEverything();
        var party = new Campaigner(game, wins: true, WithFriends);
        party.PlayAct();
        party.ComeBack();
        Tell(game);

        // Queued before the event opens. This answer is what leaves E8_Gate at LOCKED for the
        // check of the marks.
        game.Table.Answers.Add("CITY_EVENT_8_CHOICE_1");
        game.Press(OrvikLocalization.Get("CITY_EVENT_8"));
        game.EnterQuest();
        party.PlayAct();
        party.ComeBack();
        Tell(game);
        Campaigner.CheckNothingIsLeft(Act.ActI, Act.ActII);
        Campaigner.CheckMarks("Q1_Odo=RELIEVED, Q4_Word=GIVEN, Q7_DragonSkull=KEPT, Quillon Word=MEND, N1_Beam=COUNCIL, E5_Warned=NOW, "
            + "E8_Gate=LOCKED, A2N_SentAhead=HERO_DORRIN, Quest_11=WIN");
        Assert.InRange(party.Shopper.Bought, 24, 30);
        Assert.InRange(party.Shopper.Made, 16, 30);
        Assert.Empty(Campaign.UnavailableHeroes);
        Assert.All(game.Complaints, complaint => Assert.Matches("via (TransferToNextAct|SetCurrentAct)", complaint));
    }

    private void Tell(ShippedMap game) => output.WriteLine(string.Join('\n', game.ReadCampaignLog()));
}
