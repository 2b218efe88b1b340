namespace Orvik.Core;

/// <summary>Parts of a figure that have the colour of its base.</summary>
public sealed class GameDynamicColor : Component
{
    public SceneObject?[] DynamicColorObjects = [];

    public void SetColor(Color color)
    {
        foreach (SceneObject? part in DynamicColorObjects)
            if (part.OrNone()?.Get<Renderer>() is { } renderer) renderer.Color = color;
    }
}
