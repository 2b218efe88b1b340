using System.Reflection;
using System.Xml;

namespace Rendmark.Engine.Notation;

/// <summary>
/// Turns content files into scene objects and data assets. Each unknown class, field, handler or reference is
/// reported with its file and line; the rest of the file is read all the same.
/// </summary>
/// <param name="listFolder">The paths of all assets in a folder, for lists that take them all.</param>
public sealed class ContentReader(
    Func<string, Type, object?> findAsset, Action<ContentProblem> report, Func<string, IEnumerable<string>>? listFolder = null)
{
    /// <summary>
    /// Says what is wrong with a value that reads well but names something unknown, such as a sound; null when all is
    /// well. Only the pack builder asks: players' programs may read content before the tables that it names.
    /// </summary>
    public static Func<FieldInfo, object, string?>? FindFault { get; set; }

    /// <summary>Hears of each component and record that is made, with its file and line. Only the pack builder listens.</summary>
    public static Action<object, string, int>? Created { get; set; }

    /// <summary>The element tree of a file; null, and reported, when it is no XML.</summary>
    public Markup? Parse(string file, Stream stream)
    {
        try
        {
            return Markup.Parse(stream);
        }
        catch (XmlException error)
        {
            report(new ContentProblem(file, error.LineNumber, error.Message));
            return null;
        }
    }

    /// <summary>The root objects of a scene, or the one object of a template. They are outside every scene still.</summary>
    public List<SceneObject> ReadObjects(string file, Markup root)
    {
        var scope = new ContentScope(file, findAsset, report, listFolder);
        var reader = new ObjectReader(scope);
        List<Markup> elements = root.Name == "Scene" ? root.Children : [root];
        return Linking.Do(() =>
        {
            List<SceneObject> made = elements.ConvertAll(reader.ReadRoot);
            scope.Finish();
            return made;
        });
    }

    /// <summary>
    /// A data asset; null, and reported, when the root names no class of one. It is announced before its fields are
    /// read, since other assets may lead back to it.
    /// </summary>
    public Asset? ReadAsset(string file, Markup root, Action<Asset> announce)
    {
        var scope = new ContentScope(file, findAsset, report, listFolder);
        var reader = new FieldReader(scope);
        return Linking.Do(() =>
        {
            var asset = (Asset?)reader.ReadRecord(root, root.Name, typeof(Asset), made => announce((Asset)made));
            scope.Finish();
            return asset;
        });
    }
}
