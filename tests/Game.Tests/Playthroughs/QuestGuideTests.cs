/*
 * Builds packs from the shipped content plus the files printed in the guide, then plays the
 * resulting quest to a win. BuildWithGuide points the global pack folder at a temporary one, so it
 * must run before the quest is made, and Dispose points it back.
 */
using System.Text.RegularExpressions;
using Rendmark.Game.Tests.Packs;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Follows docs/quests.md as a new author would.</summary>
[Trait("Category", "Slow")]
public sealed partial class QuestGuideTests : IDisposable
{
    private readonly string _shippedPacks = Folders.ShippedPacks;
    private readonly string _packs = Directory.CreateTempSubdirectory("rendmark-guide").FullName;

    public void Dispose()
    {
        // Restored before the deletion, so the global path is right again even if deleting fails.
        Folders.ShippedPacks = _shippedPacks;
        Directory.Delete(_packs, recursive: true);
    }

    [Fact]
    public void The_three_files_of_the_guide_make_a_quest_that_can_be_won()
    {
        BuildWithGuide();
        using var quest = new ShippedQuest("THE_WELL");
        quest.Table.Settle();
        quest.Table.EndRound();
        Assert.Equal(2, GameData.Game.Enemies.Count);
        Assert.Contains(quest.Table.Read, text => text.Contains("on <b>A4</b>") && text.Contains("on <b>B4</b>"));
        Assert.Contains("Dusk 1 of 4", ShippedQuest.Situation);

        var party = new ScriptedParty(quest.Table, new Way("WELL_WELL*"));
        party.PlayToEnd();
        Assert.Equal(10, GameData.Game.Gold);
        Assert.Empty(quest.Complaints);
    }

    private void BuildWithGuide()
    {
        // Needed only for the build: it is disposed when this method returns, before the quest
        // starts.
        using var engine = new Headless();
        var content = new ContentFolder { IsWhole = true };
        string shipped = Path.Combine(Repository.Root, "content");
        content.CopyShipped([.. Directory.GetDirectories(shipped, "*.pack", SearchOption.AllDirectories)
            .Select(folder => Path.ChangeExtension(Path.GetRelativePath(shipped, folder), null))]);
        foreach (Match file in NamedFile().Matches(File.ReadAllText(Path.Combine(Repository.Root, "docs", "quests.md"))))
            content.Write(file.Groups["path"].Value, file.Groups["text"].Value);
        content.Build(_packs);
        Folders.ShippedPacks = _packs;
    }

    /// <summary>
    /// Matches a path in backticks followed by a fenced block that names its language. The text
    /// ends at the first backtick, so a file in the guide cannot contain one.
    /// </summary>
    [GeneratedRegex(@"`content/(?<path>[^`]+)`\s+```\w+\s+(?<text>[^`]+)```")]
    private static partial Regex NamedFile();
}
