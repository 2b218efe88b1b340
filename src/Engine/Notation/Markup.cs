using System.Xml;

namespace Rendmark.Engine.Notation;

/// <summary>One element of a content file, as it was written. Nothing in it is understood yet.</summary>
public sealed class Markup(string name, int line)
{
    private static readonly XmlReaderSettings Settings = new()
    {
        IgnoreComments = true,
        IgnoreProcessingInstructions = true,
        IgnoreWhitespace = true,
    };

    public string Name { get; } = name;

    public int Line { get; } = line;

    public List<MarkupAttribute> Attributes { get; } = [];

    public List<Markup> Children { get; } = [];

    /// <summary>What stands between the tags, without blanks at its ends.</summary>
    public string Text { get; set; } = "";

    /// <summary>The value of an attribute with exactly this name; null when there is none.</summary>
    public string? this[string name]
    {
        get
        {
            foreach (MarkupAttribute attribute in Attributes)
                if (attribute.Name == name) return attribute.Value;
            return null;
        }
    }

    /// <summary>Reads a whole file and returns its root. Broken XML throws an <see cref="XmlException"/>.</summary>
    public static Markup Parse(Stream stream)
    {
        using XmlReader reader = XmlReader.Create(stream, Settings);
        reader.MoveToContent();
        Markup root = ReadElement(reader, (IXmlLineInfo)reader);
        while (reader.Read()) { }
        return root;
    }

    private static Markup ReadElement(XmlReader reader, IXmlLineInfo place)
    {
        var element = new Markup(reader.Name, place.LineNumber);
        bool isEmpty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute())
            element.Attributes.Add(new(reader.Name, reader.Value, place.LineNumber));
        if (isEmpty) return element;

        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element) element.Children.Add(ReadElement(reader, place));
            else element.Text += reader.Value.Trim();
        }
        return element;
    }
}
