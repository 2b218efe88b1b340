namespace Rendmark.Engine.Platform;

/// <summary>The surface that the program draws on, in pixels. The window keeps it current; without one it can be set.</summary>
public static class Screen
{
    private const float WideRatio = 1.7777778f;

    public static int Width { get; private set; } = 1920;

    public static int Height { get; private set; } = 1080;

    /// <summary>0 while the system hasn't told.</summary>
    public static float DotsPerInch { get; set; }

    /// <summary>Counts the changes of size.</summary>
    public static int Version { get; private set; }

    public static event Action? Changed;

    public static Vector2 Size => new(Width, Height);

    /// <summary>The part that nothing covers: on a desktop all of it.</summary>
    public static Area SafeArea => new(0, 0, Width, Height);

    public static bool IsPortrait => Height > Width;

    /// <summary>True when a full screen's layout would shrink so much that small texts need more room.</summary>
    public static bool IsSmall => Math.Min(Width, Height) < 800;

    /// <summary>True when the screen is wider than 16:9.</summary>
    public static bool IsWide => (float)Width / Height > WideRatio;

    /// <summary>A minimised window has no size; the last one stays.</summary>
    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width == Width && height == Height)) return;
        Width = width;
        Height = height;
        Version++;
        Changed?.Invoke();
    }
}
