/*
 * Keeps a list of LODObjects in step with the zoom of the world camera. Others register their
 * objects through AddToController, and CheckVisibility resizes each one and shows or hides it by
 * its level. It runs on the first frame, on every change of zoom with a fade, and whenever a
 * caller such as DestinationNode.Reset asks.
 */
namespace Orvik.Qelm.WorldMap.LOD;

/// <summary>Shows, hides and scales things on the map as the players zoom. Distances are parts of the widest view.</summary>
public class LODController : Component
{
    [Saved] private float _minFarDistance = 0.7f;
    [Saved] private float _minMidDistance = 0.4f;
    [Saved] private float _minAutoDistance = 1;

    private readonly List<LODObject> _objects = [];
    private GameCamera? _gameCamera;

    public void AddToController(LODObject thing) => _objects.AddUniqueItem(thing);

    public void CheckVisibility(bool hideImmediately)
    {
        // Before the first frame there is no camera yet. Objects added until then are caught up
        // with by OnFirstFrame.
        if (_gameCamera == null) return;
        float size = _gameCamera.Camera.OrthographicSize;
        // Rounding may make the widest view a little wider than itself.
        float distance = MathF.Min(size / _gameCamera.OrthoSizeMax, 1);
        foreach (LODObject thing in _objects)
        {
            // Stands before the check for Fixed, because such objects are still scaled.
            thing.Resize(size, _gameCamera.OrthoSizeMax);
            if (thing.LOD == WorldMapLOD.Fixed) continue;
            if (IsShown(thing.LOD, distance)) thing.Show();
            else if (hideImmediately) thing.HideImmediately();
            else thing.Hide();
        }
    }

    protected override void OnFirstFrame()
    {
        _gameCamera = WorldMapSceneController.Instance.CameraWorld;
        _gameCamera?.OnZoomChanged.Add(OnZoomChanged);
        CheckVisibility(hideImmediately: true);
    }

    protected override void OnDestroyed() => _gameCamera?.OnZoomChanged.Remove(OnZoomChanged);

    private void OnZoomChanged(float cameraSize) => CheckVisibility(hideImmediately: false);

    /// <summary>
    /// With the defaults, a view of 6 where the widest is 10 gives 0.6 and shows Mid. Exactly 0.7
    /// is already Far, and exactly 0.4 still Mid.
    /// </summary>
    private bool IsShown(WorldMapLOD level, float distance) => level switch
    {
        WorldMapLOD.Far => distance >= _minFarDistance,
        WorldMapLOD.Mid => distance >= _minMidDistance && distance < _minFarDistance,
        WorldMapLOD.Near => distance < _minMidDistance,
        _ => distance <= _minAutoDistance
    };
}
