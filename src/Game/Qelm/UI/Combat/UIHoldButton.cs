namespace Orvik.Qelm;

/// <summary>
/// Makes a plus or minus button repeat while it is held, faster and faster. A long press goes to the limit, which the
/// receiver knows.
/// </summary>
public sealed class UIHoldButton : Component
{
    private const int ToTheLimit = 999;

    /// <summary>How long the button was held when the pace changes, and the pause from then on.</summary>
    private static readonly (float Held, Wait Pause)[] Paces =
    [
        (2, Wait.Seconds(0.05f)), (1, Wait.Seconds(0.1f)), (0.5f, Wait.Seconds(0.25f)), (0.25f, Wait.Seconds(0.4f)),
        (0, Wait.Seconds(0.5f)),
    ];

    private const float LongPress = 5;

    private bool _isChangingQty;
    private float _initPressedTime;
    private Routine? _routine;
    private Button? _myButton;

    /// <summary>Told by how much the player wants to change the number.</summary>
    public Action<int>? OnChangeQty { get; private set; }

    public void SetupHoldButton(Action<int> onChangeQty)
    {
        OnChangeQty = onChangeQty;
        _myButton ??= Get<Button>();
    }

    /// <summary>Layouts bind the button's press to this.</summary>
    public void OnBtnDown()
    {
        if (OnChangeQty == null || _myButton is not { IsUsable: true }) return;
        _isChangingQty = true;
        _initPressedTime = Clock.Now;
        _routine = Start(RepeatRoutine());
    }

    /// <summary>Layouts bind the button's release to this.</summary>
    public void OnBtnUp()
    {
        _isChangingQty = false;
        _routine?.Stop();
    }

    private IEnumerator RepeatRoutine()
    {
        while (_isChangingQty && _myButton!.IsUsable)
        {
            float held = Clock.Now - _initPressedTime;
            if (held >= LongPress)
            {
                OnChangeQty!(ToTheLimit);
                yield break;
            }
            OnChangeQty!(1);
            yield return Array.Find(Paces, pace => held >= pace.Held).Pause;
        }
    }
}
