namespace Rendmark.Engine.Interface;

/// <summary>Gives a canvas its units, so that one layout serves every screen. Without one a unit is a pixel.</summary>
public sealed class CanvasScaler : Component
{
    [Saved] private Vector2 _referenceSize = new(1920, 1080);
    [Saved] private ScreenMatch _match;
    [Saved] private bool _turnsWithScreen = true;

    /// <summary>The size in units for which the screens below are laid out.</summary>
    public Vector2 ReferenceSize { get => _referenceSize; set => Set(ref _referenceSize, value); }

    public ScreenMatch Match { get => _match; set => Set(ref _match, value); }

    /// <summary>Swaps the sides of the reference size on a screen that is taller than wide.</summary>
    public bool TurnsWithScreen { get => _turnsWithScreen; set => Set(ref _turnsWithScreen, value); }

    /// <summary>Pixels for one unit.</summary>
    public float Factor
    {
        get
        {
            Vector2 reference = _turnsWithScreen && Screen.IsPortrait ? new(_referenceSize.Y, _referenceSize.X) : _referenceSize;
            Vector2 ratio = Screen.Size / reference;
            return _match == ScreenMatch.Expand ? MathF.Min(ratio.X, ratio.Y) : MathF.Max(ratio.X, ratio.Y);
        }
    }

    protected override void OnEnabled() => Get<Canvas>()?.FitScreen();

    private void Set<T>(ref T field, T value)
    {
        field = value;
        if (IsRunning) Get<Canvas>()?.FitScreen();
    }
}
