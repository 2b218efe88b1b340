using System.Reflection;
using Rendmark.Engine.Notation;

namespace Rendmark.PackBuilder;

/// <summary>
/// Knows the names that content may use without referring to a file: terms, sound events, the styles of the interface.
/// Where content has no table of a kind at all, any name of that kind will do.
/// </summary>
public sealed class NameCheck
{
    private const string TermFieldStart = "Key";

    private readonly TermSource _terms = new("content", isGlobal: true);
    private readonly List<SoundTable> _sounds = [];
    private readonly bool _hasTerms;

    public NameCheck(string contentFolder)
    {
        foreach (string file in Directory.EnumerateFiles(contentFolder, "*.csv", SearchOption.AllDirectories))
        {
            _terms.Import(File.ReadAllText(file), ImportMode.Merge);
            _hasTerms = true;
        }
        foreach (string file in Directory.EnumerateFiles(contentFolder, "Events.xml", SearchOption.AllDirectories)) AddSounds(file);
    }

    public string? FindFault(FieldInfo field, object value) => value switch
    {
        SoundEvent { IsSet: true } sound when _sounds.Count > 0 && !_sounds.Exists(table => table.Knows(sound.Name)) =>
            $"No table of sounds has the event \"{sound}\".",
        string { Length: > 0 } name => FindFault(field, name),
        _ => null,
    };

    private string? FindFault(FieldInfo field, string name)
    {
        if (IsTerm(field)) return _hasTerms && _terms.Find(name, Languages.EnglishCode) == null ? $"No English table has the term \"{name}\"." : null;
        bool isKnownStyle = field.Name != "_style"
            || (field.DeclaringType != typeof(Label) || StyleSheet.Has(name)) && (field.DeclaringType != typeof(Panel) || Painters.Find(name) != null);
        return isKnownStyle ? null : $"There is no style called \"{name}\".";
    }

    /// <summary>Such fields are marked, or called like one: KeyName, _keyTitle.</summary>
    private static bool IsTerm(FieldInfo field) =>
        field.IsDefined(typeof(LocalizedPreviewAttribute))
        || field.DeclaringType == typeof(Label) && field.Name == "_term"
        || field.Name.TrimStart('_').StartsWith(TermFieldStart, StringComparison.OrdinalIgnoreCase);

    private void AddSounds(string file)
    {
        var reader = new ContentReader((_, _) => null, _ => { });
        using FileStream stream = File.OpenRead(file);
        if (reader.Parse(file, stream) is { } markup && reader.ReadAsset(file, markup, _ => { }) is SoundTable table) _sounds.Add(table);
    }
}
