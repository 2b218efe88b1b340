namespace Rendmark.Engine.Text;

/// <summary>A tag as found in a text. It only counts when its other half is there too.</summary>
internal sealed class MarkupTag(string name, string value, bool isEnd, int start, int length)
{
    public string Name => name;
    public string Value => value;
    public bool IsEnd => isEnd;
    public int Start => start;
    public int Length => length;

    /// <summary>The opening tag that this one ends, and the other way round.</summary>
    public MarkupTag? Partner { get; set; }

    /// <summary>The index of the link that the tag opens.</summary>
    public int Link { get; set; } = -1;

    public bool Counts => Partner != null || name == "sprite";
}
