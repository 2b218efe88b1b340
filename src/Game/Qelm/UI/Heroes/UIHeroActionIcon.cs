namespace Orvik.Qelm;

/// <summary>Counts one kind of action on a hero's portrait. It shows only while there is something to count.</summary>
public sealed class UIHeroActionIcon : Component
{
    private const float PunchSeconds = 1;

    public ActionIconType ActionType;
    public Graphic IconImage = null!;
    public Label ActionTotalText = null!;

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
