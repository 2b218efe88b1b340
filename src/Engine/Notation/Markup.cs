using System.Xml;

namespace Rendmark.Engine.Notation;

/// <summary>One element of a content file, as it was written. Nothing in it is understood yet.</summary>
public sealed class Markup(string name, int line)
{
    /// <summary>"&lt;?line 12?&gt;" in a file that a program wrote: what follows came from that line of the author's file.</summary>
    internal const string LineInstruction = "line";

    private static readonly XmlReaderSettings Settings = new()
    {
        IgnoreComments = true,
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
        int shift = 0;
        Markup root = ReadElement(reader, (IXmlLineInfo)reader, ref shift);
        while (reader.Read()) { }
        return root;
    }

    private static Markup ReadElement(XmlReader reader, IXmlLineInfo place, ref int shift)
    {
        var element = new Markup(reader.Name, place.LineNumber + shift);
        bool isEmpty = reader.IsEmptyElement;
        while (reader.MoveToNextAttribute())
            element.Attributes.Add(new(reader.Name, reader.Value, place.LineNumber + shift));
        if (isEmpty) return element;

        while (reader.Read() && reader.NodeType != XmlNodeType.EndElement)
        {
            if (reader.NodeType == XmlNodeType.Element) element.Children.Add(ReadElement(reader, place, ref shift));
            else if (reader.NodeType != XmlNodeType.ProcessingInstruction) element.Text += reader.Value.Trim();
            else if (reader.Name == LineInstruction && int.TryParse(reader.Value, CultureInfo.InvariantCulture, out int line))
                shift = line - place.LineNumber;
        }
        return element;
    }
}
