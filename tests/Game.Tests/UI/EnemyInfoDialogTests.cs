/*
 * Checks the dialog in which players change an enemy's health and conditions by hand. Open starts
 * it through the quest and steps 40 frames; clicks then change a draft in the dialog, and "Done"
 * writes it to the enemy. Hence the tests look for the outcome on the enemy after "Done".
 */
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.UI;

/// <summary>Players correct what the program knows of an enemy.</summary>
public sealed class EnemyInfoDialogTests : IDisposable
{
    private readonly QuestStage _stage = new();
    private readonly SerializedEnemy _hand;
    private readonly TestPlayer _player;

    public EnemyInfoDialogTests()
    {
        ShippedHub.ImportTerms();
        _player = new TestPlayer(_stage.Campaign.Engine);
        _hand = _stage.AddHand();
    }

    private static UIEnemyInfoDialog Dialog => UIGame.Instance.EnemyInfoDialog;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Changes_count_when_the_dialog_closes()
    {
        Open();
        _player.Click("Less");
        _player.Click("Slowed");
        Assert.Equal((6, false), (_hand.Health, _hand.IsSlowed));
        _player.Click("Done");
        Assert.Equal((5, true), (_hand.Health, _hand.IsSlowed));
        _stage.Campaign.Engine.Step(60);
        Assert.False(Dialog.IsRunning || Dialog.IsVisible);
    }

    [Fact]
    public void An_enemy_without_health_is_defeated_only_if_the_players_say_so()
    {
        Open();
        // Held down, the button takes the health to 0, which raises the question of defeat; the
        // answer no leaves 1 point.
        _player.Hold("Less", 6);
        Assert.Equal("0", Dialog.Healthbar.LabelEnemyCurrentHealth.Text);
        _player.Click("NotDefeated");
        _player.Click("Done");
        Assert.Equal(1, _hand.Health);
    }

    [Fact]
    public void A_long_press_heals_all_and_the_next_short_one_still_counts()
    {
        _hand.Health -= 2;
        Open();
        _player.Hold("More", 6);
        // This one step counts from StartingHealth and must not be swallowed as the tail of the
        // long press.
        _player.Click("Less");
        _player.Click("Done");
        Assert.Equal(_hand.StartingHealth - 1, _hand.Health);
    }

    [Fact]
    public void Who_must_not_be_defeated_by_hand_keeps_one_point()
    {
        _hand.IsUnkillableByManualDefeat = true;
        Open();
        // 999 is more than the health there is, so it stops at 1; one more step at that limit must
        // not raise the question either.
        Dialog.OnQtyMinusClicked(999);
        Dialog.OnQtyMinusClicked(1);
        Assert.False(Dialog.ConfirmDefeatDialog.IsActive);
        _player.Click("Done");
        Assert.Equal(1, _hand.Health);
    }

    private void Open()
    {
        _stage.Quest.PerformEnemyInfoDialog(_hand);
        _stage.Campaign.Engine.Step(40);
    }
}
