using System.Xml;
using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Assets;

/// <summary>
/// Files that hold many small assets, such as all trinkets. Each element answers as if it were a file of its own, in a
/// folder called like the sheet, by its name or else its id.
/// </summary>
internal sealed class AssetSheets
{
    public const string Ending = ".sheet";

    private readonly Dictionary<string, (string Sheet, Markup Element)> _assets = [];

    public AssetSheets(IFileSource files, Action<ContentProblem> report)
    {
        foreach (string path in files.Paths)
            if (path.EndsWith(Ending, StringComparison.Ordinal)) Read(files, path, report);
    }

    public IReadOnlyCollection<string> Paths => _assets.Keys;

    public Markup? Find(string path) => _assets.GetValueOrDefault(path).Element;

    /// <summary>Where an author finds the asset.</summary>
    public string FileOf(string path) => _assets.TryGetValue(path, out (string Sheet, Markup) found) ? found.Sheet : path;

    private void Read(IFileSource files, string sheet, Action<ContentProblem> report)
    {
        try
        {
            foreach (Markup element in Markup.Parse(new MemoryStream(files.Read(sheet))).Children)
            {
                string name = element["name"] ?? element["id"] ?? "";
                if (_assets.TryAdd($"{sheet[..^Ending.Length]}/{name}.asset", (sheet, element))) continue;
                report(new ContentProblem(sheet, element.Line, $"The name \"{name}\" is taken already."));
            }
        }
        catch (Exception error) when (error is XmlException or IOException or InvalidDataException)
        {
            report(new ContentProblem(sheet, (error as XmlException)?.LineNumber ?? 0, error.Message));
        }
    }
}
