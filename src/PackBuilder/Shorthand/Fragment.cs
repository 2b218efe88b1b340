using System.Security;
using System.Text;

namespace Rendmark.PackBuilder.Shorthand;

/// <summary>Makes the elements that a shorthand stands for. They get its line, so that mistakes are reported there.</summary>
internal static class Fragment
{
    private const string Slot = "Slot";

    /// <summary>Reads elements from a text. Each &lt;Slot/&gt; in it gives way to the next list of elements.</summary>
    public static List<Markup> Write(this Markup source, FormattableString text, params IEnumerable<Markup>[] slots)
    {
        object?[] values = Array.ConvertAll(text.GetArguments(), value => value is string word ? SecurityElement.Escape(word) : value);
        string xml = string.Format(CultureInfo.InvariantCulture, text.Format, values);
        Markup read = Markup.Parse(new MemoryStream(Encoding.UTF8.GetBytes($"<Fragment>{xml}</Fragment>")));
        return Fill(read, source.Line, new Queue<IEnumerable<Markup>>(slots)).Children;
    }

    /// <summary>The same element with other children, or without some attributes.</summary>
    public static Markup With(this Markup element, IEnumerable<Markup> children, params string[] without)
    {
        var copy = new Markup(element.Name, element.Line) { Text = element.Text };
        copy.Attributes.AddRange(element.Attributes.Where(attribute => !without.Contains(attribute.Name)));
        copy.Children.AddRange(children);
        return copy;
    }

    /// <summary>Gives the element an attribute, unless it has one of that name or there is no value.</summary>
    public static Markup Default(this Markup element, string name, string? value)
    {
        if (value != null && element[name] == null) element.Attributes.Add(new(name, value, element.Line));
        return element;
    }

    /// <summary>Hands the source's attributes on, but for those that the shorthand has used itself.</summary>
    public static Markup Inherit(this Markup element, Markup source, params string[] used)
    {
        element.Attributes.AddRange(source.Attributes.Where(attribute => !used.Contains(attribute.Name)));
        return element;
    }

    public static IEnumerable<Markup> Named(this Markup element, string name) => element.Children.Where(child => child.Name == name);

    public static IEnumerable<Markup> Descendants(this Markup element) =>
        element.Children.SelectMany(child => child.Descendants().Prepend(child));

    private static Markup Fill(Markup element, int line, Queue<IEnumerable<Markup>> slots)
    {
        var made = new Markup(element.Name, line) { Text = element.Text };
        foreach (MarkupAttribute attribute in element.Attributes) made.Attributes.Add(new(attribute.Name, attribute.Value, line));
        foreach (Markup child in element.Children)
            made.Children.AddRange(child.Name == Slot ? slots.Dequeue() : [Fill(child, line, slots)]);
        return made;
    }
}
