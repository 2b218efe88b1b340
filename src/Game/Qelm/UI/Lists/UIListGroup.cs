namespace Orvik.Qelm;

/// <summary>One group of a list: a heading, and below it a grid of tiles or a line that says there are none.</summary>
public sealed class UIListGroup : Component
{
    public SceneObject Grid = null!;
    public SceneObject NoneHeader = null!;

    /// <summary>Jumps to the group, and is lit while the group heads the window.</summary>
    public Toggle? Tab;

    private readonly List<UIItemMiniView> _views = [];

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<UIItemMiniView> Views => _views;

    public void Add(UIItemMiniView view)
    {
        _views.Add(view);
        view.Object.SetParent(Grid, keepWorldPlace: false);
        view.Object.IsSwitchedOn = true;
    }

    /// <summary>The tile's pool takes it away.</summary>
    public void Remove(UIItemMiniView view) => _views.Remove(view);

    /// <summary>The tiles' pools take them away.</summary>
    public void Clear() => _views.Clear();

    public UIItemMiniView? Find(IItemDetails details) => _views.Find(view => view.IsModel(details));

    public void SetNoneHeader()
    {
        NoneHeader.IsSwitchedOn = _views.Count == 0;
        Grid.IsSwitchedOn = _views.Count > 0;
    }

    /// <summary>Tiles that compare equal keep their order.</summary>
    public void SortViews(Comparison<UIItemMiniView> comparison)
    {
        UIItemMiniView[] sorted = [.. _views.Order(Comparer<UIItemMiniView>.Create(comparison))];
        _views.Clear();
        _views.AddRange(sorted);
        foreach (UIItemMiniView view in sorted) view.Object.MoveToLast();
    }
}
