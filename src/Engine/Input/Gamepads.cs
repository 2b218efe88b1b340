namespace Rendmark.Engine.Input;

/// <summary>The gamepads that are connected.</summary>
public static class Gamepads
{
    public static IReadOnlyList<string> Names { get; internal set; } = [];
}
