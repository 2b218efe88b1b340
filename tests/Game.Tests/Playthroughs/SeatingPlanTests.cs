/*
 * Plays the supper invitation on the campaign map and checks which hero is missing afterwards, for
 * how long, and whether the choice can be taken back. The constructor brings a new game to the
 * second act for each test, with nobody away and both the supper and a quest to travel to. Answers
 * are queued before the scene asks for them, and GoHome plays it out. The outcome is read from the
 * mark A2N_SentAhead, from Campaign.UnavailableHeroes or from the heroes offered for a party.
 */
using Orvik.Qelm.UI;
using static Rendmark.Game.Tests.Playthroughs.ShippedMap;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The invitation before the last quest, and whom the party can do without.</summary>
public sealed class SeatingPlanTests : IDisposable
{
    private const string Event = "SS07_DEATH_AND_BETRAYAL", AnyQuest = "ACT2_QUEST_9";

    private readonly ShippedMap _game = new(isWon: true);

    public SeatingPlanTests()
    {
        _game.MoveToSecondAct();
        _game.GoHome();
        Campaign.UnavailableHeroes.Clear();
        Campaign.ActiveDestinationIds.AddRange([Event, AnyQuest]);
        Campaign.AvailableTravelEvents.ForEach(met => met.IsCompleted = true);
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("CHOICE_1 TESSALY", "HERO_TESSALY", "a mitten")]
    [InlineData("CHOICE_1 SOMEBODY_ELSE QUILLON", "HERO_QUILLON", "the clapper")]
    [InlineData("CHOICE_2", "", "Nobody was spared")]
    public void Whoever_goes_ahead_misses_quests_until_the_last_one_is_won(string answers, string sent, string logged)
    {
        GoToSupper(answers);
        Assert.Equal(sent, $"{ShippedQuest.Mark("A2N_SentAhead").Value}");
        Assert.Contains(_game.ReadCampaignLog(), line => line.Contains(logged));
        // Counting after a reload shows that the absence is kept in the save: five of six heroes
        // are offered when one was sent, six after CHOICE_2.
        _game.Reload();
        _game.GoHome();
        Assert.Equal(sent == "" ? 6 : 5, CountHeroesOffered());

        _game.Reload();
        _game.GoHome();
        // The hero is expected back once a campaign with this mark is loaded, so it has to be
        // saved before the reload.
        ShippedQuest.Mark("Quest_11").Value = "WIN";
        _game.Save();
        _game.Reload();
        _game.GoHome();
        Assert.Equal(6, CountHeroesOffered());
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void A_hasty_press_sends_nobody_away_for_good()
    {
        UIStoryMessageDialog story = UIGame.Instance.StoryMessageDialog;
        _game.Table.Answers.AddRange([$"{Event}_CHOICE_1", $"{Event}_TESSALY"]);
        _game.Press("To the Map", "The Seating Plan", "Travel");
        // Waits until the farewell is shown and its arrow takes clicks, so that Back comes after
        // Tessaly was chosen but before the scene goes on.
        _game.Table.SettleUntil(() => story.TextMessage.Text == OrvikLocalization.Get($"{Event}_TESSALY_GOES")
            && TablePlayer.TakesClicks(story.ParentArrow.Object));
        _game.Table.Press(story.ButtonBack.Object);
        _game.Table.Answers.AddRange([$"{Event}_SOMEBODY_ELSE", $"{Event}_QUILLON"]);
        _game.GoHome();
        Assert.Equal(["HERO_QUILLON"], Campaign.UnavailableHeroes);
        Assert.Empty(_game.Complaints);
    }

    [Fact]
    public void Two_heroes_stay_together()
    {
        // Four of six heroes are away already, so CHOICE_1 must send nobody: the mark stays empty
        // and the count stays 4.
        Campaign.UnavailableHeroes.AddRange(["HERO_DORRIN", "HERO_OSTRA", "HERO_PELLAM", "HERO_QUILLON"]);
        GoToSupper("CHOICE_1");
        Assert.Equal(("", 4), ($"{ShippedQuest.Mark("A2N_SentAhead").Value}", Campaign.UnavailableHeroes.Count));
    }

    private void GoToSupper(string answers)
    {
        _game.Table.Answers.AddRange(answers.Split(' ').Select(answer => $"{Event}_{answer}"));
        _game.Press("To the Map", "The Seating Plan", "Travel");
        _game.GoHome();
    }

    private int CountHeroesOffered()
    {
        _game.Press("To the Map", OrvikLocalization.Get(AnyQuest), "Choose the Party");
        _game.Engine.Step(60);
        return UIGame.Instance.DestinationDetails.ParentHeroSelection.HeroesChooseable.Count(hero => hero.Object.IsActive);
    }
}
