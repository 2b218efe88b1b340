/*
 * Checks what authors wrote in one file and sends each problem, with the line of its element, to
 * the callback. Reading then goes on with a fallback, so one run can report several mistakes.
 */
namespace Rendmark.PackBuilder.Shorthand;

/// <summary>Reads the attributes of shorthands, and reports those that are missing, unknown or nonsense.</summary>
internal sealed class Complaints(string file, Action<ContentProblem> report)
{
    public void Report(Markup element, string message) => report(new ContentProblem(file, element.Line, message));

    public string Require(Markup element, string name)
    {
        if (element[name] == null) Report(element, $"{element.Name} needs the attribute {name}.");
        // The empty string lets the caller go on writing; an attribute that is present but empty
        // isn't reported.
        return element[name] ?? "";
    }

    public T Read<T>(Markup element, string name, T otherwise) where T : struct
    {
        // Absence is silent here; only a text that can't be read as T is reported.
        if (element[name] is not { } text) return otherwise;
        if (TextValues.For(typeof(T))!(text) is T value) return value;
        Report(element, $"\"{text}\" is no {name} for {element.Name}.");
        return otherwise;
    }

    public void Allow(Markup element, params string[] names)
    {
        foreach (MarkupAttribute attribute in element.Attributes.Where(attribute => !names.Contains(attribute.Name)))
            Report(element, $"{element.Name} has no attribute {attribute.Name}.");
    }
}
