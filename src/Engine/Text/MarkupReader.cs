/*
 * Splits tagged source into plain text, spans that each carry one format, and links. FindTags
 * first pairs all tags of the source, since an opening tag counts only once its end is found. Read
 * then walks the tags that count and keeps a list of the open ones, from which ToFormat works out
 * the format of each stretch between them. Positions in spans and links refer to the text without
 * tags, not to the source.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Rendmark.Engine.Text;

/// <summary>
/// Reads the tags of rich text: b, i, s, size, color, sprite, style and link, nested in any way. Whatever is
/// unknown or lacks its other half is no tag and shows as text.
/// </summary>
internal static partial class MarkupReader
{
    public static MarkupText Read(string source)
    {
        source = source.Replace("\r\n", "\n");
        if (!source.Contains('<')) return MarkupText.Plain(source);

        // The local functions below share these lists. Here done is the place in the source behind
        // the last tag, while text.Length is the place in the result.
        var text = new StringBuilder();
        var spans = new List<TextSpan>();
        var links = new List<TextLink>();
        var open = new List<MarkupTag>();
        int done = 0;
        foreach (MarkupTag tag in FindTags(source))
        {
            // The stretch before a tag is added before the tag opens or closes anything, so it
            // keeps the format that held until then.
            AddSpan(source.AsSpan(done, tag.Start - done), ToFormat(open));
            done = tag.Start + tag.Length;
            if (tag.Name == "sprite")
                AddSpan([MarkupText.Picture], ToFormat(open) with { Sprite = ToNumber(tag.Value) });
            else if (tag.IsEnd)
                Close(tag);
            else
                Open(tag);
        }
        AddSpan(source.AsSpan(done), ToFormat(open));
        return new(text.ToString(), spans, links);

        void Open(MarkupTag tag)
        {
            open.Add(tag);
            if (tag.Name != "link") return;
            // ToFormat reads this index for the words inside, so it must be the place that the
            // link is about to take in the list.
            tag.Link = links.Count;
            links.Add(new(tag.Value, text.Length, 0));
        }

        void Close(MarkupTag tag)
        {
            MarkupTag opening = tag.Partner!;
            // Removes this very tag, not the last one, because tags may overlap: in
            // "<b>x<i>y</b>z</i>" the z stays italic.
            open.Remove(opening);
            if (tag.Name != "link") return;
            TextLink link = links[opening.Link];
            // In "a<link=x>bc</link>" the link begins at 1 and the text is 3 long here, which
            // gives a count of 2.
            links[opening.Link] = link with { Count = text.Length - link.First };
        }

        void AddSpan(ReadOnlySpan<char> characters, TextFormat format)
        {
            // Tags side by side leave nothing between them, so there are no empty spans.
            if (characters.IsEmpty) return;
            // The span goes in before the characters, while text.Length is still its start.
            spans.Add(new(text.Length, characters.Length, format));
            text.Append(characters);
        }
    }

    [GeneratedRegex("<(?<end>/?)(?<name>b|i|s|size|color|sprite|style|link)(=(?<value>[^<>\n]+))?>", RegexOptions.IgnoreCase)]
    private static partial Regex TagPattern();

    /// <summary>The tags that count, in order.</summary>
    private static IEnumerable<MarkupTag> FindTags(string source)
    {
        var tags = new List<MarkupTag>();
        foreach (Match match in TagPattern().Matches(source))
        {
            var tag = new MarkupTag(match.Groups["name"].Value.ToLowerInvariant(), match.Groups["value"].Value,
                match.Groups["end"].Length > 0, match.Index, match.Length);
            // A tag with a bad value is left out before pairing. In "<size=big>x</size>" the end
            // then finds no partner, and both show as text.
            if (!IsSound(tag)) continue;
            // The nearest open tag of the same name gets the end, so equal tags nest from the
            // inside out.
            if (tag.IsEnd && tags.FindLast(other => IsOpen(other, tag.Name)) is { } partner)
            {
                tag.Partner = partner;
                partner.Partner = tag;
            }
            tags.Add(tag);
        }
        // Safe to judge only now, when the ends have been seen.
        return tags.Where(tag => tag.Counts);
    }

    private static bool IsOpen(MarkupTag tag, string name) => !tag.IsEnd && tag.Partner == null && tag.Name == name;

    private static bool IsSound(MarkupTag tag)
    {
        // A sprite stands alone and has no end tag.
        if (tag.IsEnd) return tag.Value == "" && tag.Name != "sprite";
        return tag.Name switch
        {
            "b" or "i" or "s" => tag.Value == "",
            "size" => ToSize(tag.Value) > 0,
            "color" => StyleSheet.TryReadColor(tag.Value, out _),
            "sprite" => int.TryParse(tag.Value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _),
            "style" => StyleSheet.FindFormat(tag.Value) != null,
            _ => tag.Value != "",
        };
    }

    private static TextFormat ToFormat(List<MarkupTag> open)
    {
        var format = new TextFormat();
        // Goes from the outermost tag inwards, so later ones win: 30 inside 20 gives 30, and 20
        // again once the inner tag is closed. A style works on what the tags before it have set.
        foreach (MarkupTag tag in open)
        {
            format = tag.Name switch
            {
                "b" => format with { IsBold = true },
                "i" => format with { IsItalic = true },
                "s" => format with { IsStruck = true },
                "size" => format with { Size = ToSize(tag.Value) },
                "color" when StyleSheet.TryReadColor(tag.Value, out Color color) => format with { Color = color },
                "style" when StyleSheet.FindFormat(tag.Value) is { } change => change(format),
                "link" => format with { Link = tag.Link },
                _ => format,
            };
        }
        return format;
    }

    /// <summary>
    /// Does not throw for tags that passed IsSound, which tests with the same number style and
    /// culture. Change both together.
    /// </summary>
    private static int ToNumber(string text) => int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    /// <summary>
    /// Takes digits and a point, but no sign, space or exponent. What cannot be read, or is 1000 or
    /// more, gives 0, which IsSound turns down.
    /// </summary>
    private static float ToSize(string text) =>
        float.TryParse(text, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out float size) && size < 1000 ? size : 0;
}
