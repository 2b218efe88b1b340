/*
 * Checks for each quest in the table that the camera keeps the board in view, at four window sizes
 * and in two languages. The quest's opening is played first, while a hook watches the height of
 * its texts. Then each window is measured without a text, and again before, during and after a
 * short one. FindHidden projects points of the board to the screen and names those that are
 * covered or outside, while SeeEdge tells whether the view has moved. Faults are gathered in one
 * list, so a failure shows them together.
 */
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// Texts name cells at the edge of the board, and houses that close it, so players must see all of them beside the objective and the
/// text. They reach for a cell soon after a text, so the board has to be back by then.
/// </summary>
[Trait("Category", "Slow")]
public sealed class BoardInSightTests
{
    /// <summary>
    /// Cell serves as a pair of width and height here. The last window is upright, and is excused
    /// from the checks that the board stays where it is.
    /// </summary>
    private static readonly Cell[] Windows = [new(1280, 720), new(1920, 1080), new(2560, 1080), new(720, 1280)];

    /// <summary>
    /// Multiplied by 60 to get frames, so the view has 180 of them to settle before it is measured.
    /// </summary>
    private const int SecondsToMove = 3;

    private const float WallHeight = 1.2f;

    /// <summary>
    /// Half a cell from the middle each way: the cell at 2, 3 reaches from 1.5 to 2.5 and from 2.5
    /// to 3.5. The order matters, as the walls use the second entry.
    /// </summary>
    private static readonly Vector3[] Corners = [new(-0.5f, 0, -0.5f), new(-0.5f, 0, 0.5f), new(0.5f, 0, -0.5f), new(0.5f, 0, 0.5f)];

    public static TheoryData<string> Quests => [.. QuestTable.Rows.Keys];

    private static Camera Eye => GameSceneController.Instance.CameraEncounter.Camera;

    [Theory, MemberData(nameof(Quests))]
    public void No_cell_and_no_name_of_a_row_is_covered_and_the_board_comes_back_at_once_after_a_text(string id)
    {
        using var quest = new ShippedQuest(id);
        var faults = new List<string>();
        // Its texts are the longest.
        Speak("Russian");
        // Set before the opening is played and taken away after it, so that the short texts shown
        // further down aren't judged by it.
        quest.Table.Looking = () =>
        {
            if (TakesFromBoard()) faults.Add($"it moves for {UIGame.Instance.MessageDialog.TextMessage.Text}");
        };
        quest.Table.Settle();
        quest.Table.Looking = null;
        foreach (string language in (string[])["English", "Russian"])
        {
            Speak(language);
            foreach (Cell window in Windows)
            {
                Screen.Resize(window.X, window.Y);
                quest.Engine.Step(SecondsToMove * 60);
                faults.AddRange(FindHidden().Select(name => $"{name} in {language}, {window}, alone"));
            }
            foreach (Cell window in Windows)
            {
                Screen.Resize(window.X, window.Y);
                quest.Engine.Step(SecondsToMove * 60);
                // Where the board is without a text. Both comparisons below measure against this
                // point and allow a distance of 3.
                Vector3 edge = SeeEdge();
                Instruct();
                quest.Engine.Step(SecondsToMove * 60);
                faults.AddRange(FindHidden().Select(name => $"{name} in {language}, {window}, beside a text"));
                if (!Screen.IsPortrait && Vector3.Distance(edge, SeeEdge()) > 3) faults.Add($"it moves for a short text at {window}");
                quest.Table.Settle();
                // A third of the time given elsewhere, because the board has to be back soon after
                // the text.
                quest.Engine.Step(60);
                if (!Screen.IsPortrait && Vector3.Distance(edge, SeeEdge()) > 3) faults.Add($"it isn't back after a text at {window}");
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        void Speak(string language)
        {
            // Switching takes frames, so waiting here keeps the measurements from meeting the old
            // language.
            PersistentGameObject.Instance.SwitchLanguage(language, Languages.FindCode(language));
            quest.Engine.StepUntil(() => !PersistentGameObject.Instance.IsSwitchingLanguage);
        }
    }

    /// <summary>Whether a text beside the board is higher than what every board leaves free.</summary>
    private static bool TakesFromBoard()
    {
        UIMessageViewer box = UIGame.Instance.MessageDialog;
        // The free height is meant for a screen 1080 high and is scaled to the present one: at
        // 720, a value of 300 becomes 200. Without a text there is no area, and the answer is
        // false.
        return box.CoveredArea is { } area && area.Top > box.FreeBesideBoard * Screen.Height / 1080;
    }

    private static Vector3 SeeEdge() => Eye.ToScreen(Stage.Find<BoardFrame>()!.Transform.Position + 5 * Vector3.UnitX);

    /// <summary>Shows a text as quests do that tell the players to put something on the board.</summary>
    private static void Instruct()
    {
        QuestStage.ReadTree("<MessageNode key='UI_SIGHT_HINT' focusOn='Other' anchor='Bottom'/>").Run();
        // The cell with the greatest sum of X and Z: 4, 6 with 10 goes before 7, 2 with 9. Asking
        // the camera to focus there tempts it to move the board.
        Vector3 corner = GameSceneController.Instance.AllGameGridCoords.Keys.MaxBy(cell => cell.X + cell.Z).ToVector();
        GameSceneController.Instance.CameraEncounter.FocusOn(corner, Vector2.Zero);
    }

    private static IEnumerable<string> FindHidden()
    {
        Area window = new(0, 0, Screen.Width, Screen.Height);
        Area objective = ScreenSpace.Cover((LayoutRect)UIGame.Instance.Objective.Transform);
        Area? text = UIGame.Instance.MessageDialog.CoveredArea;
        // A cell gives four points under one name, and Distinct at the end reports it once,
        // however many of them are hidden.
        IEnumerable<(string Name, Vector3 Place)> corners = GameSceneController.Instance.AllGameGridCoords.Keys
            .SelectMany(cell => Corners, (cell, corner) => (CellNames.Of(cell), cell.ToVector() + corner));
        IEnumerable<(string Name, Vector3 Place)> rulers = Stage.FindObject("Rulers")!.FindAllBelow<WorldText>()
            .SelectMany(ruler => (Vector3[])[ruler.Bounds.Min, ruler.Bounds.Max], (ruler, end) => ($"the sign {ruler.Text}", end));
        int lastRow = GameSceneController.Instance.AllGameGridCoords.Keys.Max(cell => cell.Z);
        // Walls stand behind the row with the highest Z, so the point is at that row's far edge,
        // raised by the height of a wall.
        IEnumerable<(string Name, Vector3 Place)> walls = GameSceneController.Instance.AllGameGridCoords.Keys
            .Where(cell => cell.Z == lastRow)
            .Select(cell => ($"a wall behind {CellNames.Of(cell)}", cell.ToVector() + Corners[1] + WallHeight * Vector3.UnitY));
        return corners.Concat(rulers).Concat(walls).Where(part => IsHidden(part.Place)).Select(part => part.Name).Distinct();

        bool IsHidden(Vector3 place)
        {
            Vector3 seen = Eye.ToScreen(place);
            var point = new Vector2(seen.X, seen.Y);
            // Without a text the middle part is false, and just the objective and the window's
            // borders count.
            return objective.Contains(point) || text?.Contains(point) == true || !window.Contains(point);
        }
    }
}
