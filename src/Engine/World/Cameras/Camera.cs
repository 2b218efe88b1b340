namespace Rendmark.Engine.World;

/// <summary>
/// An eye in the world that looks along its object's forward axis. Several can be on at once; each draws the layers of
/// its mask, onto the screen or into a render texture.
/// </summary>
public sealed class Camera : InPlay<Camera>
{
    public bool IsOrthographic;

    /// <summary>Half of the height that an orthographic camera shows.</summary>
    public float OrthographicSize = 5;

    /// <summary>Degrees from the lower to the upper edge of a perspective picture.</summary>
    public float FieldOfView = 28;

    public float NearClip = 0.3f;
    public float FarClip = 200;

    /// <summary>Bit n lets the camera see layer n; -1 shows all.</summary>
    public int Layers = Rays.AllLayers;

    /// <summary>Cameras with a higher order draw later, over the others.</summary>
    public int Order;

    /// <summary>Moves the picture by parts of its size, so that the middle of the view can lie beside panels.</summary>
    public Vector2 Shift;

    /// <summary>Where the camera draws; null for the screen.</summary>
    public RenderTexture? Target;

    /// <summary>What lies behind everything; clear it for a figure that stands in a dialog.</summary>
    public Color Background = new(0.03f, 0.03f, 0.04f);

    private View _lastView;
    private Matrix4x4 _lastPicture;

    /// <summary>The first running camera whose object is tagged "MainCamera".</summary>
    public static Camera? Main
    {
        get
        {
            foreach (Camera camera in Running)
                if (camera.Object.Tag == TriggerVolume.CameraTag) return camera;
            return null;
        }
    }

    /// <summary>Width and height of the picture in pixels.</summary>
    public Vector2 PixelSize => Target?.Size ?? Screen.Size;

    public float Aspect => PixelSize.X / PixelSize.Y;

    /// <summary>From the world to the picture, whose edges lie at -1 and 1. It is asked for many times in a frame.</summary>
    public Matrix4x4 ViewProjection
    {
        get
        {
            var view = new View(Transform.ToWorld, IsOrthographic, IsOrthographic ? OrthographicSize : FieldOfView, Aspect,
                new Vector2(NearClip, FarClip), Shift);
            if (view != _lastView) (_lastView, _lastPicture) = (view, Project(view));
            return _lastPicture;
        }
    }

    /// <summary>The ray behind a point of the screen, from the nearest place that is drawn.</summary>
    public Ray ScreenRay(Vector2 point)
    {
        Vector2 place = point / PixelSize * 2 - Vector2.One;
        Matrix4x4.Invert(ViewProjection, out Matrix4x4 toWorld);
        Vector3 near = Project(new Vector3(place, -1), toWorld), far = Project(new Vector3(place, 1), toWorld);
        return new Ray(near, Vector3.Normalize(far - near));
    }

    /// <summary>The place in the picture from (0, 0) at the lower left to (1, 1); z is the distance ahead, negative behind.</summary>
    public Vector3 ToViewport(Vector3 world)
    {
        Vector3 place = Project(world, ViewProjection);
        float ahead = Vector3.Dot(world - Transform.Position, Transform.Forward);
        return new Vector3(place.X / 2 + 0.5f, place.Y / 2 + 0.5f, ahead);
    }

    /// <summary>Like <see cref="ToViewport"/>, in pixels.</summary>
    public Vector3 ToScreen(Vector3 world) => ToViewport(world) * new Vector3(PixelSize, 1);

    /// <summary>The box around points of the world as they are seen, in pixels.</summary>
    public Area Cover(ReadOnlySpan<Vector3> points)
    {
        Matrix4x4 toPicture = ViewProjection;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector3 point in points)
        {
            Vector3 place = Project(point, toPicture);
            Vector2 seen = new Vector2(place.X / 2 + 0.5f, place.Y / 2 + 0.5f) * PixelSize;
            (min, max) = (Vector2.Min(min, seen), Vector2.Max(max, seen));
        }
        return new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    private Matrix4x4 Project(View view)
    {
        Vector3 eye = Transform.Position;
        Matrix4x4 toEye = Matrix4x4.CreateLookAtLeftHanded(eye, eye + Transform.Forward, Transform.Up);
        Matrix4x4 picture = IsOrthographic
            ? Projection.Orthographic(OrthographicSize, view.Aspect, NearClip, FarClip)
            : Projection.Perspective(FieldOfView, view.Aspect, NearClip, FarClip);
        return toEye * picture * Matrix4x4.CreateTranslation(Shift.X * 2, Shift.Y * 2, 0);
    }

    private static Vector3 Project(Vector3 point, Matrix4x4 matrix)
    {
        Vector4 projected = Vector4.Transform(new Vector4(point, 1), matrix);
        return new Vector3(projected.X, projected.Y, projected.Z) / projected.W;
    }

    /// <summary>All that the picture of a place depends on.</summary>
    private readonly record struct View(
        Matrix4x4 ToWorld, bool IsOrthographic, float Size, float Aspect, Vector2 Clip, Vector2 Shift);
}
