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
            if (!marker.IsVisible || !IsBeyond(marker.ImageMarker.Rect)) continue;
            if (used == _pointers.Count) _pointers.Add(Prefab.Copy(Object).Get<MarkerPointer>()!);
            _pointers[used++].PointTo(marker);
        }
        for (; used < _pointers.Count; used++) _pointers[used].Object.IsSwitchedOn = false;
    }

    private bool IsBeyond(LayoutRect pin) =>
        !MarkerRibbon.IsInView(pin) && ScreenSpace.Cover(pin).Center.X > Screen.Size.X / 2 == IsRight;
}
