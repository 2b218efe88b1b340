/*
 * Draws the world into _main and works that up into the screen's picture through smaller, blurred
 * copies. A frame runs from Begin to either Finish or FinishVeil; while a veil is fresh,
 * TryShowVeil can replace that work altogether. Both ways end in a full-screen draw after Show has
 * chosen the window and the shader. Glow and veil share _eighthA, so Finish declares the kept veil
 * stale.
 */
using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>
/// Makes the drawn world into the picture that players see: edges, glow, focus, colours. Behind a dialog it becomes a
/// soft veil, which is kept as long as the dialog stands.
/// </summary>
internal sealed class FinishPass : IDisposable
{
    private const float VeilSeconds = 0.5f;

    private readonly DrawingQuality _quality;
    private readonly FullPicture _full;
    private readonly ShaderProgram _finish, _veil = new("full", "veil");
    private readonly CardTarget _main, _half, _quarter, _eighthA, _eighthB;
    private float _veiledAt = float.NegativeInfinity;

    public FinishPass(DrawingQuality quality, FullPicture full, int width, int height)
    {
        _quality = quality;
        _full = full;
        _main = new CardTarget(width, height, hasDepth: true, quality.Samples);
        // The sides are halved at each step: 1280 by 720 gives 640 by 360, 320 by 180 and 160 by
        // 90.
        _half = new CardTarget(width / 2, height / 2);
        _quarter = new CardTarget(width / 4, height / 4);
        _eighthA = new CardTarget(width / 8, height / 8);
        _eighthB = new CardTarget(width / 8, height / 8);
        var switches = new List<string>();
        if (quality.SmoothsEdges) switches.Add("SMOOTHING");
        if (quality.HasGlow) switches.Add("GLOW");
        if (quality.HasFocus) switches.Add("FOCUS");
        _finish = new ShaderProgram("full", "finish", [.. switches]);
    }

    /// <summary>
    /// Before the first veil the difference is infinite, so this is false.
    /// </summary>
    public bool HasFreshVeil => Clock.RealNow - _veiledAt < VeilSeconds;

    public bool Fits(int width, int height) => _main.Width == width && _main.Height == height;

    /// <summary>The world is drawn here first.</summary>
    public void Begin() => _main.Begin();

    public void Finish()
    {
        _veiledAt = float.NegativeInfinity;
        _main.Resolve();
        if (_quality.HasFocus) _full.Blur(_main, _half, 1);
        if (_quality.HasGlow) DrawGlow();

        Show(_finish, _main);
        _finish.Set("texel", new Vector2(1f / _main.Width, 1f / _main.Height));
        _finish.Set("vignette", 0.5f);
        if (_quality.HasGlow) _finish.SetTexture("glowMap", 1, _eighthA.Texture);
        if (_quality.HasFocus)
        {
            _finish.SetTexture("soft", 2, _half.Texture);
            _finish.Set("focus", new Vector2(0.48f, 0.3f));
        }
        _full.Draw();
    }

    /// <summary>Shows the veil that is there already; false when a new one is due.</summary>
    public bool TryShowVeil()
    {
        if (!HasFreshVeil) return false;
        ShowVeil();
        return true;
    }

    public void FinishVeil()
    {
        _veiledAt = Clock.RealNow;
        _main.Resolve();
        // Each step reads one target and writes another, as a picture can't be read while it is
        // drawn into. The last step must end in _eighthA, which ShowVeil reads.
        _full.Blur(_main, _half, 1);
        _full.Blur(_half, _quarter, 1);
        _full.Blur(_quarter, _eighthA, 1);
        _full.Blur(_eighthA, _eighthB, 1);
        _full.Blur(_eighthB, _eighthA, 1.6f);
        ShowVeil();
    }

    public void Dispose()
    {
        _finish.Dispose();
        _veil.Dispose();
        foreach (CardTarget target in (ReadOnlySpan<CardTarget>)[_main, _half, _quarter, _eighthA, _eighthB]) target.Dispose();
    }

    private void DrawGlow()
    {
        _full.Blur(_main, _quarter, 2, threshold: 0.62f);
        _full.Blur(_quarter, _eighthA, 1);
        // The spreads grow from 1 and 1.5 to 2 and 2.5, and each round ends in _eighthA, which
        // Finish binds as the glow.
        for (int i = 0; i < 2; i++)
        {
            _full.Blur(_eighthA, _eighthB, 1 + i);
            _full.Blur(_eighthB, _eighthA, 1.5f + i);
        }
    }

    private void ShowVeil()
    {
        Show(_veil, _eighthA);
        _veil.Set("brightness", 0.72f);
        _full.Draw();
    }

    private void Show(ShaderProgram shader, CardTarget picture)
    {
        // Blurring leaves a small target and its viewport in force, so both go back to the
        // window's here. The caller sets the shader's other values after this and then draws.
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, _main.Width, _main.Height);
        shader.Use();
        shader.SetTexture("picture", 0, picture.Texture);
    }
}
