using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>
/// Draws lines around things. They are drawn alone, in the colour of their line, into a mask; then the pixels beside the
/// mask are lit. So a line has the same width everywhere and needs nothing from the model.
/// </summary>
internal sealed class OutlinePass(CardMeshes meshes, FullPicture full) : IDisposable
{
    private const float UsualWidth = 0.005f;
    private const int Border = 16;

    private readonly ShaderProgram _shape = new("depth", "flat"), _ring = new("full", "outline");
    private CardTarget? _mask;

    /// <summary>Call with the finished picture on the screen.</summary>
    public void Draw(View view, int width, int height)
    {
        if (view.Outlined.Count == 0) return;
        if (_mask == null || _mask.Width != width || _mask.Height != height)
        {
            _mask?.Dispose();
            _mask = new CardTarget(width, height);
        }
        // Both steps touch only the pixels around the outlined things.
        Vector2 size = new(width, height), min = size, max = Vector2.Zero;
        float widest = 0;
        foreach (Renderer renderer in view.Outlined)
        {
            view.Include(renderer.Bounds, size, ref min, ref max);
            widest = MathF.Max(widest, renderer.SharedMaterial!.OutlineWidth);
        }
        min = Vector2.Max(min - new Vector2(Border), Vector2.Zero);
        max = Vector2.Min(max + new Vector2(Border), size);
        if (min.X >= max.X || min.Y >= max.Y) return;

        Rlgl.EnableScissorTest();
        // The ring reads the mask beyond its own pixels, where an earlier frame may have left something.
        Scissor(Vector2.Max(min - new Vector2(Border), Vector2.Zero), max + new Vector2(Border));
        DrawMask(view);
        Scissor(min, max);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, width, height);
        Blending.Cover();
        _ring.Use();
        _ring.SetTexture("mask", 0, _mask.Texture);
        _ring.Set("texel", new Vector2(1f / width, 1f / height));
        _ring.Set("width", MathF.Max(2, height / 300f * widest / UsualWidth));
        full.Draw();
        Rlgl.DisableScissorTest();
    }

    public void Dispose()
    {
        _shape.Dispose();
        _ring.Dispose();
        _mask?.Dispose();
    }

    private static void Scissor(Vector2 min, Vector2 max) =>
        Rlgl.Scissor((int)min.X, (int)min.Y, (int)(max.X - min.X), (int)(max.Y - min.Y));

    private void DrawMask(View view)
    {
        _mask!.Begin();
        Rlgl.ClearColor(0, 0, 0, 0);
        Gl.ClearColor();
        Rlgl.DisableColorBlend();
        _shape.Use();
        foreach (Renderer renderer in view.Outlined)
        {
            if (renderer is not MeshRenderer { Mesh: { } mesh }) continue;
            Material material = renderer.SharedMaterial!;
            Values.Color color = material.OutlineColor;
            _shape.Set("color", new Vector4(color.R, color.G, color.B, 1));
            _shape.Set("place", renderer.Transform.ToWorld * view.ViewProjection);
            meshes.DrawShape(mesh);
        }
    }
}
