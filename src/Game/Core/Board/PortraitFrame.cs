namespace Orvik.Core;

/// <summary>Stands a camera where it sees a whole figure, and as large as that allows.</summary>
internal static class PortraitFrame
{
    /// <summary>The part of the picture that the figure may fill. It breathes and sways into the rest.</summary>
    private const float Filled = 0.93f;

    /// <summary>The camera keeps the direction in which it looks.</summary>
    public static void Fit(Camera camera, SceneObject figure)
    {
        Transform eye = camera.Transform;
        Matrix4x4 toEye = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(eye.Rotation));
        float slope = MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) * Filled;
        var slopes = new Vector2(slope * camera.Aspect, slope);
        // Each corner of the figure bounds the places from which it lies within an edge of the picture.
        Vector2 first = new(float.MinValue), last = new(float.MaxValue);
        foreach (MeshRenderer part in figure.FindAllBelow<MeshRenderer>())
        {
            Matrix4x4 toPlace = part.Transform.ToWorld * toEye;
            foreach (ref readonly MeshVertex vertex in (part.Mesh?.Vertices).AsSpan())
            {
                Vector3 corner = Vector3.Transform(vertex.Position, toPlace);
                var place = new Vector2(corner.X, corner.Y);
                first = Vector2.Max(first, place - slopes * corner.Z);
                last = Vector2.Min(last, place + slopes * corner.Z);
            }
        }
        if (first.X == float.MinValue) return;
        Vector2 middle = (first + last) / 2, nearest = (last - first) / 2 / slopes;
        eye.Position = Vector3.Transform(new Vector3(middle, MathF.Min(nearest.X, nearest.Y)), eye.Rotation);
    }
}
