using System.Reflection;

namespace Rendmark.PackBuilder;

/// <summary>A field whose type says that it is never null must be set by the content.</summary>
public sealed class FieldCheck(IReadOnlyList<ContentFile> files, Origins origins)
{
    private readonly NullabilityInfoContext _nullability = new();

    // Whoever copies a template may set what it leaves open, so such a template is judged in its copies.
    private readonly HashSet<string?> _copied =
        [.. files.SelectMany(file => file.All<Component>().Select(origins.FileOf).Where(origin => origin != file.Path))];

    public void Run(ContentFile file)
    {
        if (_copied.Contains(file.Path)) return;
        foreach (ContentPart part in file.Parts.Where(part => origins.FileOf(part.Thing) != null))
        {
            string copy = origins.FileOf(part.Thing) == file.Path || part.Thing is not Component ? "" : $" in {file.Path}";
            foreach ((FieldInfo field, object? value) in part.Fields)
            {
                if (value == null && _nullability.Create(field).ReadState == NullabilityState.NotNull)
                    origins.Report(part, $"{part.Thing.GetType().Name}{copy} needs a value for {field.Name.TrimStart('_')}.");
            }
        }
    }
}
