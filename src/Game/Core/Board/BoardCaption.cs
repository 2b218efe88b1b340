namespace Orvik.Core;

/// <summary>Says what its parent is and on which cell that stands, facing whoever looks.</summary>
public sealed class BoardCaption : Component
{
    /// <summary>Without one, only the cell is named.</summary>
    [Saved] private string _key = "";

    private Quaternion _facing;
    private Cell3? _named;

    protected override void OnEnabled()
    {
        TermTables.Refreshed += Forget;
        Forget();
    }

    protected override void OnDisabled() => TermTables.Refreshed -= Forget;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } eye && _facing != eye.Transform.Rotation) Transform.Rotation = _facing = eye.Transform.Rotation;
        Cell3 cell = Cell3.Nearest(Object.Parent!.Transform.Position with { Y = 0 });
        if (cell == _named) return;
        _named = cell;
        Get<WorldText>()!.Text = _key == "" ? CellNames.Of(cell) : $"{TermTables.Show(_key)} {CellNames.Of(cell)}";
    }

    /// <summary>A figure from a pool has been turned since it was last shown.</summary>
    private void Forget() => (_named, _facing) = (null, default);
}
