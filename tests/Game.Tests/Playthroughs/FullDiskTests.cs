/*
 * Lets the save before the first quest fail and then asks twice to leave through the options menu,
 * first staying and then going back to the title.
 */
using Rendmark.Game.Tests.Saves;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>A new campaign whose first quest can't be saved, left before the first round.</summary>
[Trait("Category", "Slow")]
public sealed class FullDiskTests
{
    private const string Warning = "This quest is not saved";

    [Fact]
    public void Who_would_leave_an_unsaved_quest_hears_of_it_and_may_stay_or_leave()
    {
        using ShippedQuest quest = ShippedQuest.FromTitle();
        using FailingDisk full = FailingDisk.Always();
        // The disk has to fail before this starts, or the quest would be saved and no warning due.
        SaveLoadController.Instance.Start(AutoSave.SaveBeforeQuestRoutine());
        quest.Table.SettleUntil(() => TablePlayer.TakesClicks(UIGame.Instance.OptionsMenu.Button.Object));
        quest.PressOnTitle("SubmenuOptionsButton", "Leave", "Stay");
        // Staying must both close the warning and keep the game scene.
        Assert.Equal((false, Scene.Game), (new TestPlayer(quest.Engine).Sees(Warning), LevelLoader.CurrentScene));

        quest.PressOnTitle("SubmenuOptionsButton", "Leave", Warning);
        // The last active button of the question is the one that leaves.
        quest.Table.Press(UIGame.Instance.Find<UILeaveQuestion>().Object.FindAllBelow<Button>(includeInactive: false)[^1].Object);
        quest.Engine.StepUntil(() => LevelLoader.CurrentScene == Scene.Titlescene);
    }
}
