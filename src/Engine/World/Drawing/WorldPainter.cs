/*
 * Draw gathers the running cameras that WorldLayer lets through, sorts them and sends each to its
 * own texture or to the window. On either path Look first points the shared view and picks the
 * surroundings, then still things are drawn before moving ones. A still picture can stand in for
 * the still things of the first window camera, and a fresh veil for its whole frame. The passes
 * share meshes, grain, quads and the view, so one camera must be finished before the next begins.
 */
using Raylib_cs;
using Color = Rendmark.Engine.Values.Color;

namespace Rendmark.Engine.World;

/// <summary>
/// Draws what the running cameras see, at one quality. It needs an open window and leaves Raylib as its own drawing
/// expects it.
/// </summary>
internal sealed class WorldPainter : IDisposable
{
    /// <summary>
    /// List.Sort is not stable, so cameras of equal Order have no promised sequence.
    /// </summary>
    private static readonly Comparison<Camera> ByOrder = (a, b) => a.Order.CompareTo(b.Order);

    private readonly DrawingQuality _quality;
    private readonly GrainTexture _grain;
    private readonly CardMeshes _meshes;
    private readonly QuadBatch _quads = new();
    private readonly FullPicture _full = new();
    private readonly SolidPass _solids;
    /// <summary>
    /// Null unless the quality has a ShadowSize of 0.
    /// </summary>
    private readonly BlotPass? _blots;
    private readonly FlatPass _flats;
    private readonly FirePass _fires;
    private readonly OutlinePass _outlines;
    private readonly StillPicture _still;
    private readonly View _view = new();
    private readonly List<Camera> _cameras = [];
    /// <summary>
    /// Made by DrawOntoScreen when first needed, and made anew when the window no longer fits it.
    /// </summary>
    private FinishPass? _finish;

    public WorldPainter(DrawingQuality quality)
    {
        _quality = quality;
        _grain = new GrainTexture(quality);
        _meshes = new CardMeshes(quality);
        _solids = new SolidPass(quality, _meshes, _grain);
        if (quality.ShadowSize == 0) _blots = new BlotPass(_quads);
        _flats = new FlatPass(quality, _meshes, _grain, _quads);
        _fires = new FirePass(_grain, _quads);
        _outlines = new OutlinePass(_meshes, _full);
        _still = new StillPicture(quality, _meshes, _full);
    }

    /// <summary>True while all that can be seen is a veil that is still fresh.</summary>
    public bool IsVeiled
    {
        // Asks every running camera, even those that Draw would leave out; one without an enabled
        // blur, or with a texture as its target, is enough for false.
        get
        {
            foreach (Camera camera in Camera.Running)
                if (camera.Target != null || camera.Get<CameraBlur>() is not { Enabled: true }) return false;
            return _finish is { HasFreshVeil: true } && _finish.Fits(Screen.Width, Screen.Height);
        }
    }

    public void Draw()
    {
        // Sends off what Raylib has batched so far, which would otherwise be drawn later, under
        // the state that the passes set.
        Rlgl.DrawRenderBatchActive();
        _cameras.Clear();
        foreach (Camera camera in Camera.Running)
            if (WorldLayer.IsSeen(camera)) _cameras.Add(camera);
        _cameras.Sort(ByOrder);
        bool isFirst = true;
        foreach (Camera camera in _cameras)
        {
            if (camera.Target != null) DrawIntoTexture(camera, camera.Target);
            else DrawOntoScreen(camera, isFirst);
            // Cameras with a texture don't use up the first place: for texture, window, window it
            // is true, true, false.
            isFirst &= camera.Target != null;
        }
        _meshes.Sweep();
        Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.DisableDepthTest();
        Blending.Restore();
    }

    public void ForgetMeshes() => _meshes.Clear();

    public void Dispose()
    {
        // The passes go before the quads, meshes and grain that they were built on.
        _finish?.Dispose();
        _still.Dispose();
        _outlines.Dispose();
        _fires.Dispose();
        _flats.Dispose();
        _blots?.Dispose();
        _solids.Dispose();
        _full.Dispose();
        _quads.Dispose();
        _meshes.Dispose();
        _grain.Dispose();
    }

    private void DrawIntoTexture(Camera camera, RenderTexture texture)
    {
        Look(camera, out Surroundings? surroundings);
        texture.Card.Begin();
        Clear(camera.Background);
        if (surroundings != null) DrawStill(surroundings, isKept: false);
        DrawMoving(surroundings);
        _flats.DrawTags(_view);
        // This binds the window again but leaves the texture's viewport, so DrawOntoScreen and the
        // end of Draw set their own.
        Rlgl.DisableFramebuffer();
    }

    private void DrawOntoScreen(Camera camera, bool isFirst)
    {
        bool isVeiled = camera.Get<CameraBlur>() is { Enabled: true };
        // Only the first camera makes the picture; later ones add to it.
        bool needsFinish = isFirst && (isVeiled || _quality.NeedsFinish);
        if (needsFinish && _finish?.Fits(Screen.Width, Screen.Height) != true)
        {
            _finish?.Dispose();
            _finish = new FinishPass(_quality, _full, Screen.Width, Screen.Height);
        }
        // A veil that can be shown again ends the work here, before shadows or meshes are touched.
        if (isVeiled && _finish!.TryShowVeil()) return;

        Look(camera, out Surroundings? surroundings);
        // Look must come first, since both the stamp and the test read the view that it sets.
        bool isResting = isFirst && surroundings != null && _still.Rests(_view, surroundings, _solids.GetStamp(_view, surroundings));
        // While the view rests, this runs once and later frames reuse the picture; otherwise still
        // things are drawn afresh below.
        if (isResting && !_still.IsDrawn)
        {
            _still.Begin(camera.Background);
            DrawStill(surroundings!, isKept: true);
            _still.End(_view);
        }
        if (needsFinish) _finish!.Begin();
        else
        {
            Rlgl.DisableFramebuffer();
            Rlgl.Viewport(0, 0, Screen.Width, Screen.Height);
        }
        // A later camera clears depth alone: the colours before it stay, and their depth can't cut
        // into what it draws.
        if (isFirst) Clear(camera.Background);
        else Gl.ClearDepth();
        if (isResting) ShowStill();
        else if (surroundings != null) DrawStill(surroundings, isKept: false);
        DrawMoving(surroundings);
        if (isVeiled) _finish!.FinishVeil();
        else
        {
            if (needsFinish) _finish!.Finish();
            // Outlines and tags follow Finish, so it doesn't alter them, and a veiled picture goes
            // without them.
            _outlines.Draw(_view, Screen.Width, Screen.Height);
            _flats.DrawTags(_view);
        }
    }

    private void Look(Camera camera, out Surroundings? surroundings)
    {
        surroundings = Surroundings.For(camera.Layers);
        // The meshes are shared, so this is set for each camera; textures get the fine ones at
        // every quality.
        _meshes.IsCoarse = !_quality.LightsPixels && camera.Target == null;
        _view.Look(camera);
        if (surroundings != null) _solids.UpdateShadows(surroundings, camera);
    }

    private void ShowStill()
    {
        // OpenGL writes depth only while the depth test is on. Blending is off because the
        // picture's alpha marks flicker, not opacity.
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        _still.Show(_view);
    }

    private void DrawStill(Surroundings surroundings, bool isKept)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        _solids.DrawStill(_view, surroundings, isKept);

        // Blots and signs are still tested against the solids, but write no depth of their own.
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        // Alpha tells there what flickers.
        if (isKept) Rlgl.ColorMask(true, true, true, false);
        _blots?.Draw(_view, surroundings);
        _flats.DrawPrints(_view, _view.Signs);
        // The mask also limits clearing, so alpha must be opened again for whatever follows.
        Rlgl.ColorMask(true, true, true, true);
    }

    private void DrawMoving(Surroundings? surroundings)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
        if (surroundings != null) _solids.DrawMoving(_view, surroundings);

        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        // Without surroundings DrawStill is skipped, so the signs are drawn here instead.
        if (surroundings == null) _flats.DrawPrints(_view, _view.Signs);
        _flats.DrawPrints(_view, _view.Prints);
        if (surroundings != null) _flats.DrawFog(_view, surroundings);
        _fires.Draw(_view, surroundings);
        // Draw doesn't set culling and depth writing at its end, so they are turned back on here.
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
    }

    private static void Clear(Color color)
    {
        // Colour is multiplied by alpha: red 0.5 at alpha 0.5 gives 63.
        Rlgl.ClearColor((byte)(color.R * color.A * 255), (byte)(color.G * color.A * 255), (byte)(color.B * color.A * 255),
            (byte)(color.A * 255));
        // Clearing skips the depth buffer while its mask is off.
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
    }
}
