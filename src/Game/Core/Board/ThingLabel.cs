namespace Orvik.Core;

/// <summary>Says over a thing on the board what it is and on which cell it stands, facing whoever looks.</summary>
public sealed class ThingLabel : Component
{
    [Saved] private string _key = "";

    private Quaternion _facing;

    protected override void OnEnabled()
    {
        TermTables.Refreshed += Write;
        Write();
    }

    protected override void OnDisabled() => TermTables.Refreshed -= Write;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } eye && _facing != eye.Transform.Rotation) Transform.Rotation = _facing = eye.Transform.Rotation;
    }

    private void Write() =>
        Get<WorldText>()!.Text =
            $"{TermTables.Show(_key)} <color=orange>{CellNames.Of(Cell3.Nearest(Object.Parent!.Transform.Position))}</color>";
}
