/*
 * Draws unlit renderers from lists that the view holds, in the order of the lists. Prints and tags
 * share one loop, which picks the shader by the renderer's kind: meshes take the print shader,
 * while sprites, texts and lines become quads for the sprite shader. Each renderer is sent off
 * before the next begins, so the list decides what lies over what. Fog has a loop and a shader of
 * its own.
 */
using Raylib_cs;
using Color = Rendmark.Engine.Values.Color;

namespace Rendmark.Engine.World;

/// <summary>Draws what lies on or hangs over the solid things and has no light of its own: signs and fog.</summary>
internal sealed class FlatPass(DrawingQuality quality, CardMeshes meshes, GrainTexture grain, QuadBatch quads) : IDisposable
{
    private readonly ShaderProgram _print = new("print", "print"), _sprites = new("quad", "sprite");
    private readonly ShaderProgram _fog = new("print", "fog", quality.LightsPixels ? ["FINE"] : []);

    /// <summary>Draws the view's prints, or its signs.</summary>
    public void DrawPrints(View view, List<(float, Renderer)> prints)
    {
        if (prints.Count == 0) return;
        Blending.Cover();
        Draw(view, prints);
    }

    /// <summary>
    /// Tags ignore depth, so nothing in front hides them, and show their backs too. Depth testing
    /// is still off on return; culling is on again.
    /// </summary>
    public void DrawTags(View view)
    {
        if (view.Tags.Count == 0) return;
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Blending.Cover();
        Draw(view, view.Tags);
        Rlgl.EnableBackfaceCulling();
    }

    public void DrawFog(View view, Surroundings surroundings)
    {
        if (view.Fogs.Count == 0) return;
        Blending.Cover();
        _fog.Use();
        _fog.SetTexture("grainMap", 0, grain.IdFor(surroundings));
        _fog.Set("time", Clock.AmbientNow % 10000);
        foreach ((_, Renderer renderer) in view.Fogs)
        {
            if (renderer is not MeshRenderer { Mesh: { } mesh }) continue;
            Material material = renderer.SharedMaterial!;
            SetPlace(_fog, renderer, view, material);
            _fog.Set("advance", material.FogAdvance);
            // The alpha goes to the shader as it is, not multiplied in as for prints.
            _fog.Set("color", new Vector4(material.Color.R, material.Color.G, material.Color.B, material.Color.A));
            meshes.DrawShape(mesh);
        }
    }

    public void Dispose()
    {
        _print.Dispose();
        _sprites.Dispose();
        _fog.Dispose();
    }

    private static void SetPlace(ShaderProgram shader, Renderer renderer, View view, Material material)
    {
        // Vectors are rows here, so the world matrix must come first.
        shader.Set("place", renderer.Transform.ToWorld * view.ViewProjection);
        shader.Set("offset", material.TextureOffset);
    }

    private void Draw(View view, List<(float, Renderer)> renderers)
    {
        foreach ((_, Renderer renderer) in renderers)
        {
            switch (renderer)
            {
                case MeshRenderer { Mesh: { } mesh }:
                    Material material = renderer.SharedMaterial!;
                    _print.Use();
                    // This must come before SetTexture, as it undoes the binding.
                    if (material.Texture != null) GrainTexture.LetRepeat(material.Texture.GpuId);
                    _print.SetTexture("picture", 0, IdOf(material.Texture));
                    _print.Set("color", Premultiply(material.Color));
                    SetPlace(_print, renderer, view, material);
                    meshes.DrawShape(mesh);
                    break;
                case SpriteRenderer sprite:
                    Begin(view, sprite.Sprite);
                    Add(sprite, view);
                    quads.Flush();
                    break;
                // Without a picture the text is passed over, its plate included.
                case WorldText text when text.GetPicture(out Area place) is { } picture:
                    Draw(view, text, picture, place);
                    break;
                case LineRenderer line:
                    Begin(view, null);
                    Add(line, view);
                    quads.Flush();
                    break;
            }
        }
    }

    private void Draw(View view, WorldText text, Texture picture, Area place)
    {
        // The plate goes first, to lie behind the letters, and needs its own flush because it has
        // another texture. One with alpha 0 is skipped.
        if (text.Plate is { A: > 0 } plate)
        {
            Begin(view, null);
            Add(text, text.PlateArea, plate);
            quads.Flush();
        }
        Begin(view, picture);
        Add(text, place, text.Color);
        quads.Flush();
    }

    private void Begin(View view, Texture? texture)
    {
        _sprites.Use();
        _sprites.SetTexture("picture", 0, IdOf(texture));
        _sprites.Set("viewProjection", view.ViewProjection);
    }

    private void Add(SpriteRenderer sprite, View view)
    {
        Vector2 half = sprite.HalfSize;
        Vector3 scale = sprite.Transform.WorldScale, middle = sprite.Transform.Position;
        Vector3 right = (sprite.FacesCamera ? view.Right : sprite.Transform.Right) * half.X * scale.X;
        Vector3 up = (sprite.FacesCamera ? view.Up : sprite.Transform.Up) * half.Y * scale.Y;
        // The corners start at the lower left, and v runs from 1 at the bottom to 0 at the top, as
        // a picture's first row is its top.
        quads.Add(middle - right - up, middle + right - up, middle + right + up, middle - right + up,
            Premultiply(sprite.Color), new Vector4(0, 1, 1, 0));
    }

    private void Add(WorldText text, Area place, Color color)
    {
        Matrix4x4 toWorld = text.Transform.ToWorld;
        quads.Add(At(place.X, place.Y), At(place.Right, place.Y), At(place.Right, place.Top), At(place.X, place.Top),
            Premultiply(color), new Vector4(0, 1, 1, 0));

        Vector3 At(float x, float y) => Vector3.Transform(new Vector3(x, y, 0), toWorld);
    }

    private void Add(LineRenderer line, View view)
    {
        ReadOnlySpan<Vector3> points = line.Points;
        float length = 0;
        for (int i = 1; i < points.Length; i++)
        {
            Vector3 from = points[i - 1], to = points[i];
            length += Vector3.Distance(from, to);
            // Dashes are cut at whole stretches, by the length at their far end. With ticks of 1
            // and points 0.5 apart, the stretches ending at 0.5, 2 and 2.5 are drawn, those at 1
            // and 1.5 left out.
            if (line.TickLength > 0 && length / line.TickLength % 2 >= 1) continue;
            Vector3 side = Vector3.Cross(to - from, view.Eye - from);
            // The cross product vanishes when two points coincide or the stretch aims straight at
            // the eye; normalizing it would give NaN.
            if (side.LengthSquared() < 1e-12f) continue;
            side = Vector3.Normalize(side) * line.Width * line.WidthMultiplier / 2;
            // One colour for each stretch, taken at its far end: with five points they are 0.25,
            // 0.5, 0.75 and 1 of the way.
            Color color = Color.Lerp(line.StartColor, line.EndColor, i / (points.Length - 1f)) * line.Color;
            quads.Add(from - side, from + side, to + side, to - side, Premultiply(color), new Vector4(0, 0, 1, 1));
        }
    }

    /// <summary>
    /// Raylib's default texture is a single white pixel, so the plain colour shows.
    /// </summary>
    private static uint IdOf(Texture? texture) => texture?.GpuId ?? Rlgl.GetTextureIdDefault();

    /// <summary>
    /// Half-transparent red, (1, 0, 0, 0.5), becomes (0.5, 0, 0, 0.5).
    /// </summary>
    private static Vector4 Premultiply(Color color) => new(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
}
