/*
 * Holds a list of pooled text lines and shows or hides them together with the drawer. Lines come
 * in through AddDamageDetail; opening, closing and the arrow all end in Show, which alone sets
 * IsOpen. Reset has to run before a new sum is entered, or the old lines stay in front of it.
 */
namespace Orvik.Qelm;

/// <summary>A drawer that breaks damage down line by line. Its arrow slides it open.</summary>
public abstract class UISummaryDrawer(float arrowWhenClosed, float arrowWhenOpen) : Component
{
    public PrefabPool PoolDamageDetails = null!;
    public LayoutRect ImageArrow = null!;
    public LayoutRect ButtonSummaryArrow = null!;

    private readonly List<Label> _damageDetails = [];

    public bool IsOpen { get; private set; }

    protected int LineCount => _damageDetails.Count;

    /// <summary>Closes the drawer and gives all lines back.</summary>
    public void Reset()
    {
        if (IsOpen) CloseDrawer();
        foreach (Label line in _damageDetails) PoolDamageDetails.Return(line.Object);
        _damageDetails.Clear();
        Object.IsSwitchedOn = false;
    }

    public void OpenDrawer() => Show(isOpen: true);

    public void CloseDrawer() => Show(isOpen: false);

    public void AddDamageDetail(string text)
    {
        // A new line stays hidden until the next Show, even if the drawer is already open. If the
        // pool gives none, the text is dropped and LineCount does not grow.
        if (PoolDamageDetails.Spawn<Label>(active: false) is not { } line) return;
        line.Text = text;
        line.Object.MoveToLast();
        _damageDetails.Add(line);
    }

    public void OnArrowButtonClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        Show(!IsOpen);
    }

    protected static string Plus(int damage) => $"<color=green>+{damage}</color>";

    /// <summary>
    /// Zero gets neither sign nor colour: 3 becomes a red -3, but 0 stays a plain 0.
    /// </summary>
    protected static string Minus(int damage) => damage == 0 ? "0" : $"<color=red>-{damage}</color>";

    private void Show(bool isOpen)
    {
        IsOpen = isOpen;
        ImageArrow.LocalScale = ImageArrow.LocalScale with { X = isOpen ? -1 : 1 };
        ButtonSummaryArrow.LocalPosition = ButtonSummaryArrow.LocalPosition with { X = isOpen ? arrowWhenOpen : arrowWhenClosed };
        foreach (Label line in _damageDetails) line.Object.IsSwitchedOn = isOpen;
        Object.IsSwitchedOn = isOpen;
    }
}
