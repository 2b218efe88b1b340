/*
 * Plays one quest with two heroes at its ropes, and follows when the objective shows the call and
 * when a message shows a price.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

[Trait("Category", "Slow")]
public sealed class TheBellTests
{
    private const string Ropes = "Q13_ROPES1";

    private static bool ShowsCall =>
        UIGame.Instance.Objective.LabelCurrentObjective.Text.Contains(OrvikLocalization.Get("Q13_HEARD") + ":");

    /// <summary>It could be read behind the question that asks for it.</summary>
    [Fact]
    public void The_last_hold_hides_the_call_until_somebody_steps_back_or_pulls_and_costs_one_action()
    {
        using var quest = new ShippedQuest("STORY_QUEST_13", heroCount: 2);
        UIMessageViewer box = UIGame.Instance.MessageDialog;
        quest.Table.Settle();
        quest.Table.Use(0, Ropes);
        Assert.True(ShowsCall);

        // BeginToUse does not settle, so the question stays open and can be declined by hand.
        quest.Table.BeginToUse(1, TablePlayer.Thing(Ropes));
        quest.Engine.StepUntil(() => box.IsVisible && !ShowsCall);
        quest.Table.Press(box.ButtonBack.Object);
        quest.Table.Settle();
        Assert.True(ShowsCall);

        var seen = new List<(bool, bool)>();
        // Looking runs at each screen before its answer is given. Each pair tells whether the call
        // is shown, then whether a price is.
        quest.Table.Looking = () => seen.Add((ShowsCall, box.TextPrice.Object.IsActive));
        quest.Table.Answers.AddRange(["Q13_PULL_WHITE", "Q13_THEN_GREEN_RED", "Q13_PULL_RED", "Q13_THEN_GREEN_WHITE"]);
        quest.Table.Use(1, Ropes);
        Assert.Equal([(false, true), (false, false), (true, false), (false, false), (false, false), (true, false)], seen.Take(6));
        Assert.Empty(quest.Complaints);
    }
}
