using System.Xml.Linq;

namespace Rendmark.Game.Tests.Content;

/// <summary>Every choice that a campaign remembers comes back, and whatever comes back was chosen somewhere.</summary>
public sealed class MarkTests
{
    private static readonly string Folder = Path.Combine(Path.GetDirectoryName(Folders.FindAround("Rendmark.slnx"))!, "content", "qelm");

    /// <summary>Scenes, templates and trees. A line in the campaign log is a record, and doesn't count as coming back.</summary>
    private static readonly XAttribute[] Attributes =
    [
        .. Directory.EnumerateFiles(Folder, "*.xml", SearchOption.AllDirectories)
            .SelectMany(file => XDocument.Load(file).Descendants().Attributes()),
    ];

    [Theory]
    [InlineData("@Act_1")]
    [InlineData("@Act_2")]
    public void Every_mark_of_an_act_is_set_and_read(string board)
    {
        IEnumerable<string> marks = XDocument.Load(Path.Combine(Folder, "gamereq.pack", "Qelm", "Boards", board + ".prefab.xml"))
            .Descendants("GlobalBlackboard").Elements("Variable").Select(variable => (string)variable.Attribute("name")!)
            .Where(name => !IsKeptByTheProgram(name));

        Assert.Empty(marks.Select(name => FindFault(board, name)).OfType<string>());
    }

    /// <summary>
    /// The lunch comes back through "Road_Lunch", which lives as long as the favour, the warehouse through what it gives on the
    /// road or in the shop, the beds at Kelmarr through a faction's standing, and the river at the door within the last quest.
    /// Their own marks only tell the log.
    /// </summary>
    private static bool IsKeptByTheProgram(string name) =>
        name.StartsWith("Quest_", StringComparison.Ordinal)
        || name is "LastQuest" or "TutorialDT" or "Lunch" or "E1_Warehouse" or "A2S1_Slept" or "A2Q11_River";

    private static string? FindFault(string board, string name)
    {
        ILookup<bool, XAttribute> uses = Attributes.Where(attribute => attribute.Value == $"{{{board}_BB/{name}}}").ToLookup(IsSetting);
        return !uses[true].Any() ? $"Nothing sets {name}." : !uses[false].Any() ? $"Nothing reads {name}." : null;
    }

    private static bool IsSetting(XAttribute use) => use.Name.LocalName is "storeResult" or "resultString"
        || (use.Name == "variable" && use.Parent!.Name.LocalName is "SetVariable" or "Count");
}
