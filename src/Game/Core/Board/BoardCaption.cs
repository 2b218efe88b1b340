namespace Orvik.Core;

/// <summary>Says what its parent is and on which cell that stands, facing whoever looks.</summary>
public sealed class BoardCaption : Component
{
    /// <summary>Without one, only the cell is named.</summary>
    [Saved] private string _key = "";

    /// <summary>How many cells its parent covers. The parent stands in their middle.</summary>
    public Cell Covers = new(1, 1);

    private Quaternion _facing;
    private Vector3? _named;

    protected override void OnEnabled()
    {
        TermTables.Refreshed += Forget;
        Forget();
    }

    protected override void OnDisabled() => TermTables.Refreshed -= Forget;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } eye && _facing != eye.Transform.Rotation) Transform.Rotation = _facing = eye.Transform.Rotation;
        Vector3 middle = Object.Parent!.Transform.Position with { Y = 0 };
        if (middle == _named) return;
        _named = middle;
        string cells = CellNames.Of(middle, Covers);
        Get<WorldText>()!.Text = _key == "" ? cells : $"{TermTables.Show(_key)} {cells}";
    }

    /// <summary>A figure from a pool has been turned since it was last shown.</summary>
    private void Forget() => (_named, _facing) = (null, default);
}
