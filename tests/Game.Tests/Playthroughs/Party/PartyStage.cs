/*
 * Sets up a running quest and a simulated player for tests of party screens, and offers helpers
 * that open menus, click, press keys and prepare the game's state. Input goes through Click or
 * Submit, which wait in Rest until dialogs and menus stand still, so a test can read labels
 * straight afterwards. Hub and Game read global instances, which belong to the quest that is
 * running.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The first quest on the packs that ship, for the screens that the party opens in it. A complaint fails the test.</summary>
public abstract class PartyStage : IDisposable
{
    /// <summary>
    /// Quest is set by its initializer, which runs before this body, so its engine is there for the
    /// player.
    /// </summary>
    protected PartyStage() => Player = new TestPlayer(Quest.Engine);

    protected ShippedQuest Quest { get; } = new("STORY_QUEST_1");

    protected TestPlayer Player { get; }

    protected static UIGame Hub => UIGame.Instance;

    protected static SerializedGame Game => GameData.Game;

    protected static UIIntroSequenceHeroSelect HeroSelect => Hub.IntroSequenceHeroSelectDialog;

    public void Dispose()
    {
        // Copied before the quest is disposed and asserted last, so that a failing assertion
        // cannot keep the quest from being disposed.
        string[] complaints = [.. Quest.Complaints.Where(text => !IsExpected(text))];
        Quest.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(complaints);
    }

    protected virtual bool IsExpected(string complaint) => false;

    /// <summary>Clicks once all that fades has come to rest.</summary>
    protected void Click(params string[] things)
    {
        foreach (string what in things)
        {
            Player.WaitFor(what);
            Rest();
            Player.Click(what);
        }
        Rest();
    }

    protected void Rest()
    {
        // The two frames let input that was just given start its animation; without them the
        // condition might hold before anything moves.
        Quest.Engine.Step(2);
        Quest.Engine.StepUntil(() => !Stage.FindAll<UIDialogBase>().Any(dialog => dialog.IsTweening)
            && !Hub.PartyMenu.IsSliding && !Hub.OptionsMenu.IsSliding);
    }

    /// <summary>Presses Tab until the control is selected, then Return.</summary>
    protected void Submit(SceneObject control)
    {
        Rest();
        Player.PressByKeys(control);
        Rest();
    }

    protected void GoToHeroSelection()
    {
        Game.ClearActivePlayers();
        Quest.Table.SettleUntil(() => HeroSelect.IsVisible);
    }

    protected void OpenFromPartyMenu(string entry) => Click("SubmenuPartyButton", entry);

    protected void OpenFromOptions(string entry) => Click("SubmenuOptionsButton", entry);

    /// <summary>
    /// Only completes the feat. Its reward still has to be claimed on the screen.
    /// </summary>
    protected static void Complete(string featId) =>
        PersistentGameObject.Instance.FeatController.ManuallyCompleteFeat(UserCollectionManager.GetFeat(featId, true)!);

    protected static void Gain(params string[] itemIds)
    {
        foreach (string id in itemIds) Game.ItemInventory.Add(new SerializedItem(UserCollectionManager.GetItem(id, true)!));
    }

    protected static string[] TextsOf<T>(Func<T, Label> label) where T : Component =>
        [.. Hub.Object.FindAllBelow<T>().Select(row => label(row).Layout.Text)];
}
