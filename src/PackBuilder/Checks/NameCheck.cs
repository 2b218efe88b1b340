/*
 * Collects sound tables and ids from the XML files of the content folder when it is made, and then
 * judges single values. ContentCheck hooks FindFault into ContentReader while it loads on many
 * threads; this needs no lock, because only the constructor fills _sounds and _ids. The answer is
 * a message, or null for a value that passes.
 */
using System.Reflection;
using Rendmark.Engine.Notation;

namespace Rendmark.PackBuilder;

/// <summary>
/// Knows the names that content may use without referring to a file: sound events, styles of the interface, ids.
/// Where content has no table of a kind at all, any name of that kind will do.
/// </summary>
public sealed class NameCheck
{
    private readonly List<SoundTable> _sounds = [];
    private readonly HashSet<string> _ids = [];

    public NameCheck(string contentFolder)
    {
        foreach (string file in Directory.EnumerateFiles(contentFolder, "Events.xml", SearchOption.AllDirectories)) AddSounds(file);
        foreach (string file in Directory.EnumerateFiles(contentFolder, "*.xml", SearchOption.AllDirectories))
            if (file.EndsWith(".asset.xml", StringComparison.Ordinal) || file.EndsWith(".sheet.xml", StringComparison.Ordinal))
                AddIds(file);
    }

    /// <summary>
    /// A parameter that takes its value from a variable passes, since the id is not written here.
    /// Of a list, only the first unknown id is named.
    /// </summary>
    public string? FindFault(FieldInfo field, object value) => value switch
    {
        SoundEvent { IsSet: true } sound when _sounds.Count > 0 && !_sounds.Exists(table => table.Knows(sound.Name)) =>
            $"No table of sounds has the event \"{sound}\".",
        string { Length: > 0 } name => FindFault(field, name),
        Parameter<string> { VariableName: null, Value: { Length: > 0 } id } when IsId(field) => FindUnknownId(id),
        IEnumerable<string> names when IsId(field) => names.Select(FindUnknownId).FirstOrDefault(fault => fault != null),
        _ => null,
    };

    private string? FindFault(FieldInfo field, string name)
    {
        if (IsId(field)) return FindUnknownId(name);
        // Only a _style declared by Label or Panel can fail: the first must be in StyleSheet, the
        // second must be found by Painters. Each of the two lines lets the other's class pass.
        bool isKnownStyle = field.Name != "_style"
            || (field.DeclaringType != typeof(Label) || StyleSheet.Has(name))
            && (field.DeclaringType != typeof(Panel) || Painters.Find(name) != null);
        return isKnownStyle ? null : $"There is no style called \"{name}\".";
    }

    private static bool IsId(FieldInfo field) => field.IsDefined(typeof(DatabaseModelRefAttribute));

    private string? FindUnknownId(string id) => _ids.Count > 0 && !_ids.Contains(id) ? $"Nothing has the id \"{id}\"." : null;

    private void AddIds(string file)
    {
        if (Parse(file) is { } markup) AddIds(markup);
    }

    /// <summary>
    /// Takes ids from elements at every depth, not just from the root.
    /// </summary>
    private void AddIds(Markup element)
    {
        if (element["id"] is { } id) _ids.Add(id);
        element.Children.ForEach(AddIds);
    }

    private static Markup? Parse(string file)
    {
        // What can't be read is reported when its pack is checked.
        using FileStream stream = File.OpenRead(file);
        return new ContentReader((_, _) => null, _ => { }).Parse(file, stream);
    }

    private void AddSounds(string file)
    {
        // Faults go nowhere here, as in Parse, and a file that turns out not to be a SoundTable is
        // left out.
        var reader = new ContentReader((_, _) => null, _ => { });
        if (Parse(file) is { } markup && reader.ReadAsset(file, markup, _ => { }) is SoundTable table) _sounds.Add(table);
    }
}
