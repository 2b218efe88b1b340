/*
 * Plays the set-up of each quest along its first way and compares the sentences that were read
 * with the board. Block and CellsOf turn names such as B2 to D3 into cells, and the patterns Wall,
 * Screens and Open decide what a sentence claims about them. HasFloor then tests the claims about
 * walls and screens, and FindBlocked those about open sight. Faults are gathered in a list, so
 * that one run reports them all.
 */
using System.Text.RegularExpressions;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>What a set-up says about water, furniture and walls, against the line of sight that the board works out.</summary>
[Trait("Category", "Slow")]
public sealed partial class SightTextTests
{
    private const int MostLevels = 3;

    public static TheoryData<string> Quests => [.. QuestTable.Rows.Keys];

    private static GameSceneController Board => GameSceneController.Instance;

    private static Dictionary<Cell3, GameGridCoordinates> Cells => Board.AllGameGridCoords;

    [Theory, MemberData(nameof(Quests))]
    public void Players_see_across_what_the_set_up_calls_open_and_into_no_wall(string id)
    {
        using var quest = new ShippedQuest(id, given: QuestTable.Rows[id].Ways[0].Given);
        quest.Table.Follow(QuestTable.Rows[id].Ways[0]);
        quest.Table.Settle();
        var faults = new List<string>();
        // No-break spaces become plain ones because the patterns are written with plain spaces.
        string[][] texts = [.. quest.Table.Read.Distinct()
            .Select(text => SentenceEnd().Split(OrvikTools.StripHTMLTags(text).Replace('\u00A0', ' ')))];
        // Screens are gathered from all texts first, since a way that one text calls open may lead
        // over a screen named in another.
        Cell[] screens = [.. texts.SelectMany(text => text).Where(sentence => Screens().IsMatch(sentence))
            .SelectMany(sentence => Block().Matches(sentence)).SelectMany(CellsOf)];
        faults.AddRange(screens.Where(HasFloor).Select(cell => $"{NameOf(cell)} hides nobody"));
        foreach (string[] text in texts)
        {
            // A sentence without cells speaks of those named last in the same text, so this
            // outlives the sentence but not the text.
            Cell[] named = [];
            foreach (string sentence in text)
            {
                // What follows "but for" is an exception, and its cells are left out.
                Match[] blocks = [.. Block().Matches(sentence.Split("but for")[0]).Cast<Match>()];
                if (blocks.Length > 0) named = [.. blocks.SelectMany(CellsOf)];
                // A column of wall has doors and arches in it.
                if (Wall().IsMatch(sentence))
                    faults.AddRange(blocks.Where(block => !IsColumn(block)).SelectMany(CellsOf).Where(HasFloor)
                        .Select(cell => $"{NameOf(cell)} is no wall: {sentence}"));
                else if (Open().IsMatch(sentence))
                    faults.AddRange(FindBlocked(named, screens).Select(way => $"{way} is blocked: {sentence}"));
            }
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [GeneratedRegex(@"(?<=[.!?;])\s+|\n")]
    private static partial Regex SentenceEnd();

    /// <summary>
    /// Groups 1 to 4 hold a cell and the far corner of its block, groups 5 and 6 a column and the
    /// last one.
    /// </summary>
    [GeneratedRegex(@"\b([A-P])(\d)(?:(?: to |–)([A-P])(\d))?\b|\b[Cc]olumns? ([A-P])(?: (?:to|and) ([A-P]))?\b")]
    private static partial Regex Block();

    [GeneratedRegex(@"\b(is|are|counts? as) wall\b")]
    private static partial Regex Wall();

    [GeneratedRegex(@"\bnobody sees through them\b")]
    private static partial Regex Screens();

    [GeneratedRegex(@"\bsees? (across|over|past)\b|\bblocks? sight\b|\b(is|are) (the )?(river|water)\b")]
    private static partial Regex Open();

    private static bool IsColumn(Match block) => block.Groups[5].Success;

    private static IEnumerable<Cell> CellsOf(Match block)
    {
        string[] parts = [.. block.Groups.Values.Select(group => group.Value)];
        bool isColumn = IsColumn(block);
        // B2 to D3 gives left 1, right 3, front 1 and back 2, thus six cells. Without a second
        // name the block is one cell, or one column from row 0 to the farthest on the board.
        int left = (isColumn ? parts[5] : parts[1])[0] - 'A';
        int right = (isColumn ? parts[6] : parts[3]) is [char last, ..] ? last - 'A' : left;
        int front = isColumn ? 0 : parts[2][0] - '1';
        int back = isColumn ? Cells.Keys.Max(cell => cell.Z) : parts[4] is [char row, ..] ? row - '1' : front;
        for (int x = left; x <= right; x++)
            for (int z = front; z <= back; z++) yield return new Cell(x, z);
    }

    /// <summary>The ways over these cells and no screen, along rows and columns, from the floor on one side to that on the other.</summary>
    private static IEnumerable<string> FindBlocked(Cell[] cells, Cell[] screens)
    {
        foreach (Cell step in (Cell[])[new(1, 0), new(0, 1)])
        {
            // Only a cell with no named cell before it begins a run, so each run is walked once in
            // each direction.
            foreach (Cell first in cells.Where(cell => !cells.Contains(new Cell(cell.X - step.X, cell.Y - step.Y))))
            {
                Cell end = first;
                bool isScreened = false;
                // This stops on the first cell past the run: for B2 and C2 with the step along X,
                // the floors are then sought at A2 and D2.
                for (; cells.Contains(end); end = new Cell(end.X + step.X, end.Y + step.Y)) isScreened |= screens.Contains(end);
                if (isScreened) continue;
                GameGridCoordinates? from = FloorOf(new Cell(first.X - step.X, first.Y - step.Y)), to = FloorOf(end);
                if (from != null && to != null && Board.IsBlocked(from, to))
                    yield return $"{CellNames.Of(from.GetGridCoords())} to {CellNames.Of(to.GetGridCoords())}";
            }
        }
    }

    /// <summary>
    /// The Y of a Cell is the Z of the board, whose own Y is the level.
    /// </summary>
    private static string NameOf(Cell cell) => CellNames.Of(new Cell3(cell.X, 0, cell.Y));

    private static bool HasFloor(Cell cell) => FloorOf(cell) != null;

    /// <summary>The highest place to stand on there, on the pieces that have been laid.</summary>
    private static GameGridCoordinates? FloorOf(Cell cell) => Enumerable.Range(0, MostLevels).Reverse()
        .Select(level => Cells.GetValueOrDefault(new Cell3(cell.X, level, cell.Y)))
        .FirstOrDefault(place => place is { isActive: true } && !Board.IsDynamicallyBlocked(place));
}
