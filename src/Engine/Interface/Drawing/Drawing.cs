namespace Rendmark.Engine.Interface;

/// <summary>Knows whether anything that can be seen has changed, so that a still screen is not drawn again.</summary>
public static class Drawing
{
    /// <summary>Counts the changes.</summary>
    public static int Version { get; private set; }

    /// <summary>Something looks or stands differently from now on.</summary>
    public static void Touch() => Version++;
}
