namespace Orvik.Core;

// How near the camera is.
public sealed partial class GameCamera
{
    /// <summary>Zooming in towards a point moves the picture more than zooming out moves it back.</summary>
    private const float PullTowardsPoint = 3;

    /// <summary>False when the camera is as near or as far as it may be already.</summary>
    public bool AdjustZoom(float delta)
    {
        float before = ZoomPercent;
        ZoomPercent = Numbers.Clamp(before + delta, ZoomFactorMin, ZoomFactorMax);
        if (delta != 0 && ZoomPercent == before) return false;
        bool isAtLimit = ZoomPercent == ZoomFactorMax || ZoomPercent == ZoomFactorMin;
        if (isAtLimit) (ZoomVelocity, ZoomingToPosition) = (0, Vector3.Zero);
        else ZoomVelocity += delta / Clock.FrameTime;
        return true;
    }

    public void Zoom(float delta)
    {
        if (!CanZoom || !AdjustZoom(delta)) return;
        ApplyZoom();
        TellZoom();
    }

    /// <summary>Keeps what lies at this point of the screen in view.</summary>
    public void Zoom(float delta, Vector3 screenPoint)
    {
        if (!CanZoom || UIGame.IsInitialized && UIGame.Instance.IsDialogOpen || !AdjustZoom(delta)) return;
        if (Camera is not { } camera) return;
        Vector3 half = new((int)Screen.Size.X / 2, (int)Screen.Size.Y / 2, 0);
        // On the way out the picture returns to the middle of the rig.
        if (delta <= 0) screenPoint = camera.Transform.LocalPosition * camera.OrthographicSize + half;
        ZoomingToPosition = screenPoint;
        if (camera.IsOrthographic)
        {
            float before = camera.OrthographicSize / Screen.Size.Y;
            ApplyZoom();
            float change = camera.OrthographicSize / Screen.Size.Y - before;
            float pull = -change * (change > 0 ? 1 : PullTowardsPoint);
            camera.Transform.Position += Vector3.Transform((screenPoint - half) * pull, camera.Transform.Rotation);
            MoveVelocity = Vector3.Zero;
        }
        else PlaceCamera(camera);
        TellZoom();
    }

    public void ZoomTo(float zoomFactor, float duration, bool cancelCurrentTweens)
    {
        if (!CanZoom) return;
        if (cancelCurrentTweens) CancelAllMovement();
        zoomFactor = Numbers.Clamp(zoomFactor, ZoomFactorMin, ZoomFactorMax);
        if (duration <= 0) Zoom(zoomFactor - ZoomPercent);
        else Tween.Number(this, ZoomPercent, zoomFactor, duration, value => Zoom(value - ZoomPercent)).Ease(Curve.InOutSine);
    }

    /// <summary>Goes beyond the limits, too: a saved game knows what it showed.</summary>
    public void SetZoomTo(float zoomValue)
    {
        ZoomPercent = zoomValue;
        ApplyZoom();
        TellZoom();
    }

    private void ApplyZoom()
    {
        if (Camera is not { } camera) return;
        if (camera.IsOrthographic)
        {
            camera.OrthographicSize = ZoomPercent * OrthoSizeMin + (1 - ZoomPercent) * OrthoSizeMax;
            return;
        }
        PlaceCamera(camera);
        if (!_zoomOutBounds.Exists() || !_zoomInBounds.Exists()) return;
        float pitch = Numbers.Lerp(_zoomOutBounds.LocalAngles.X, _zoomInBounds.LocalAngles.X, ZoomPercent);
        if (GameSceneController.IsInitialized && GameSceneController.Instance.View == GameView.Normal) pitch += _lean;
        Transform.LocalAngles = Transform.WorldAngles with { X = pitch };
    }

    private void PlaceCamera(Camera camera)
    {
        if (!_zoomOutBounds.Exists() || !_zoomInBounds.Exists()) return;
        camera.Transform.LocalPosition =
            Vector3.Lerp(_zoomOutBounds.LocalPosition, _zoomInBounds.LocalPosition, Numbers.Clamp(ZoomPercent, 0, 1));
    }

    private void TellZoom()
    {
        OnZoomChanged.Raise(Camera?.OrthographicSize ?? 0);
        OnCameraMove.Raise();
    }
}
