using SkiaSharp;

namespace Rendmark.Look;

/// <summary>What a map shows. Places count from the upper left corner of a sheet of 2560 by 1440.</summary>
public sealed class Land
{
    public const float Width = 2560;
    public const float Height = 1440;

    /// <summary>The great river, in the words of SVG paths, from its source on.</summary>
    internal string River { get; init; } = "";

    internal string[] Brooks { get; init; } = [];

    internal string[] Lakes { get; init; } = [];

    /// <summary>Colour that lies over the vellum.</summary>
    internal (float X, float Y, float Reach, uint Color)[] Washes { get; init; } = [];

    /// <summary>Rows of peaks between two points.</summary>
    internal (float X1, float Y1, float X2, float Y2, float Size)[] Ranges { get; init; } = [];

    internal (float X, float Y, float Across, float Down, bool IsFir)[] Woods { get; init; } = [];

    /// <summary>Where there are fields.</summary>
    internal (float X, float Y, float Reach)[] Farms { get; init; } = [];

    internal (float X, float Y, int Houses)[] Villages { get; init; } = [];

    internal (float X, float Y, Landmark Kind)[] Landmarks { get; init; } = [];

    /// <summary>Where the fog has never been.</summary>
    internal (float X, float Y, float Reach)[] Held { get; init; } = [];

    /// <summary>Null for a name that no land has.</summary>
    public static Land? Find(string name) => name switch
    {
        nameof(Lands.Valley) => Lands.Valley,
        nameof(Lands.Uplands) => Lands.Uplands,
        _ => null,
    };

    /// <summary>Points along the river, so far apart.</summary>
    public Vector2[] FollowRiver(float step) => Follow(River, step);

    internal static Vector2[] Follow(string course, float step)
    {
        using SKPath path = Outlines.Shape(course);
        using var measure = new SKPathMeasure(path);
        return [.. Enumerable.Range(0, (int)(measure.Length / step) + 1).Select(i => (Vector2)measure.GetPosition(i * step))];
    }
}
