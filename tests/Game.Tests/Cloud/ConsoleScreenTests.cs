/*
 * Checks the console screen as a player meets it: a long log gets by with few cells, the list
 * follows a changed window, and the page of stored keys shows no token. The one test walks through
 * all this on a single signed-in stage, so each step needs the screen that the step before it left
 * open. Its local functions write log lines, measure a cell against the viewport, and catch the
 * address that a button opens.
 */
using ZorvathNet.Foundation;
using ZorvathNet.UserInterface;
using ZorvathNet.Utils;

namespace Rendmark.Game.Tests.Cloud;

public sealed class ConsoleScreenTests
{
    [LinuxFact]
    public void A_long_log_needs_few_cells_and_the_keys_show_no_token()
    {
        Environment.SetEnvironmentVariable("RENDMARK_CONSOLE", "1");
        using var stage = new CloudStage();
        // The environment belongs to the whole process, so the variable is cleared as soon as the
        // stage stands, or later tests would inherit it.
        Environment.SetEnvironmentVariable("RENDMARK_CONSOLE", null);
        TestPlayer player = stage.Title.Player;
        stage.Await(() => stage.Cloud.IsSynced);
        WriteLines(8);
        Stage.Find<CoreApplicationDelegate>()!.DisplayConsoleContent();
        stage.Await("Clear");
        TableView table = Stage.Find<TableView>()!;
        // In a tall window the list is lower, and no longer holds all that it has held.
        Screen.Resize(1080, 1920);
        stage.Engine.Step(5);
        Assert.True(IsWholeInView(table.GetCellAtIndex(0)));
        Screen.Resize(1920, 1080);
        WriteLines(90);
        Assert.True(IsWholeInView(table.GetCellAtIndex(0)));
        // Ninety lines take the indexes 0 to 89; the log may hold others too, hence no exact
        // count.
        Assert.True(table.MaxIndex >= 89);
        table.FocusOnCellAtIndex(table.MaxIndex, default, animated: false);
        stage.Engine.Step(3);
        Assert.NotNull(table.GetCellAtIndex(table.MaxIndex));
        Assert.Null(table.GetCellAtIndex(0));
        Assert.InRange(table.Object.FindAllBelow<TableViewCell>().Count, 5, 40);
        player.Click(table.GetCellAtIndex(table.MaxIndex)!.Object);
        stage.Click("Back", "Keys");
        ZorvLogger.Warning("Test", "A line that must not open the last one again");
        stage.Engine.Step(3);

        stage.Click("Keys", "Delete all keys");
        string shown = string.Concat(Stage.Find<ConsoleContentController>()!.Object.FindAllBelow<Label>().Select(label => label.Text));
        // Proves that the keys are really on show; without it, the search for secrets would also
        // pass on an empty page.
        Assert.Contains("RefreshToken", shown);
        Assert.All(stage.Service.Tokens.Secrets, secret => Assert.DoesNotContain(secret, shown));
        stage.Click("Back", "Files");
        Assert.Equal(Folders.Data, FindFolderOf("Files"));
        player.Click("Clear");
        stage.Await(() => table.MaxIndex == -1);
        stage.Title.AssertNoErrors();

        // Swaps the browser for a recorder during one click and then puts it back. The result
        // stays empty if the button opens nothing.
        string FindFolderOf(string button)
        {
            Action<string> browser = Browser.Show;
            string opened = "";
            Browser.Show = address => opened = new Uri(address).LocalPath;
            player.Click(button);
            Browser.Show = browser;
            return opened;
        }

        void WriteLines(int count)
        {
            for (int line = 0; line < count; line++) ZorvLogger.Warning("Test", $"Line {line}");
            stage.Engine.Step(3);
        }

        // A missing cell counts as out of view, and each edge may be off by one unit.
        bool IsWholeInView(TableViewCell? cell)
        {
            Area window = ScreenSpace.Cover(table.Get<ScrollView>()!.Viewport);
            return cell != null && ScreenSpace.Cover((LayoutRect)cell.Transform) is var row
                && row.Y >= window.Y - 1 && row.Top <= window.Top + 1;
        }
    }
}
