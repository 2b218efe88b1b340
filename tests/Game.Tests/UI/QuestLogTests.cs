/*
 * Writes messages into the cache of a quest and reads them back through the quest log, which the
 * tests open by clicking through the options menu as a player would. QuestStage supplies the game,
 * the quest and the engine, and Lines reads the labels the log shows at that moment. The quest's
 * Round value decides under which round a message is filed, so tests change it between messages.
 */
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.UI;

/// <summary>Players read again what happened, round by round.</summary>
public sealed class QuestLogTests : IDisposable
{
    private readonly QuestStage _stage = new();
    private readonly TestPlayer _player;

    public QuestLogTests()
    {
        ShippedHub.ImportTerms();
        _player = new TestPlayer(_stage.Campaign.Engine);
    }

    private static string[] Lines =>
        UIGame.Instance.QuestLog.Object.FindBelow("Entries")!.FindAllBelow<Label>().Select(label => label.Text).ToArray();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_portraits_come_back_when_a_process_pushes_the_log_aside()
    {
        OpenLog();
        // The open log hides the portraits. HideAllDialogs closes it without Back, and they have
        // to return that way too.
        Assert.Equal(0, UIGame.Instance.HeroMenu.HeroMiniViewContent.Alpha);
        UIGame.Instance.HideAllDialogs();
        _stage.Campaign.Engine.Step(40);
        Assert.Equal(1, UIGame.Instance.HeroMenu.HeroMiniViewContent.Alpha);
    }

    [Fact]
    public void The_newest_round_comes_first_and_each_can_be_chosen()
    {
        MasterMessageCache log = _stage.Game.MessageCache;
        log.AddMessage(GamePhase.Hero);
        log.AddMessage("UI_NONE", QuestEntryType.Standard, null, null);
        // Messages added so far stay with Round 0, where the quest began; those after this line
        // form the newer round.
        _stage.Quest.QuestBB!.SetValue("Round", 2);
        log.AddMessage(GamePhase.Shadow);
        log.AddMessage("UI_YES", QuestEntryType.Standard, null, null);

        OpenLog();
        Assert.Equal(["Everyone else acts", "Yes"], Lines);
        _player.Click("Round 0");
        Assert.Equal(["Heroes act", "None"], Lines);

        _player.Click("Back");
        _stage.Campaign.Engine.Step(40);
        Assert.False(UIGame.Instance.QuestLog.IsVisible);
    }

    [Fact]
    public void The_rules_of_the_newest_round_come_first_in_the_order_of_their_telling()
    {
        MasterMessageCache log = _stage.Game.MessageCache;
        log.AddMessage("UI_WOUND", QuestEntryType.Instruction, null, null);
        _stage.Quest.QuestBB!.SetValue("Round", 2);
        log.AddMessage("UI_YES", QuestEntryType.Instruction, null, null);
        log.AddMessage("UI_NONE", QuestEntryType.Instruction, null, null);
        // Rounds run from new to old, but within round 2 UI_YES stays ahead of UI_NONE as it was
        // added.
        Assert.Equal(["UI_YES", "UI_NONE", "UI_WOUND"], log.GetRules().Select(rule => rule.MessageKey));
    }

    /// <summary>
    /// The menu slides in, so its entry is clicked after the sliding has ended.
    /// </summary>
    private void OpenLog()
    {
        UIGame.Instance.ResetForScene(UIScene.Game);
        _player.Click("SubmenuOptionsButton");
        _player.WaitUntil(() => !UIGame.Instance.OptionsMenu.IsSliding, "the menu to open");
        _player.Click("What happened");
        _stage.Campaign.Engine.Step(40);
    }
}
