namespace Orvik.Qelm.WorldMap.LOD;

/// <summary>Something on the map that belongs to one distance, or keeps its size on the screen at all of them.</summary>
public class LODObject : Component
{
    /// <summary>Its sizes are then those of the interface, whatever the zoom and the window.</summary>
    public bool UseAutoScale = true;

    /// <summary>Otherwise each child is scaled by itself, and they keep their distances on the map.</summary>
    public bool ScaleSelf;

    public float TransitionTime = 0.5f;
    public WorldMapLOD LOD;

    private bool _isShown = true;

    /// <summary>How much of it is seen, from 0 to 1.</summary>
    protected virtual float Alpha
    {
        get => Get<OpacityGroup>()?.Alpha ?? 1;
        set => Get<OpacityGroup>()?.Alpha = value;
    }

    public void Show() => Fade(isShown: true, TransitionTime);

    public void Hide() => Fade(isShown: false, TransitionTime);

    public void HideImmediately() => Fade(isShown: false, 0);

    public void Resize(float cameraSize, float cameraOrthoSizeMax)
    {
        if (!UseAutoScale && LOD != WorldMapLOD.Auto || Canvas.Of(Object) is not { } canvas) return;
        float unitFromAfar = canvas.Factor * 2 * cameraOrthoSizeMax / Screen.Height / canvas.Transform.LocalScale.X;
        var scale = new Vector3(Numbers.Clamp(cameraSize / cameraOrthoSizeMax, 0, 1) * unitFromAfar);
        if (ScaleSelf) Transform.LocalScale = scale;
        else foreach (SceneObject child in Object.Children) child.Transform.LocalScale = scale;
    }

    /// <summary>A fade that is under way goes on: a zoom asks in every frame.</summary>
    private void Fade(bool isShown, float seconds)
    {
        if (isShown == _isShown) return;
        _isShown = isShown;
        Tween.CancelAll(Object);
        if (seconds <= 0 || !IsRunning) Alpha = isShown ? 1 : 0;
        else Tween.Number(this, Alpha, isShown ? 1 : 0, seconds, alpha => Alpha = alpha);
    }
}
