/*
 * Presses the developers' buttons that sit on the players' own screens: in the inventory, on an
 * enemy, among cards and feats, in a challenge and in the options. Each test opens its own
 * DeveloperDesk and closes it by using. Those that need a running quest launch one first and let
 * TablePlayer settle it, then open the dialog in question themselves and compare the game's state
 * before and after the press.
 */
using Rendmark.Game.Tests.Playthroughs;

namespace Rendmark.Game.Tests.Play.Developer;

/// <summary>The developers' buttons on the players' own screens.</summary>
public sealed class ShortCutTests
{
    private static UIGame Hub => UIGame.Instance;

    /// <summary>
    /// Both ways run through the same steps, so that the missing buttons are shown to depend on the
    /// mode alone.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_developers_defeat_an_enemy_at_once_and_fill_their_bags(bool isDeveloper)
    {
        using var desk = new DeveloperDesk();
        Settings.SkipIntroSequences = true;
        desk.OpenLauncher("STORY_QUEST_1", "Tessaly", "Pellam");
        desk.Launch();
        // Switched only after the launch, because the launcher itself is a developers' tool and is
        // needed in both cases.
        DeveloperMode.IsOn = isDeveloper;
        var table = new TablePlayer(desk.Engine);
        table.Settle();
        Hub.InventoryDialog.Open();
        desk.Draw($"inventory-{isDeveloper}");
        Assert.Equal(isDeveloper, desk.Player.Sees("Add materials"));
        Hub.InventoryDialog.Hide(tween: false);

        while (GameData.Game.Enemies.Count == 0) table.EndRound();
        // Counted once the first enemies have appeared, which may take several rounds; the defeat
        // must later lower this number by exactly one.
        int enemies = GameData.Game.Enemies.Count;
        Hub.EnemyInfoDialog.SetEnemy(GameData.Game.Enemies[0]);
        PersistentGameObject.Instance.ProcessStack.Schedule(Hub.EnemyInfoDialog, null, startRunning: true);
        desk.Draw($"enemy-{isDeveloper}");
        Assert.Equal(isDeveloper, desk.Player.Sees("Instant death"));
        // A player has no button to press, so for him the test ends with its absence.
        if (!isDeveloper) return;

        desk.Player.Click("Instant death");
        desk.Player.Click("Defeated");
        table.SettleUntil(() => GameData.Game.Enemies.Count == enemies - 1);
        Assert.Empty(desk.Engine.Errors);
    }

    [Fact]
    public void A_card_is_unlocked_and_a_feat_completed_without_play()
    {
        using var desk = new DeveloperDesk();
        Settings.SkipIntroSequences = true;
        desk.OpenLauncher("STORY_QUEST_1", "Tessaly", "Pellam");
        desk.Launch();
        new TablePlayer(desk.Engine).Settle();
        SerializedGame game = GameData.Game;
        // Taken before the press, since the heroes begin with skills of their own and only the
        // difference tells.
        int skills = game.UnlockedSkills.Count;
        Hub.HeroDialog.SyncTo(game.AllPlayers, HeroEnum.Tessaly);
        desk.Draw("cards");
        desk.Player.Click("Add skill");
        Assert.Equal(skills + 1, game.UnlockedSkills.Count);
        Hub.HeroDialog.Hide(tween: false);

        Hub.FeatsDialog.SyncTo(game.FeatProgresses, completedTab: false);
        Hub.FeatsDialog.Show(tween: false);
        desk.Engine.Step(30);
        desk.Player.Click("Complete");
        desk.Draw("feats");
        desk.Player.Click("Proceed");
        // Exactly one feat may be completed, so the button mustn't finish its neighbours too.
        Assert.Single(game.FeatProgresses, feat => feat.IsCompleted);
        Assert.Empty(desk.Engine.Errors);
    }

    [Fact]
    public void A_challenge_is_won_by_one_press()
    {
        using var desk = new DeveloperDesk();
        int successes = 0;
        // The request is shown without a quest. Its callback is the only way the result gets out,
        // and it runs in some later frame, which is why the end waits for it.
        PersistentGameObject.Instance.Messages.DisplayMessage(
            new ChallengeMessageRequest("How many?")
            {
                LuckyCharmAdditionalSuccesses = -1,
                CallbackSubmitResult = count =>
                successes = count
            },
            Hub.MessageDialog);
        desk.Engine.Step(60);
        desk.Draw("challenge");
        desk.Player.Click("Win");

        // The button answers with 99 successes, where the count started at 0.
        desk.Player.WaitUntil(() => successes == 99, "the answer");
    }

    [Fact]
    public void A_switch_lets_a_service_write_to_the_log()
    {
        using var desk = new DeveloperDesk();
        // The switch changes a static filter that would outlive this desk, so it is kept here and
        // put back below.
        LogSeverity filter = OrvikDebug.LogFilter;
        desk.Player.Click("Options");
        desk.Engine.Step(30);
        desk.Player.Click("Developer");
        desk.Switch("Sounds");
        // The sound has to be posted between the two presses of the switch, while the service is
        // allowed to write.
        AudioController.Post(AudioConstants.UI_CLICK);
        desk.Switch("Sounds");
        OrvikDebug.LogFilter = filter;

        Assert.Contains(desk.Engine.Entries, entry => entry.Text.Contains("Posted"));
    }
}
