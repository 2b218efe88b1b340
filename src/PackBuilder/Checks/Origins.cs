using System.Runtime.CompilerServices;
using Rendmark.Engine.Notation;

namespace Rendmark.PackBuilder;

/// <summary>Remembers where each component and record was written, for mistakes that show only when all is read.</summary>
public sealed class Origins(Action<ContentProblem> report)
{
    private readonly ConditionalWeakTable<object, Origin> _origins = [];

    public void Note(object thing, string file, int line) => _origins.AddOrUpdate(thing, new Origin(file, line));

    /// <summary>The asset path of the file; null for what code has made, such as the initial value of a field.</summary>
    public string? FileOf(object thing) => _origins.TryGetValue(thing, out Origin? origin) ? origin.File : null;

    /// <summary>Reports at the line of the part, or else of the nearest thing around it that has one.</summary>
    public void Report(ContentPart part, string message)
    {
        ContentPart at = part;
        while (FileOf(at.Thing) == null && at.Owner != null) at = at.Owner;
        Origin origin = _origins.TryGetValue(at.Thing, out Origin? known) ? known : new Origin(part.AssetPath, 0);
        report(new ContentProblem(origin.File, origin.Line, message));
    }

    private sealed record Origin(string File, int Line);
}
