/*
 * Presses the button that ends the round at awkward moments in SIDE_QUEST_1 and checks that a
 * round ends just once, and only when it was meant. The constructor lets the quest settle, so
 * tests start in round 1 with the heroes to act. LetEverybodyAct notes an action for each active
 * hero, which avoids the question asked when nothing is noted; one test leaves it out to get that
 * question. Presses go through TestPlayer as clicks at a place on the screen.
 */
using Orvik.Qelm.UI;
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>When the end of the round takes a press after players have used a thing.</summary>
[Trait("Category", "Slow")]
public sealed class EndOfRoundButtonTests : IDisposable
{
    private readonly ShippedQuest _quest = new("SIDE_QUEST_1", heroCount: 2);

    public EndOfRoundButtonTests() => _quest.Table.Settle();

    private static SceneObject Button => UIGame.Instance.ButtonEnd.Object;

    public void Dispose() => _quest.Dispose();

    private static void LetEverybodyAct()
    {
        foreach (SerializedPlayer player in GameData.Game.ActivePlayers)
            GameData.Game.AddSavedAction(new SerializedActionIcon(ActionIconType.Generic, player.HeroId));
    }

    [Fact]
    public void It_is_grey_only_while_a_press_could_be_meant_for_the_text_before_it()
    {
        _quest.Table.BeginToUse(0, TablePlayer.Thing("S01_GATE"));
        string text = OrvikLocalization.Get("S01_LAID")[..20];
        // Counting must start at the moment when the text has been closed, so both are awaited: no
        // open dialog, and this text as the last one read.
        _quest.Table.SettleUntil(() => !UIGame.Instance.IsDialogOpen && _quest.Table.Read[^1].StartsWith(text, StringComparison.Ordinal));

        int frames = 0;
        for (; !TablePlayer.TakesClicks(Button); frames++) _quest.Engine.Step();
        // About thirty frames: enough to swallow a click that was aimed at the text, too few to
        // hold up a player.
        Assert.InRange(frames, 25, 35);
    }

    [Fact]
    public void A_press_while_the_board_still_changes_ends_the_round_afterwards_and_a_double_click_ends_but_one()
    {
        LetEverybodyAct();
        // Moving the cart takes a second, which keeps the board busy while the button is pressed.
        TestContent.ReadObject("""
            <Object>
              <Object id="cart"/><Object id="shed" at="3 0 0"/>
              <DialogueTreeController><Tree><MoveTo transformToMove="#cart" transformTarget="#shed" duration="1"/></Tree></DialogueTreeController>
            </Object>
            """).Get<DialogueTreeController>()!.Run();
        _quest.Engine.Step(10);
        var player = new TestPlayer(_quest.Engine);
        // Remembered once, so that the second click lands on the same spot whatever is there by
        // then.
        Vector2 place = ScreenWatch.PlaceOf(Button);
        player.ClickAt(place);
        // The press is kept, not lost: the round isn't ending yet, but it ends without another
        // click once the cart has arrived.
        Assert.False(GameController.Instance.IsEndingRound);
        _quest.Engine.StepUntil(() => GameController.Instance.IsEndingRound);

        player.ClickAt(place);
        _quest.Table.Settle();
        // A second round started by the double click would show within these frames. Round 2 means
        // that one round has ended.
        _quest.Engine.Step(60);
        Assert.Equal((2, false), (GameController.Instance.RoundCount, GameController.Instance.IsEndingRound));
    }

    [Fact]
    public void Who_has_twice_ended_a_round_with_nothing_noted_is_asked_only_right_after_a_message()
    {
        var player = new TestPlayer(_quest.Engine);
        for (int round = 1; round <= 3; round++)
        {
            // Keeps the click well clear of the last message. The click after the loop follows a
            // message without this pause, and is therefore questioned again although the third
            // round ended unasked.
            _quest.Engine.Step(200);
            player.ClickAt(ScreenWatch.PlaceOf(Button));
            _quest.Engine.Step(40);
            Assert.Equal(round > 2, GameController.Instance.IsEndingRound);
            if (round <= 2) _quest.Table.Press("Yes");
            _quest.Table.Settle();
        }
        player.ClickAt(ScreenWatch.PlaceOf(Button));
        _quest.Engine.Step(40);
        Assert.False(GameController.Instance.IsEndingRound);
    }

    [Theory]
    [InlineData(1280, 720, 20)]
    [InlineData(720, 1280, 45)]
    public void Who_goes_on_pressing_where_the_last_card_of_the_enemies_was_closed_ends_no_second_round(
        int width, int height, int framesBetween)
    {
        // Comes before the place of the button is taken, because that depends on the size of the
        // screen; the steps let the layout follow.
        Screen.Resize(width, height);
        _quest.Engine.Step(10);
        LetEverybodyAct();
        var player = new TestPlayer(_quest.Engine);
        Vector2 place = ScreenWatch.PlaceOf(Button);
        // Keeps clicking for 3600 frames, which is 180 clicks at 20 frames apart and 80 at 45. A
        // visible Finish or Continue is pressed first; otherwise the click goes where the end
        // button stood, also while it is covered or grey.
        for (int frames = 0; frames < 3600; frames += framesBetween)
        {
            SceneObject? wayOn = ScreenWatch.Find("Finish") ?? ScreenWatch.Find("Continue");
            player.ClickAt(wayOn == null ? place : ScreenWatch.PlaceOf(wayOn));
            _quest.Engine.Step(framesBetween);
        }
        Assert.Equal((2, false), (GameController.Instance.RoundCount, GameController.Instance.IsEndingRound));
    }
}
