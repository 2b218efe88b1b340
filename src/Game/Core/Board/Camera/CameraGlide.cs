/*
 * Carries on the move, zoom and orbit speeds held by the camera: each Advance applies them for one
 * frame, then damps them, and zeroes those that have become small. With inertia disabled they
 * still fade, but nothing is moved here.
 */
namespace Orvik.Core;

/// <summary>Lets a camera go on after a push, slower and slower.</summary>
internal sealed class CameraGlide(GameCamera camera)
{
    private const float LeastSpeed = 0.01f;
    private const float OrbitDamping = 0.3f;
    private const float ZoomDamping = 0.5f;

    /// <summary>
    /// The length is squared, so a move ends at a speed of 0.1, while zoom and orbit end at 0.01.
    /// </summary>
    public bool IsMoving => camera.MoveVelocity.LengthSquared() > LeastSpeed;

    public void Advance()
    {
        Move();
        Zoom();
        Orbit();
    }

    private void Move()
    {
        if (!IsMoving)
        {
            camera.MoveVelocity = Vector3.Zero;
            return;
        }
        if (camera.InertiaEnabled) camera.Transform.Position += camera.MoveVelocity * Clock.FrameTime;
        OrvikTools.SpringDampen(ref camera.MoveVelocity, camera.InertiaStrength, Clock.FrameTime);
    }

    private void Zoom()
    {
        if (MathF.Abs(camera.ZoomVelocity) <= LeastSpeed)
        {
            camera.ZoomVelocity = 0;
            // Zero means no target point below, so a later zoom doesn't head for the old one.
            camera.ZoomingToPosition = Vector3.Zero;
            return;
        }
        if (camera.InertiaEnabled)
        {
            float delta = camera.ZoomVelocity * Clock.FrameTime;
            if (camera.ZoomingToPosition.Length() > 0.00001f) camera.Zoom(delta, camera.ZoomingToPosition);
            else camera.Zoom(delta);
        }
        // The zoom above has added its own speed again, so only a little is lost.
        camera.ZoomVelocity *= ZoomDamping - camera.ZoomVelocitySpeed;
    }

    private void Orbit()
    {
        if (MathF.Abs(camera.OrbitVelocity) <= LeastSpeed)
        {
            camera.OrbitVelocity = 0;
            return;
        }
        if (camera.InertiaEnabled) camera.Orbit(camera.OrbitVelocity * Clock.FrameTime);
        // Per call, whatever the frame time: this factor alone takes 1 to 0.3, 0.09, 0.027 and
        // 0.0081, which the next call zeroes.
        camera.OrbitVelocity *= OrbitDamping;
    }
}
