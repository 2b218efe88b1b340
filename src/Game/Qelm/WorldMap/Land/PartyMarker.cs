namespace Orvik.Qelm.WorldMap;

/// <summary>Stands where the party is, and walks after it from point to point.</summary>
public sealed class PartyMarker : Component
{
    private const float StepSeconds = 0.55f;

    private TravelPoint? _point;

    protected override void OnLateUpdate()
    {
        TravelPoint? point = TravelPointController.Instance.CurrentPoint;
        if (point == _point || point == null) return;
        Tween.CancelAll(Object);
        if (_point == null) Transform.LocalPosition = point.Transform.LocalPosition;
        else Tween.MoveLocal(Transform, point.Transform.LocalPosition, StepSeconds).Ease(Curve.InOutSine);
        _point = point;
    }
}
