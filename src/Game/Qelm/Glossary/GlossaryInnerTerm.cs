/*
 * Turns a pointer click or a stroke on the chosen link in a glossary text into a jump to that
 * term. Both ways end in Follow, which looks up the link's id and hands the term to the glossary,
 * or only logs when there is no link or no term.
 */
namespace Orvik.Qelm.Glossary;

/// <summary>Sits on a text of the glossary itself. A click follows a link; left and right choose one for Return.</summary>
public sealed class GlossaryInnerTerm : Component, IPointerClick, IKeyTarget
{
    private LinkChoice? _choice;

    public bool HasLinks => Text.Layout.Links.Count > 0;

    private Label Text => Get<Label>()!;

    private LinkChoice Choice => _choice ??= new(Text);

    public string? GetTermIDFromLink() => Text.LinkIdAt(Pointer.Position);

    public void OnPointerClick(PointerEvent pointer) => Follow(GetTermIDFromLink());

    public void OnSelected()
    {
        if (EventSystem.Current is { ShowsSelection: true }) Choice.Begin();
    }

    public void OnDeselected() => Choice.End();

    public bool OnStroke(Key key)
    {
        if (key is not (Key.Return or Key.KeypadEnter or Key.Space)) return Choice.Move(key);
        // Read before End, which sets the choice back to the first link; the other way round,
        // Return would follow that one.
        string? id = Choice.Id;
        Choice.End();
        Follow(id);
        return true;
    }

    private static void Follow(string? id)
    {
        if (id == null) OrvikDebug.Log("No potential term found");
        else if (UserCollectionManager.GetGlossaryTerm(id) is { } term) UIGame.Instance.Glossary.FollowLink(term);
        else OrvikDebug.LogFormat("No term found for {0}", id);
    }
}
