using System.Security.Cryptography;
using System.Text;
using Rendmark.Engine.Notation;

namespace Rendmark.PackBuilder.Workshop;

/// <summary>
/// Turns a scene as authors write it into one that players load: every model that it asks for becomes a mesh renderer,
/// with a mesh beside the scene and a flame for each of its fires.
/// </summary>
public sealed class CraftedScene
{
    private const string ModelFolder = "Models/";

    private readonly string _file;
    private readonly ContentReader _reader;
    private readonly Dictionary<string, Model> _models = [];

    public CraftedScene(string file, Markup scene, Action<ContentProblem> report)
    {
        _file = file;
        _reader = new ContentReader((_, _) => null, report);
        Markup = Craft(scene);
    }

    public Markup Markup { get; }

    /// <summary>The models by the asset paths of their meshes. Equal ones share a mesh.</summary>
    public IReadOnlyDictionary<string, Model> Models => _models;

    private Markup Craft(Markup element)
    {
        Markup made = ContentTypes.Find(element.Name, typeof(Model)) is { } type && MakeModel(element, type) is { } renderer
            ? renderer
            : Copy(element);
        foreach (Markup child in element.Children) made.Children.Add(Craft(child));
        return made;
    }

    /// <summary>The attributes that are fields of the model make it; the others belong to the renderer.</summary>
    private Markup? MakeModel(Markup element, Type type)
    {
        var recipe = new Markup(element.Name, element.Line);
        var renderer = new Markup(nameof(MeshRenderer), element.Line);
        foreach (MarkupAttribute attribute in element.Attributes)
            (SavedFields.Find(type, attribute.Name) == null ? renderer : recipe).Attributes.Add(attribute);
        if (_reader.ReadAsset(_file, recipe, _ => { }) is not Model model) return null;

        string path = ModelFolder + NameOf(recipe) + MeshFile.Ending;
        _models.TryAdd(path, model);
        Set(renderer, "mesh", path);
        if (!model.Moves) Set(renderer, "isFixed", "true");
        // Its flames hang below it, so it needs an object of its own.
        if (renderer["name"] == null) Set(renderer, "name", element.Name);
        foreach (FireSpot fire in model.Fires) renderer.Children.Add(MakeFlame(fire, element.Line));
        return renderer;
    }

    private static Markup MakeFlame(FireSpot fire, int line)
    {
        var flame = new Markup(nameof(Flame), line);
        Set(flame, "at", FormattableString.Invariant($"{fire.Place.X} {fire.Place.Y} {fire.Place.Z}"));
        Set(flame, "size", FormattableString.Invariant($"{fire.Size}"));
        Set(flame, "strength", FormattableString.Invariant($"{fire.Strength}"));
        return flame;
    }

    private static string NameOf(Markup recipe)
    {
        string text = string.Join('\n', recipe.Attributes.Select(attribute => $"{attribute.Name}={attribute.Value}").Order(StringComparer.Ordinal));
        return $"{recipe.Name}-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..8]}";
    }

    private static Markup Copy(Markup element)
    {
        var copy = new Markup(element.Name, element.Line) { Text = element.Text };
        copy.Attributes.AddRange(element.Attributes);
        return copy;
    }

    private static void Set(Markup element, string name, string value) => element.Attributes.Add(new(name, value, element.Line));
}
