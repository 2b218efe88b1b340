namespace Orvik.Core;

/// <summary>
/// Says what its parent is and on which cell that stands, facing whoever looks. It stands aside while the board shows what
/// can be seen from a cell, or it would cover the distances.
/// </summary>
public sealed class BoardCaption : Component
{
    /// <summary>Without one, only the cell is named.</summary>
    [Saved] private string _key = "";

    /// <summary>How many cells its parent covers. The parent stands in their middle.</summary>
    public Cell Covers = new(1, 1);

    /// <summary>However near or far the board is, its letters keep between these parts of the screen's shorter side.</summary>
    [Saved] private float _leastSize = 0.018f;
    [Saved] private float _greatestSize = 0.026f;

    /// <summary>In heights of a letter: a plate and a gap.</summary>
    private const float Line = 1.45f;

    /// <summary>From the feet of a figure to above its head.</summary>
    private const float HeadHeight = 1.1f;

    private Vector2 _offset;
    private bool _isRaised;
    private Quaternion _facing;
    private Vector3? _named;

    /// <summary>It hangs over its parent's head, where it covers nobody who stands in front.</summary>
    public bool IsRaised
    {
        get => _isRaised;
        set
        {
            if (_isRaised == value) return;
            _isRaised = value;
            Forget();
        }
    }

    protected override void OnCreated() => _offset = Get<WorldText>()!.Offset;

    protected override void OnEnabled()
    {
        TermTables.Refreshed += Forget;
        Forget();
    }

    protected override void OnDisabled() => TermTables.Refreshed -= Forget;

    protected override void OnLateUpdate()
    {
        WorldText text = Get<WorldText>()!;
        text.Enabled = !GameSceneController.IsInitialized || !GameSceneController.Instance.IsLosEnabled;
        if (Camera.Main is { } eye) Face(eye, text);
        Vector3 middle = Object.Parent!.Transform.Position with { Y = 0 };
        if (middle == _named) return;
        _named = middle;
        string cells = CellNames.Of(middle, Covers);
        text.Text = _key == "" ? cells : $"{TermTables.Show(_key)} {cells}";
        // "B4–B5" is wider than column B, so in every second column such a name hangs a line lower.
        bool hangsLower = Covers is { X: 1, Y: > 1 } && Cell3.Nearest(middle).X % 2 != 0;
        text.Offset = _offset + new Vector2(0, _isRaised ? HeadHeight : hangsLower ? -text.Size * Line : 0);
    }

    private void Face(Camera eye, WorldText text)
    {
        if (_facing != eye.Transform.Rotation) Transform.Rotation = _facing = eye.Transform.Rotation;
        Vector3 place = Transform.Position, em = eye.Transform.Up * text.Size;
        float size = (eye.ToScreen(place + em).Y - eye.ToScreen(place).Y) / Math.Min(Screen.Width, Screen.Height);
        if (size <= 0) return;
        var scale = new Vector3(Math.Clamp(size, _leastSize, _greatestSize) / size);
        if (scale != Transform.LocalScale) Transform.LocalScale = scale;
    }

    /// <summary>A figure from a pool has been turned since it was last shown.</summary>
    private void Forget() => (_named, _facing) = (null, default);
}
