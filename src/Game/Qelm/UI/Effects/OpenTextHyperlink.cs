namespace Orvik.Qelm;

/// <summary>Colours the link under the pointer and opens its page with a click.</summary>
public sealed class OpenTextHyperlink : Component, IPointerClick
{
    public bool doesColorChangeOnHover = true;
    public Color hoverColor = Color.FromBytes(60, 120, 255);

    private Label? pRichText;
    private int pCurrentLink = -1;
    private List<Color[]> pOriginalVertexColors = [];

    public bool isLinkHighlighted => pCurrentLink >= 0;

    protected override void OnCreated() => pRichText = Get<Label>();

    protected override void OnLateUpdate()
    {
        int link = LinkAt(Pointer.Position);
        if (link == pCurrentLink) return;
        if (isLinkHighlighted) SetLinkToColor(pCurrentLink, (character, corner) => pOriginalVertexColors[character][corner]);
        pOriginalVertexColors = [];
        pCurrentLink = link;
        if (isLinkHighlighted && doesColorChangeOnHover) pOriginalVertexColors = SetLinkToColor(link, (_, _) => hoverColor);
    }

    /// <summary>Ids come from texts; the browser front refuses what is no address of a page.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        int link = LinkAt(pointer.Position);
        if (link >= 0) Browser.Open(pRichText!.Layout.Links[link].Id);
    }

    private int LinkAt(Vector2 point) => pRichText.Exists() ? pRichText.LinkAt(point) : -1;

    /// <summary>Paints each character of a link, asked by its place in the link and by corner, and returns the colours before.</summary>
    private List<Color[]> SetLinkToColor(int linkIndex, Func<int, int, Color> colorForLinkAndVertex)
    {
        List<Color[]> before = [];
        // The text may have changed under the pointer.
        if (linkIndex >= pRichText!.Layout.Links.Count) return before;
        TextLink link = pRichText.Layout.Links[linkIndex];
        Color[] corners = pRichText.Corners;
        for (int character = 0; character < link.Count; character++)
        {
            Span<Color> own = corners.AsSpan((link.First + character) * 4, 4);
            before.Add(own.ToArray());
            for (int corner = 0; corner < 4; corner++) own[corner] = colorForLinkAndVertex(character, corner);
        }
        pRichText.ShowCorners();
        return before;
    }
}
