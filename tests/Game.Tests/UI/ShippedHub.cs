using Rendmark.Engine.Notation;
using Rendmark.Look;
using Rendmark.PackBuilder;

namespace Rendmark.Game.Tests.UI;

/// <summary>The hub of the interface with all its dialogs, as the game ships them.</summary>
internal static class ShippedHub
{
    private static readonly Lazy<SceneObject> Template = new(Read);

    /// <summary>Puts the hub into play. The dark between two scenes is lifted already.</summary>
    public static UIGame Create()
    {
        UIGame hub = Template.Value.Copy().Get<UIGame>()!;
        hub.FadeUI(fadeOut: false, 0);
        return hub;
    }

    /// <summary>Without its texts the interface shows their keys.</summary>
    public static void ImportTerms()
    {
        foreach (string table in Directory.GetFiles(Path.Combine(Repository.Root, "content", "loc"),
            "*Localization.csv", SearchOption.AllDirectories))
            OrvikLocalization.ImportLanguageCSV(table, File.ReadAllText(table), ImportMode.Merge);
    }

    private static SceneObject Read()
    {
        ContentTypes.Register(typeof(ModelBase).Assembly);
        ContentTypes.Register(typeof(ContentBuild).Assembly);
        ContentTypes.Register(typeof(PackBuilder.Painting).Assembly);
        HouseStyle.Register();
        // Painting the real pictures takes seconds, and only people would see the difference.
        Picture blank = Picture.Read(new PackBuilder.Painting { Style = PartStyles.Veil, Size = new(16, 9) }.Make())!;
        Pack program = Open("program.pack", (_, _) => null);
        return Open(Path.Combine("qelm", "ui.pack"), (name, type) =>
            type == typeof(Texture) || type == typeof(Picture) ? blank : program.Load(name, type)).Load<SceneObject>("@UI_Main")!;
    }

    private static Pack Open(string folder, Func<string, Type, object?> findElsewhere)
    {
        string content = Path.Combine(Repository.Root, "content");
        var source = new SourcePack(content, Path.Combine(content, folder), Refuse);
        return new Pack(source.Name, source, findElsewhere, Refuse);
    }

    private static void Refuse(ContentProblem problem) => throw new FormatException(problem.ToString());
}
