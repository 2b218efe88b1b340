namespace Orvik.Core;

/// <summary>
/// What players see of the hub's darkening: the screen behind a dialog goes dim and out of focus, softly, and stays so
/// from one message to the next.
/// </summary>
public sealed class UIDarkness : Component
{
    private const float InSeconds = 0.22f;
    private const float OutSeconds = 0.14f;

    [Saved] private Canvas _darkening = null!;

    /// <summary>Switched on only while it shows, since it takes its picture of the screen then.</summary>
    [Saved] private OpacityGroup _veil = null!;

    private bool _isOn;

    protected override void OnLateUpdate()
    {
        if (_darkening.Enabled) StandBehindDialog();
        if (_isOn == _darkening.Enabled) return;
        _isOn = _darkening.Enabled;
        _veil.BlocksPointer = _isOn;
        Tween.CancelAll(_veil.Object);
        if (_isOn)
        {
            _veil.Object.IsSwitchedOn = true;
            Tween.Alpha(_veil, 1, InSeconds).Ease(Curve.OutCubic);
        }
        else Tween.Alpha(_veil, 0, OutSeconds).Ease(Curve.InCubic).Then(() => _veil.Object.IsSwitchedOn = false);
    }

    private void StandBehindDialog()
    {
        SceneObject layer = _darkening.Object.Parent!;
        if (Object.Parent == layer && Object.SiblingIndex == _darkening.Object.SiblingIndex + 1) return;
        Object.SetParent(layer, keepWorldPlace: false);
        Object.MoveToFirst();
        _darkening.Object.MoveToFirst();
    }
}
