/*
 * Hides scenery while the camera is inside any trigger volume below this object. OnCreated
 * subscribes to the volumes, whose events keep a count of entered colliders; only the first entry
 * and the last exit call Switch. That moves the solid parts between two layers and turns the
 * transparent ones on or off the opposite way.
 */
namespace Orvik.Qelm;

/// <summary>Lets players look through scenery that the camera has entered.</summary>
public sealed class CollisionVisibility : Component
{
    private const int ShownLayer = (int)SceneLayer.Board, HiddenLayer = (int)SceneLayer.Hidden;

    public SceneObject?[] OriginalVisuals = [];

    /// <summary>Taken away with everything below it.</summary>
    public SceneObject?[] LightingAndOnFireVisuals = [];

    public SceneObject?[] TransparentVisuals = [];

    /// <summary>
    /// Volumes may overlap: entering two and leaving one takes the count from 2 to 1, and the
    /// scenery stays hidden until the second is left.
    /// </summary>
    private int _totalCollidersEntered;

    public void OnEntered(BoxCollider collider)
    {
        if (collider.Object.Tag == TriggerVolume.CameraTag && _totalCollidersEntered++ == 0) Switch(isHidden: true);
    }

    public void OnLeft(BoxCollider collider)
    {
        if (collider.Object.Tag != TriggerVolume.CameraTag) return;
        if (_totalCollidersEntered <= 1) Switch(isHidden: false);
        // Stays at zero if a leave comes without an entry, so that the next entry still hides the
        // scenery.
        _totalCollidersEntered = Math.Max(0, _totalCollidersEntered - 1);
    }

    protected override void OnCreated()
    {
        foreach (TriggerVolume volume in Object.FindAllBelow<TriggerVolume>(includeInactive: true))
        {
            volume.Entered.Add(OnEntered);
            volume.Left.Add(OnLeft);
        }
    }

    private void Switch(bool isHidden)
    {
        foreach (SceneObject? part in OriginalVisuals) SwitchLayer(part, isHidden);
        foreach (SceneObject? part in LightingAndOnFireVisuals)
            foreach (Transform place in part.OrNone()?.FindAllBelow<Transform>(includeInactive: true) ?? [])
                SwitchLayer(place.Object, isHidden);
        foreach (SceneObject? part in TransparentVisuals)
            if (part.Exists()) part.IsSwitchedOn = isHidden;
    }

    private static void SwitchLayer(SceneObject? part, bool isHidden)
    {
        // A part on some third layer is left alone in both directions.
        if (part.Exists() && part.Layer == (isHidden ? ShownLayer : HiddenLayer)) part.Layer = isHidden ? HiddenLayer : ShownLayer;
    }
}
