namespace Orvik.Qelm;

/// <summary>Counts one kind of action on a hero's portrait. It shows only while there is something to count.</summary>
public sealed class UIHeroActionIcon : Component
{
    private const float PunchSeconds = 1;

    public ActionIconType ActionType;
    public Graphic IconImage = null!;
    public Label ActionTotalText = null!;

    /// <summary>The number stands before the sign, and needs a place of its own in the row.</summary>
    private const float NumberWidth = 20;

    private static readonly Vector3 s_animateScale = new(1.5f);

    private int _actionTotal;

    public int ActionTotal => _actionTotal;

    public void SyncTo(bool toAnimate)
    {
        Reset();
        if (_actionTotal > 1) ActionTotalText.Text = "x" + OrvikTools.GetNumeralString(_actionTotal);
        Object.IsSwitchedOn = _actionTotal > 0;
        if (toAnimate) Tween.Punch(IconImage.Transform, s_animateScale, PunchSeconds);
    }

    public void Reset()
    {
        ActionTotalText.Text = "";
        Object.IsSwitchedOn = false;
    }

    public void SetSignWidth(float width)
    {
        var sign = (LayoutRect)IconImage.Transform;
        sign.Size = sign.Size with { X = width };
        var place = (LayoutRect)Transform;
        place.Size = place.Size with { X = _actionTotal > 1 ? NumberWidth + width : width };
    }

    /// <summary>One action more or less.</summary>
    public void UpdateIcon(bool addToIcon, bool animateIcon)
    {
        _actionTotal = Math.Max(0, _actionTotal + (addToIcon ? 1 : -1));
        SyncTo(addToIcon && animateIcon);
    }

    public void ClearIcon()
    {
        _actionTotal = 0;
        SyncTo(toAnimate: false);
    }
}
