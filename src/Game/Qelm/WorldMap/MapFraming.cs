namespace Orvik.Qelm.WorldMap;

/// <summary>Keeps the camera's view on the map, in a window of any shape.</summary>
public sealed class MapFraming : Component
{
    /// <summary>How near the camera begins, by the nearest of these shapes of the window.</summary>
    private static readonly (float Shape, float Zoom)[] s_firstZooms = [(4 / 3f, 0), (1.5f, 0.1f), (1.6f, 0.14f), (16 / 9f, 0.15f)];

    public GameCamera Rig = null!;
    public LayoutRect Sheet = null!;
    public Transform MapCenter = null!;

    /// <summary>The map in the world.</summary>
    public Box Bounds => Box.Around(Sheet.Position, new Vector3(Sheet.Size, 0) * Sheet.LocalScale);

    private static float Shape => Screen.Size.X / Screen.Size.Y;

    public void SetCameraOnCenter()
    {
        Rig.CancelAllMovement();
        Rig.Transform.Position = MapCenter.Position with { Z = Rig.Transform.Position.Z };
        ZoomWithinMap(s_firstZooms.MinBy(first => MathF.Abs(first.Shape - Shape)).Zoom);
    }

    protected override void OnEnabled()
    {
        Screen.Changed += OnScreenChanged;
        Rig.OnCameraMove.Add(MoveCameraCallback);
        OnScreenChanged();
    }

    protected override void OnDisabled()
    {
        Screen.Changed -= OnScreenChanged;
        Rig.OnCameraMove.Remove(MoveCameraCallback);
    }

    protected override void OnLateUpdate()
    {
        Box map = Bounds;
        Vector3 half = new Vector3(Shape, 1, 0) * Rig.Camera.OrthographicSize;
        Vector3 slack = Vector3.Max(map.Size / 2 - half, Vector3.Zero), place = Rig.Transform.Position;
        Vector3 inside = Vector3.Clamp(place, map.Center - slack, map.Center + slack) with { Z = place.Z };
        if (inside != place) Rig.Transform.Position = inside;
    }

    private static void MoveCameraCallback()
    {
        if (UIGame.IsInitialized) UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
    }

    private void OnScreenChanged() => ZoomWithinMap(Rig.ZoomPercent);

    /// <summary>From farthest away the map still fills the window.</summary>
    private void ZoomWithinMap(float zoom)
    {
        Rig.OrthoSizeMax = MathF.Min(Bounds.Size.Y, Bounds.Size.X / Shape) / 2;
        Rig.SetZoomTo(zoom);
    }
}
