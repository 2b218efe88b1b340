/*
 * Plays the whole second act with a party told not to win, starting from the form's second past,
 * and checks that the campaign still reaches its end. Campaigner does the playing and the checks;
 * the test supplies the past, the losing and the route EmptyHanded.
 */
using Xunit.Abstractions;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>A campaign that begins with the second act and loses whatever may be lost.</summary>
[Trait("Category", "Slow")]
public sealed class SecondActTests(ITestOutputHelper output)
{
    /// <summary>There is no last glass, and nobody at table who owes the party anything.</summary>
    private static readonly Way EmptyHanded = new(
        "A2Q11_WOODMAN* A2Q11_DITTO A2Q11_NINTH A2Q11_FORGER A2Q11_HATCH A2Q11_DRAVMIR | | & A2Q11_ORDE A2Q11_MAUDRY A2Q11_YOURS? "
            + "A2Q11_CLOTH A2Q11_LAMPEAST A2Q11_LAMPWEST !! !! A2Q11_LAMPDOOR*?",
        "A2Q11_DOOR_SHUT A2Q11_PEACE_YES A2Q11_LAMP_ON",
        Always: "A2Q11_DITTO_TOGETHER A2Q11_HELP_NO A2Q11_SOUP_NO A2Q11_PEACE_NO A2Q11_ORDER_PUDDING A2Q11_LISLE_NIGHT");

    [Fact]
    public void A_party_that_loses_every_quest_still_comes_to_the_last_credits()
    {
        using var game = new ShippedMap(ShippedQuest.FromTitle(Act.ActII));
        const string past = "BARLEY BROKEN MULES KNIFE STONES SHAPE STAYED SMITHS";
        game.Table.Answers.AddRange(past.Split(' ').Select(answer => $"A2Q01_FORM_{answer}"));
        var party = new Campaigner(game, wins: false, EmptyHanded);
        party.PlayAct();
        party.ComeBack();
        // The log is written before the checks, so that it is there to read when one of them
        // fails.
        output.WriteLine(string.Join('\n', game.ReadCampaignLog()));
        Campaigner.CheckNothingIsLeft(Act.ActII);
        // The last quest is won even here, while Quest_1 and Quest_10 are lost.
        Campaigner.CheckMarks("Quest_1=LOSE, Quest_10=LOSE, Quest_11=WIN, A2N_SentAhead=HERO_TESSALY, Quillon Word=SHAPE");
        Assert.True(!game.Complaints.Any(), string.Join('\n', game.Complaints.Distinct()));
    }
}
