namespace Rendmark.Engine.Scenes;

/// <summary>Where an object stands, how it is turned and how large it is, relative to its parent.</summary>
public class Transform : Component
{
    [Saved] private Vector3 _position;
    [Saved] private Quaternion _rotation = Quaternion.Identity;
    [Saved] private Vector3 _scale = Vector3.One;

    private Matrix4x4 _toWorld;
    private bool _isKnown;

    /// <summary>Counts every change of place, so that whoever draws can see at a glance that nothing moved.</summary>
    public int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => _position;
        set
        {
            if (_position == value) return;
            _position = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            if (_rotation == value) return;
            _rotation = value;
            Invalidate();
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale == value) return;
            _scale = value;
            Invalidate();
        }
    }

    /// <summary>The rotation as degrees around x, y and z.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(_rotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Above?.ToLocalPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Above is { } above ? Quaternion.Normalize(above.Rotation * _rotation) : _rotation;
        set => LocalRotation = Above is { } above
            ? Quaternion.Normalize(Quaternion.Inverse(above.Rotation) * value)
            : value;
    }

    public Vector3 WorldAngles
    {
        get => Angles.FromRotation(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>The size that the object shows with, its parents' scales included.</summary>
    public Vector3 WorldScale => Above is { } above ? above.WorldScale * _scale : _scale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right
    {
        get => Vector3.Transform(Vector3.UnitX, Rotation);
        set => Rotation = Angles.Looking(Vector3.Cross(value, Vector3.UnitY), Vector3.UnitY);
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            if (_isKnown) return _toWorld;
            Matrix4x4 local = Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation);
            local.Translation = LocalPosition;
            _toWorld = Above is { } above ? local * above.ToWorld : local;
            _isKnown = true;
            return _toWorld;
        }
    }

    private protected Transform? Above => Object.Parent?.Transform;

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, ToWorld);

    public Vector3 ToLocalPoint(Vector3 world) =>
        Matrix4x4.Invert(ToWorld, out Matrix4x4 toLocal) ? Vector3.Transform(world, toLocal) : Vector3.Zero;

    /// <summary>A child came, left or changed its place among the others.</summary>
    protected internal virtual void OnChildrenChanged() { }

    /// <summary>Forgets what was worked out from the placement, here and below.</summary>
    protected internal virtual void Invalidate()
    {
        Version++;
        // What is below an unknown place is unknown already.
        if (!_isKnown) return;
        _isKnown = false;
        IReadOnlyList<SceneObject> children = Object.Children;
        for (int i = 0; i < children.Count; i++) children[i].Transform.Invalidate();
    }
}
