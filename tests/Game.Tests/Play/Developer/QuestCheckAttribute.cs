using System.Reflection;
using System.Xml.Linq;
using Xunit.Sdk;

namespace Rendmark.Game.Tests.Play.Developer;

/// <summary>A quest and where its scene belongs. Skipped while the quest's model names no scene.</summary>
public sealed class QuestCheckAttribute(string id, string scene) : DataAttribute
{
    public override string? Skip => FindModel() is { } model && model.Attribute("sceneAssetPath") == null ? "Not written yet." : null;

    public override IEnumerable<object[]> GetData(MethodInfo testMethod) => [[id, scene]];

    private XElement? FindModel() => Directory.GetFiles(Path.Combine(Repository.Root, "content", "qelm", "data.pack", "Quests"), "*.xml")
        .SelectMany(sheet => XDocument.Load(sheet).Descendants("QuestModel")).FirstOrDefault(model => model.Attribute("id")?.Value == id);
}
