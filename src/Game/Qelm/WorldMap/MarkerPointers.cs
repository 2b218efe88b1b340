namespace Orvik.Qelm.WorldMap;

/// <summary>Keeps open quests and stories in mind that lie beyond one side of the window, in a column at that side.</summary>
public sealed class MarkerPointers : Component
{
    public SceneObject Prefab = null!;
    public bool IsRight;

    private readonly List<MarkerPointer> _pointers = [];

    protected override void OnLateUpdate()
    {
        int used = 0;
        foreach (DestinationNode marker in WorldMapSceneController.Instance.DestinationNodes)
        {
            if (!marker.IsVisible || !IsBeyond(ScreenSpace.Cover(marker.ImageMarker.Rect))) continue;
            if (used == _pointers.Count) _pointers.Add(Prefab.Copy(Object).Get<MarkerPointer>()!);
            _pointers[used++].PointTo(marker);
        }
        for (; used < _pointers.Count; used++) _pointers[used].Object.IsSwitchedOn = false;
    }

    private bool IsBeyond(Area pin)
    {
        bool isInView = pin.X >= 0 && pin.Right <= Screen.Size.X && pin.Y >= 0 && pin.Top <= Screen.Size.Y;
        return !isInView && pin.Center.X > Screen.Size.X / 2 == IsRight;
    }
}
