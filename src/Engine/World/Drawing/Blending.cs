using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>The ways in which a new pixel meets the one that is there.</summary>
internal static class Blending
{
    /// <summary>Covers by its alpha; colours are premultiplied, so that alpha 0 adds light.</summary>
    public static void Cover()
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    /// <summary>What Raylib's own drawing expects.</summary>
    public static void Restore()
    {
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableColorBlend();
    }
}
