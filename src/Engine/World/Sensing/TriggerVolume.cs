namespace Rendmark.Engine.World;

/// <summary>
/// A box that notices when the main camera comes in or goes out: the collider tagged "MainCamera", by its middle.
/// Rays pass through it.
/// </summary>
public sealed class TriggerVolume : InPlay<TriggerVolume>
{
    public const string CameraTag = "MainCamera";

    public Vector3 Center;
    public Vector3 Size = Vector3.One;
    public Signal<BoxCollider> Entered = new();
    public Signal<BoxCollider> Left = new();

    private readonly List<BoxCollider> _inside = [];

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Whoever counts crossings stays right when the volume comes back; a destroyed one has nobody left to tell.
        while (!IsDestroyed && _inside.Count > 0) Leave(_inside[^1]);
    }

    /// <summary>After everything of the frame has moved.</summary>
    internal static void CheckAll() => ForEach(static volume => volume.Check());

    private void Check()
    {
        for (int i = _inside.Count - 1; i >= 0 && i < _inside.Count; i--)
            if (!_inside[i].IsRunning || !Holds(_inside[i])) Leave(_inside[i]);
        for (int i = 0; i < BoxCollider.Running.Count; i++)
        {
            BoxCollider collider = BoxCollider.Running[i];
            if (collider.Object.Tag != CameraTag || _inside.Contains(collider) || !Holds(collider)) continue;
            _inside.Add(collider);
            Entered.Raise(collider);
        }
    }

    private bool Holds(BoxCollider collider) =>
        Box.Around(Center, Size).Contains(Transform.ToLocalPoint(collider.Bounds.Center));

    private void Leave(BoxCollider collider)
    {
        _inside.Remove(collider);
        Left.Raise(collider);
    }
}
