using Rendmark.Look;

namespace Orvik.Qelm.Glossary;

/// <summary>Sits on a text of the glossary itself. A click follows a link; left and right choose one for Return.</summary>
public sealed class GlossaryInnerTerm : Component, IPointerClick, IKeyTarget
{
    private const int CornersOfLetter = 4;

    private int _chosenLink;

    private Label Text => Get<Label>()!;

    public string? GetTermIDFromLink() => Text.LinkIdAt(Pointer.Position);

    public void OnPointerClick(PointerEvent pointer) => Follow(GetTermIDFromLink());

    public void OnSelected()
    {
        if (EventSystem.Current is { ShowsSelection: true }) TryChoose(0);
    }

    public void OnDeselected() => Text.ResetCorners();

    public bool OnStroke(Key key)
    {
        if (key is Key.Left or Key.Right) return TryChoose(_chosenLink + (key == Key.Left ? -1 : 1));
        if (key is not (Key.Return or Key.KeypadEnter or Key.Space)) return false;
        Follow(_chosenLink < Text.Layout.Links.Count ? Text.Layout.Links[_chosenLink].Id : null);
        _chosenLink = 0;
        return true;
    }

    private bool TryChoose(int index)
    {
        if (index < 0 || index >= Text.Layout.Links.Count) return false;
        _chosenLink = index;
        TextLink link = Text.Layout.Links[index];
        Text.ResetCorners();
        Text.Corners.AsSpan(link.First * CornersOfLetter, link.Count * CornersOfLetter).Fill(Palette.Ember.ToColor());
        Text.ShowCorners();
        return true;
    }

    private static void Follow(string? id)
    {
        if (id == null) OrvikDebug.Log("No potential term found");
        else if (UserCollectionManager.GetGlossaryTerm(id) is { } term) UIGame.Instance.Glossary.FollowLink(term);
        else OrvikDebug.LogFormat("No term found for {0}", id);
    }
}
