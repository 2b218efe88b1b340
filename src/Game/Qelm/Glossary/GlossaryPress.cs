namespace Orvik.Qelm.Glossary;

/// <summary>
/// Sits on a text with links to the glossary. A tap on one tells its gist; holding it fills a ring under the pointer, then opens
/// its entry.
/// </summary>
public class GlossaryPress : Component, IPointerPress
{
    // Seconds since the press
    private const float SearchAt = 0.25f;
    private const float RingAt = 0.5f;
    private const float OpenAt = 1.5f;

    private bool _holdingTerm;
    private float _holdTime;
    private GlossaryTermModel? _foundTerm;

    private static UIGlossaryRing Ring => UIGame.Instance.Find<UIGlossaryRing>();

    protected static UIGlossaryTip Tip => UIGame.Instance.Find<UIGlossaryTip>();

    protected Label Text => Get<Label>()!;

    public void OnPointerDown(PointerEvent pointer) => (_holdingTerm, _holdTime, _foundTerm) = (pointer.Button == 0, 0, null);

    /// <summary>
    /// Whoever lets go of a link before its entry opens gets its gist, and is told to hold it longer. A slow computer may make a
    /// long press of any tap.
    /// </summary>
    public void OnPointerUp(PointerEvent pointer)
    {
        if (_holdingTerm && FindTerm() is { } term) Tip.Show(term, Text, Text.CoverOfLink(Text.LinkAt(Pointer.Position)));
        EndHold();
    }

    public string? GetTermIDFromLink() => Text.LinkIdAt(Pointer.Position);

    protected override void OnUpdate()
    {
        if (!_holdingTerm) return;
        _holdTime += Clock.FrameTime;
        if (_holdTime > SearchAt && _foundTerm == null) SearchTerm();
        if (_foundTerm == null || _holdTime <= RingAt) return;
        if (_holdTime <= OpenAt) Ring.GlossaryLoadAnimation((_holdTime - RingAt) / (OpenAt - RingAt));
        else
        {
            EndHold();
            // The word may stand in the tip itself.
            Tip.Hide();
            UIGame.Instance.Glossary.ShowTerm(_foundTerm);
        }
    }

    protected override void OnDisabled() => EndHold();

    private GlossaryTermModel? FindTerm() => GetTermIDFromLink() is { } id ? UserCollectionManager.GetGlossaryTerm(id) : null;

    private void SearchTerm()
    {
        _foundTerm = FindTerm();
        if (_foundTerm != null) return;
        OrvikDebug.Log("Term not found, end hold event");
        EndHold();
    }

    private void EndHold()
    {
        if (_holdingTerm && UIGame.IsInitialized) Ring.ClearGlossaryLoad();
        _holdingTerm = false;
    }
}
