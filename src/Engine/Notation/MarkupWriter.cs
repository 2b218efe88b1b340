/*
 * Turns a tree of elements back into XML text from which Markup.Parse can recover the line
 * numbers. Write walks the tree depth first and passes one running line along by reference. GoTo
 * raises it with line breaks, and a line instruction sets it back.
 */
using System.Security;
using System.Text;

namespace Rendmark.Engine.Notation;

/// <summary>Writes elements as XML again. Each stays on its line, so that mistakes are still reported where they stand.</summary>
public static class MarkupWriter
{
    public static string Write(Markup root)
    {
        var text = new StringBuilder();
        int line = 1;
        Write(root, text, ref line);
        return text.Append('\n').ToString();
    }

    private static void Write(Markup element, StringBuilder text, ref int line)
    {
        if (element.Line < line)
        {
            line = element.Line;
            text.Append("<?").Append(Markup.LineInstruction).Append(' ').Append(line).Append("?>");
        }
        GoTo(element.Line, text, ref line);
        text.Append('<').Append(element.Name);
        foreach (MarkupAttribute attribute in element.Attributes)
        {
            GoTo(attribute.Line, text, ref line);
            text.Append(' ').Append(attribute.Name).Append("=\"").Append(SecurityElement.Escape(attribute.Value)).Append('"');
        }
        if (element.Text.Length == 0 && element.Children.Count == 0)
        {
            text.Append("/>");
            return;
        }
        // A raw line break would move the text down without raising the running line, so it
        // becomes a character reference.
        text.Append('>').Append(SecurityElement.Escape(element.Text).Replace("\n", "&#10;"));
        foreach (Markup child in element.Children) Write(child, text, ref line);
        text.Append("</").Append(element.Name).Append('>');
    }

    private static void GoTo(int wanted, StringBuilder text, ref int line)
    {
        for (; line < wanted; line++) text.Append('\n');
    }
}
