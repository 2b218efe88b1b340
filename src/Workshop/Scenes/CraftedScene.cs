using System.Security.Cryptography;
using System.Text;
using Rendmark.Engine.Notation;

namespace Rendmark.Workshop;

/// <summary>
/// Turns a scene or template as authors write it into one that players load: every model that it asks for becomes a mesh
/// renderer, with a mesh beside the scene and a flame for each of its fires; and its light is baked if it has a place
/// for that.
/// </summary>
public sealed class CraftedScene
{
    private const string ModelFolder = "Models/";

    private readonly string _file;
    private readonly ContentReader _reader;
    private readonly Dictionary<string, Func<byte[]>> _files = [];
    private readonly Markup _markup;
    private readonly SceneSetting _setting;

    /// <param name="path">The asset path of the scene.</param>
    /// <param name="file">Where its author finds it.</param>
    public CraftedScene(string path, string file, Markup scene, SceneSetting setting, Action<ContentProblem> report)
    {
        (_file, _setting) = (file, setting);
        _reader = new ContentReader((_, _) => null, report);
        string light = Path.ChangeExtension(path, LightMapFile.Ending);
        _markup = Craft(scene, light);
        Bytes = Encoding.UTF8.GetBytes(MarkupWriter.Write(_markup));
    }

    /// <summary>The scene file for the pack.</summary>
    public byte[] Bytes { get; }

    /// <summary>The files that go into the pack beside the scene. Equal models share a mesh.</summary>
    public IReadOnlyDictionary<string, Func<byte[]>> Files => _files;

    private Markup Craft(Markup element, string light)
    {
        Markup made = ContentTypes.Find(element.Name, typeof(Model)) is { } type && MakeModel(element, type) is { } renderer
            ? renderer
            : Copy(element);
        if (element.Name == nameof(BakedLight) && element["map"] == null)
        {
            Set(made, "map", light);
            _files[light] = BakeLight;
        }
        foreach (Markup child in element.Children) made.Children.Add(IsField(element, child) ? child : Craft(child, light));
        return made;
    }

    /// <summary>A controller's field "Tree" has the same name as the model of a tree.</summary>
    private static bool IsField(Markup owner, Markup child) =>
        ContentTypes.Find(owner.Name, typeof(Component)) is { } type && SavedFields.Find(type, child.Name) != null;

    /// <summary>The attributes that are fields of the model make it; the others belong to the renderer.</summary>
    private Markup? MakeModel(Markup element, Type type)
    {
        var recipe = new Markup(element.Name, element.Line);
        var renderer = new Markup(nameof(MeshRenderer), element.Line);
        foreach (MarkupAttribute attribute in element.Attributes)
            (SavedFields.Find(type, attribute.Name) == null ? renderer : recipe).Attributes.Add(attribute);
        if (_reader.ReadAsset(_file, recipe, _ => { }) is not Model model) return null;

        IEnumerable<string> fields = recipe.Attributes.Select(part => $"{part.Name}={part.Value}").Order(StringComparer.Ordinal);
        string text = $"{recipe.Name} {string.Join(' ', fields)} {CodeFingerprint.Of(type, typeof(ModelMaker))}";
        string mark = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..8];
        string mesh = $"{ModelFolder}{recipe.Name}-{mark}{MeshFile.Ending}";
        _files.TryAdd(mesh, () => WorkshopCache.GetOrMake(text, () => MeshFile.Write(ModelMaker.Make(model))));
        Set(renderer, "mesh", mesh);
        if (!model.Moves && renderer["isFixed"] == null) Set(renderer, "isFixed", "true");
        // Its flames hang below it, so it needs an object of its own.
        if (renderer["name"] == null) Set(renderer, "name", element.Name);
        // With a material of its own it is the outline or the ghost of a model, and nothing burns there.
        if (renderer["material"] != null) return renderer;
        foreach (FireSpot fire in model.Fires) renderer.Children.Add(MakeFlame(fire, element.Line));
        return renderer;
    }

    private static Markup MakeFlame(FireSpot fire, int line)
    {
        var flame = new Markup(nameof(Flame), line);
        Set(flame, "at", FormattableString.Invariant($"{fire.Place.X} {fire.Place.Y} {fire.Place.Z}"));
        Set(flame, "size", FormattableString.Invariant($"{fire.Size}"));
        Set(flame, "strength", FormattableString.Invariant($"{fire.Strength}"));
        if (fire.Halo > 0) Set(flame, "halo", FormattableString.Invariant($"{fire.Halo}"));
        return flame;
    }

    private static Markup Copy(Markup element)
    {
        var copy = new Markup(element.Name, element.Line) { Text = element.Text };
        copy.Attributes.AddRange(element.Attributes);
        return copy;
    }

    private static void Set(Markup element, string name, string value) => element.Attributes.Add(new(name, value, element.Line));

    /// <summary>Only meshes count for light, and the templates that bring them; all else is checked with the packs.</summary>
    private byte[] BakeLight()
    {
        _files.Where(file => file.Key.EndsWith(MeshFile.Ending, StringComparison.Ordinal)).AsParallel()
            .ForAll(file => _setting.FindAsset(file.Key, typeof(Mesh)));
        var reader = new ContentReader(
            (path, type) => type == typeof(Mesh) || type == typeof(Template) ? _setting.FindAsset(path, type) : null, _ => { });
        // Whoever asks for the light may be reading other files, which would hold up the references in this one. So it
        // is read on a thread of its own.
        Task<List<SceneObject>> reading = Task.Factory.StartNew(() => reader.ReadObjects(_file, _markup), TaskCreationOptions.LongRunning);
        var light = new SceneLight(reading.Result, _setting.ComesAndGoes);
        return WorkshopCache.GetOrMake($"{CodeFingerprint.Of(typeof(SceneLight))}\n{light.Recipe}", () => LightMapFile.Write(light.Bake()));
    }
}
