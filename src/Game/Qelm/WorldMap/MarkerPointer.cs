/*
 * Shows a marker's face and turns an arrow towards it; a click moves the camera there.
 * MarkerPointers calls PointTo in each late update for the pointers it uses and switches off the
 * rest, so one pointer may change markers between frames.
 */
namespace Orvik.Qelm.WorldMap;

/// <summary>Stands at the window's edge for a marker beyond it, and leads there.</summary>
public sealed class MarkerPointer : Component
{
    private const float LookSeconds = 0.6f;

    public Panel Face = null!;

    /// <summary>Points down while it isn't turned.</summary>
    public Panel Arrow = null!;

    private DestinationNode? _marker;

    private static WorldMapSceneController Map => WorldMapSceneController.Instance;

    public void PointTo(DestinationNode marker)
    {
        _marker = marker;
        Object.IsSwitchedOn = true;
        Face.Detail = marker.ImageFace.Detail;
        Vector2 way = ScreenSpace.Cover(marker.ImageMarker.Rect).Center - ScreenSpace.Cover(Arrow.Rect).Center;
        // The angle is measured from straight down: a way of (0, -1) gives 0 degrees, (1, 0) gives
        // 90.
        Arrow.Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y)));
    }

    public void OnClicked()
    {
        if (!Map.IsAtRest || _marker == null) return;
        AudioController.Post(AudioConstants.WORLDMAP_CLICK);
        Map.CameraWorld?.FocusOn(_marker.Transform.Position, LookSeconds);
    }
}
