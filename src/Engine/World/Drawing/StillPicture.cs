using Raylib_cs;
using Color = Rendmark.Engine.Values.Color;

namespace Rendmark.Engine.World;

/// <summary>
/// The things that stand still, as they were last drawn. While the camera rests a frame puts them back instead of drawing
/// them anew; only the light of the fires goes on flickering on them.
/// </summary>
internal sealed class StillPicture(DrawingQuality quality, CardMeshes meshes, FullPicture full) : IDisposable
{
    private readonly ShaderProgram _copy = new("full", "still"), _shape = new("depth", "flat");
    private CardTarget? _picture;
    private int _stamp;

    /// <summary>False until somebody has drawn what stands there now.</summary>
    public bool IsDrawn { get; private set; }

    /// <summary>
    /// Once a frame. True when nothing has changed since the last one: then the picture serves. While the camera moves,
    /// keeping one would only be more work.
    /// </summary>
    /// <param name="stamp">What else the look of these things depends on.</param>
    public bool Rests(View view, Surroundings surroundings, int stamp)
    {
        stamp = HashCode.Combine(stamp, GetStamp(view), surroundings, surroundings.Transform.Version, Screen.Width, Screen.Height);
        bool rests = stamp == _stamp;
        _stamp = stamp;
        IsDrawn &= rests;
        return rests;
    }

    /// <summary>The things are to be drawn here now.</summary>
    public void Begin(Color background)
    {
        if (_picture?.Width != Screen.Width || _picture.Height != Screen.Height)
        {
            _picture?.Dispose();
            _picture = new CardTarget(Screen.Width, Screen.Height, hasDepth: true, quality.Samples, keepsDepth: true);
        }
        _picture.Begin();
        Rlgl.ClearColor((byte)(background.R * 255), (byte)(background.G * 255), (byte)(background.B * 255), 0);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
    }

    public void End(View view)
    {
        _picture!.Resolve();
        if (quality.Samples > 1) DrawDepth(view);
        Rlgl.DisableFramebuffer();
        IsDrawn = true;
    }

    /// <summary>Puts the things into the picture that is being drawn, which must be empty.</summary>
    public void Show(View view)
    {
        // They will be needed again as soon as the camera moves.
        foreach ((_, Renderer renderer) in view.Solids) meshes.Keep((MeshRenderer)renderer);
        _copy.Use();
        _copy.SetTexture("picture", 0, _picture!.Texture);
        _copy.SetTexture("depths", 1, _picture.Depth);
        _copy.Set("flicker", Flame.Flicker(Clock.AmbientNow, 0));
        full.Draw();
    }

    public void Dispose()
    {
        _picture?.Dispose();
        _shape.Dispose();
        _copy.Dispose();
    }

    private static int GetStamp(View view)
    {
        var stamp = new HashCode();
        stamp.Add(view.ViewProjection);
        foreach ((_, Renderer renderer) in view.Solids) Add(renderer);
        foreach ((_, Renderer renderer) in view.Signs) Add(renderer);
        // Figures leave shades and shadows on the ground.
        foreach ((_, Renderer renderer) in view.Living) Add(renderer);
        return stamp.ToHashCode();

        void Add(Renderer renderer)
        {
            stamp.Add(renderer);
            stamp.Add(renderer.Transform.Version);
            stamp.Add(renderer.Color);
            stamp.Add(renderer.SharedMaterial);
            stamp.Add((renderer as MeshRenderer)?.Mesh);
            if (renderer is WorldText sign) stamp.Add((sign.Text, sign.Size, sign.Offset));
        }
    }

    /// <summary>Samples of depths can't be mixed as those of colours are, so the shapes are drawn once more.</summary>
    private void DrawDepth(View view)
    {
        _picture!.BeginResolved();
        Rlgl.EnableDepthMask();
        Gl.ClearDepth();
        Rlgl.ColorMask(false, false, false, false);
        _shape.Use();
        foreach ((_, Renderer renderer) in view.Solids)
        {
            _shape.Set("place", renderer.Transform.ToWorld * view.ViewProjection);
            meshes.DrawShape(((MeshRenderer)renderer).Mesh!);
        }
        Rlgl.ColorMask(true, true, true, true);
    }
}
