/*
 * Plays a whole first act with a party that wins no quest, then checks what the campaign holds:
 * one active city event, the marks, and counts of things bought and made.
 */
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>A first act in which everything goes wrong that may. <see cref="BothActsTests"/> has the one that goes well.</summary>
[Trait("Category", "Slow")]
public sealed class FirstActTests
{
    [Fact]
    public void A_party_that_loses_every_quest_still_comes_to_the_credits()
    {
        using var game = new ShippedMap(ShippedQuest.FromTitle());
        var party = new Campaigner(game, wins: false);
        party.PlayAct();
        party.ComeBack();

        Assert.Equal("CITY_EVENT_8", Assert.Single(Campaign.ActiveCityEvents).ModelId);
        // Nothing here plays the event, so its id is entered by hand before the check that nothing
        // is left.
        Campaign.CompletedCityEventIds.Add("CITY_EVENT_8");
        Campaigner.CheckNothingIsLeft(Act.ActI);
        Campaigner.CheckMarks("Quest_14=WIN, Q2_Golem=ROBBED, Q7_DragonSkull=KEEPERS, Quillon Word=SHATTER, N1_Beam=BURIED, E5_Warned=NIGHT");
        Assert.InRange(party.Shopper.Bought, 8, 16);
        Assert.InRange(party.Shopper.Made, 2, 16);
        // Distinct keeps a complaint that recurs from flooding the failure message.
        Assert.True(!game.Complaints.Any(), string.Join('\n', game.Complaints.Distinct()));
    }
}
