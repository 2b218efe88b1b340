namespace Rendmark.Engine.Interface;

/// <summary>
/// Places its children one after the other. Those that say how much room they need get it, or a fair part when there
/// is too little; the others keep their size.
/// </summary>
public abstract class StackGroup(int along) : LayoutGroup
{
    [Saved] private float _spacing;
    [Saved] private bool _fills;
    [Saved] private bool _isTurned;

    /// <summary>Between two children.</summary>
    public float Spacing { get => _spacing; set => Set(ref _spacing, value); }

    /// <summary>Makes every child as wide as a column, or as high as a row.</summary>
    public bool Fills { get => _fills; set => Set(ref _fills, value); }

    /// <summary>Makes a row of a column, and a column of a row.</summary>
    public bool IsTurned { get => _isTurned; set => Set(ref _isTurned, value); }

    private int Along => _isTurned ? 1 - along : along;

    public override LayoutNeed GetNeed(int axis)
    {
        float min = 0, preferred = 0;
        List<LayoutRect> children = Placed;
        foreach (LayoutRect child in children)
        {
            LayoutNeed need = child.GetNeed(axis);
            min = axis == Along ? min + need.Min : MathF.Max(min, need.Min);
            preferred = axis == Along ? preferred + need.Preferred : MathF.Max(preferred, need.Preferred);
        }
        float around = Padding.Sum(axis) + (axis == Along ? Gaps(children.Count) : 0);
        return new(min + around, preferred + around);
    }

    protected internal override void Arrange(int axis)
    {
        if (axis == Along) ArrangeAlong(Placed);
        else ArrangeAcross(Placed);
    }

    private float Gaps(int children) => _spacing * Math.Max(0, children - 1);

    private void ArrangeAlong(List<LayoutRect> children)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (LayoutRect child in children)
        {
            LayoutNeed need = child.GetNeed(Along);
            min += need.Min;
            preferred += need.Preferred;
            flexible += need.Flexible;
        }
        float room = Room(Along) - Gaps(children.Count);
        float share = preferred > min ? Numbers.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        float bonus = flexible > 0 ? MathF.Max(0, room - preferred) / flexible : 0;

        float at = Start(Along, min + (preferred - min) * share + bonus * flexible + Gaps(children.Count));
        foreach (LayoutRect child in children)
        {
            LayoutNeed need = child.GetNeed(Along);
            float size = need.Min + (need.Preferred - need.Min) * share + bonus * need.Flexible;
            child.PlaceInside(Along, at, size);
            at += size + _spacing;
        }
    }

    private void ArrangeAcross(List<LayoutRect> children)
    {
        int axis = 1 - Along;
        float room = Room(axis);
        foreach (LayoutRect child in children)
        {
            LayoutNeed need = child.GetNeed(axis);
            bool fills = _fills || need.Flexible > 0;
            float least = fills && need.IsPresentSize ? 0 : need.Min;
            float size = MathF.Max(least, fills ? room : MathF.Min(need.Preferred, room));
            child.PlaceInside(axis, Start(axis, size), size);
        }
    }
}
