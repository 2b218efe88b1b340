namespace Orvik.Qelm.Glossary;

/// <summary>
/// Sits on a text with links to the glossary. Holding one fills a ring under the pointer, then opens its entry. By keys, left
/// and right choose a link, Return tells its gist, and holding or repeating Return opens the entry.
/// </summary>
public sealed class GlossaryLink : Component, IPointerPress, IKeyTarget
{
    // Seconds since the press
    private const float SearchAt = 0.25f;
    private const float RingAt = 0.5f;
    private const float OpenAt = 1.5f;

    private bool _holdingTerm;
    private float _holdTime;
    private GlossaryTermModel? _foundTerm;
    private LinkChoice? _choice;

    private static UIGlossaryRing Ring => UIGame.Instance.Find<UIGlossaryRing>();

    private static UIGlossaryTip Tip => UIGame.Instance.Find<UIGlossaryTip>();

    private Label Text => Get<Label>()!;

    private LinkChoice Choice => _choice ??= new(Text);

    public void OnPointerDown(PointerEvent pointer) => (_holdingTerm, _holdTime, _foundTerm) = (pointer.Button == 0, 0, null);

    /// <summary>Whoever only taps a link gets its gist, and is told that holding opens the whole entry.</summary>
    public void OnPointerUp(PointerEvent pointer)
    {
        if (_holdingTerm && _holdTime < RingAt && FindTerm() is { } term)
            Tip.Show(term, Text, new Area(Pointer.Position.X, Pointer.Position.Y, 0, 0));
        EndHold();
    }

    /// <summary>A text that was clicked must not keep Return from the button that leads on.</summary>
    public void OnSelected()
    {
        if (EventSystem.Current is not { } keys) return;
        if (keys.ShowsSelection) Choice.Begin();
        else keys.Selected = null;
    }

    public void OnDeselected() => Choice.End();

    public bool OnStroke(Key key)
    {
        if (key is not (Key.Return or Key.KeypadEnter or Key.Space)) return Choice.Move(key);
        if (Choice.Id is not { } id || UserCollectionManager.GetGlossaryTerm(id) is not { } term) return false;
        if (Tip.Object.IsActive) UIGame.Instance.Glossary.ShowTerm(term);
        else Tip.Show(term, Text, ScreenSpace.Cover(Text.Rect));
        return true;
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
