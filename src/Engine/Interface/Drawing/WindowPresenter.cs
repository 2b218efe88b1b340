using Raylib_cs;
using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>Shows the interface in the window.</summary>
internal static class WindowPresenter
{
    private const int Quads = 7;

    /// <summary>Makes a part of the picture empty.</summary>
    public static void Clear(SKRectI part)
    {
        Rlgl.EnableScissorTest();
        SetClip(part);
        Raylib.ClearBackground(new(Drawing.Ground.Red, Drawing.Ground.Green, Drawing.Ground.Blue));
        Rlgl.DisableScissorTest();
    }

    /// <summary>Draws what lies in a part of the picture, on top of what is there.</summary>
    public static void Draw(DrawList list, SKRectI part)
    {
        Rlgl.DrawRenderBatchActive();
        // Mirrored parts show their back.
        Rlgl.DisableBackfaceCulling();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableScissorTest();
        SKRectI clip = SKRectI.Empty;
        foreach (DrawRun run in list.Runs)
        {
            if (PixelBoxes.Meet(list.BoundsOf(run), part).IsEmpty) continue;
            SKRectI visible = PixelBoxes.Meet(run.Clip, part);
            if (visible != clip) SetClip(clip = visible);
            Draw(run, list.Corners.Slice(run.First, run.Count));
        }
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableScissorTest();
        Raylib.EndBlendMode();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>
    /// Fills the window with a picture of its size. It is drawn like everything else: for a plain copy, software OpenGL has to
    /// build a program of its own at every start.
    /// </summary>
    public static void Show(CardTarget picture)
    {
        Rlgl.DisableFramebuffer();
        Rlgl.DisableColorBlend();
        Rlgl.SetTexture(picture.Texture);
        Rlgl.Begin(Quads);
        Rlgl.Color4f(1, 1, 1, 1);
        Rlgl.TexCoord2f(0, 1);
        Rlgl.Vertex2f(0, 0);
        Rlgl.TexCoord2f(0, 0);
        Rlgl.Vertex2f(0, picture.Height);
        Rlgl.TexCoord2f(1, 0);
        Rlgl.Vertex2f(picture.Width, picture.Height);
        Rlgl.TexCoord2f(1, 1);
        Rlgl.Vertex2f(picture.Width, 0);
        Rlgl.End();
        Rlgl.SetTexture(0);
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
    }

    private static void SetClip(SKRectI clip)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.Scissor(clip.Left, Screen.Height - clip.Bottom, clip.Width, clip.Height);
    }

    private static void Draw(DrawRun run, ReadOnlySpan<ScreenCorner> corners)
    {
        uint texture = run.Texture?.GpuId ?? Rlgl.GetTextureIdDefault();
        if (run.Repeats)
        {
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_REPEAT);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_REPEAT);
        }
        // What a camera drew begins with the lowest line.
        bool isUpsideDown = run.Texture is RenderTexture;
        Rlgl.SetTexture(texture);
        Rlgl.Begin(Quads);
        foreach (ref readonly ScreenCorner corner in corners)
        {
            Values.Color color = corner.Color;
            Rlgl.Color4f(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
            Rlgl.TexCoord2f(corner.Texture.X, isUpsideDown ? 1 - corner.Texture.Y : corner.Texture.Y);
            Rlgl.Vertex2f(corner.Place.X, corner.Place.Y);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
    }
}
