namespace Orvik.Core;

/// <summary>A line that rises from one place of the board and comes down on another, as a hand would reach over the table.</summary>
public sealed class ArcRenderer : Component
{
    public int NumSamples = 20;
    public float ArcHeight = 1;
    public float WidthMultiplier = 1;
    public LineRenderer? LineRender;

    /// <summary>The eye for which the line is bent; the main camera unless another is set.</summary>
    public Transform? SceneCamera;

    public Vector3 ArcOriginPos;

    /// <summary>Both ends lie at its height.</summary>
    public Transform? TargetPlaneTransform;

    /// <summary>What follows the pointer.</summary>
    public Transform? Target;

    /// <summary>The head of the line.</summary>
    public Transform? Arrow;

    private Vector3[] _positions = [];

    public ReadOnlySpan<Vector3> Positions => _positions;

    /// <summary>The horizontal plane on which the line ends.</summary>
    public Plane TargetPlane => new(Vector3.UnitY, -(TargetPlaneTransform?.Position.Y ?? 0));

    public void SetColor(Color startColor, Color endColor)
    {
        if (LineRender == null) return;
        (LineRender.StartColor, LineRender.EndColor) = (startColor, endColor);
    }

    protected override void OnEnabled()
    {
        if (TargetPlaneTransform != null) ArcOriginPos = TargetPlaneTransform.Position;
        SceneCamera = SceneCamera.OrNone() ?? Camera.Main?.Transform;
    }

    protected override void OnLateUpdate()
    {
        if (LineRender == null || TargetPlaneTransform == null || Target == null || !SceneCamera.Exists()) return;
        if (_positions.Length != NumSamples + 1) _positions = new Vector3[NumSamples + 1];
        Vector3 way = Target.Position - SceneCamera.Position;
        Vector3 end = new Ray(SceneCamera.Position, way == Vector3.Zero ? way : Vector3.Normalize(way)).PointOn(TargetPlane);
        Bend(end, SceneCamera.Right);
        if (Arrow != null) PointArrow(Arrow, end);
        LineRender.SetPoints(_positions);
        LineRender.WidthMultiplier = WidthMultiplier;
    }

    /// <summary>Seen from the side, the line swings out as far as it reaches.</summary>
    private void Bend(Vector3 end, Vector3 right)
    {
        Vector3 start = ArcOriginPos;
        float top = (end.Y + start.Y) / 2 + ArcHeight * ((end.Z - start.Z) * right.X - (end.X - start.X) * right.Z);
        for (int i = 0; i <= NumSamples; i++)
        {
            float part = i / (float)NumSamples, left = 1 - part;
            float height = left * left * start.Y + 2 * part * left * top + part * part * end.Y;
            _positions[i] = Vector3.Lerp(start, end, part) with { Y = height };
        }
    }

    private void PointArrow(Transform arrow, Vector3 end)
    {
        arrow.Position = end;
        Vector3 way = end - ArcOriginPos;
        if (way.X != 0 || way.Z != 0) arrow.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
    }
}
