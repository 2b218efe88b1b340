/*
 * Draws painted meshes in one of two ways: with light worked out for each pixel, or with a plainer
 * shader that gets little more than a matrix and the flicker. UpdateShadows comes first in a
 * frame, because it chooses the shadow map that GetStamp and Begin read. DrawStill and DrawMoving
 * then call Begin for the values that hold for the whole pass, and Draw for each thing, in the
 * order of the view's lists. The meshes and the grain are borrowed, so Dispose leaves them alone.
 */
using Raylib_cs;
using Color = Rendmark.Engine.Values.Color;

namespace Rendmark.Engine.World;

/// <summary>Draws everything painted and lit.</summary>
internal sealed class SolidPass : IDisposable
{
    private readonly DrawingQuality _quality;
    private readonly CardMeshes _meshes;
    private readonly GrainTexture _grain;
    private readonly ShaderProgram _shader;
    private readonly ShadowMap? _boardShadows, _figureShadows;
    private readonly Vector4[] _fires;

    /// <summary>
    /// The map chosen by the last UpdateShadows. Null where the quality has no shadows; the stamp
    /// then counts 0 and nothing is bound.
    /// </summary>
    private ShadowMap? _shadows;

    public SolidPass(DrawingQuality quality, CardMeshes meshes, GrainTexture grain)
    {
        _quality = quality;
        _meshes = meshes;
        _grain = grain;
        _fires = new Vector4[quality.LiveFires];
        if (!quality.LightsPixels)
        {
            _shader = new ShaderProgram("shaded", "shaded");
            return;
        }
        var switches = new List<string>();
        if (quality.ShadowSize > 0) switches.Add("SHADOWS");
        if (quality.HasSoftShadows) switches.Add("SOFT_SHADOWS");
        // The same number sizes _fires, so the array that is sent and the number the shader is
        // built with agree.
        if (quality.LiveFires > 0) switches.Add($"FIRES {quality.LiveFires}");
        if (quality.HasRelief) switches.Add("RELIEF 2.4");
        _shader = new ShaderProgram("paint", "paint", [.. switches]);
        if (quality.ShadowSize == 0) return;
        _boardShadows = new ShadowMap(quality.ShadowSize, meshes);
        // Half the side is a quarter of the pixels: 1024 beside a board map of 2048.
        _figureShadows = new ShadowMap(quality.ShadowSize / 2, meshes);
    }

    /// <summary>
    /// Before the picture is begun, since it draws one of its own. Figures in dialogs have a map apart, or both would be
    /// drawn anew in every frame.
    /// </summary>
    public void UpdateShadows(Surroundings surroundings, Camera camera)
    {
        _shadows = camera.Target == null ? _boardShadows : _figureShadows;
        _shadows?.Update(surroundings, camera.Layers);
    }

    /// <summary>What else the look of still things depends on.</summary>
    public int GetStamp(View view, Surroundings surroundings)
    {
        // Takes in only what the pass adds itself: the shadows and the chosen fires with their
        // places and strengths. UpdateShadows must have run, or the stamp is that of an earlier
        // map.
        var stamp = new HashCode();
        stamp.Add(_shadows?.Stamp ?? 0);
        if (_quality.LiveFires > 0)
            foreach (Vector4 fire in ChooseFires(view, surroundings.Target)) stamp.Add(fire);
        return stamp.ToHashCode();
    }

    /// <param name="isKept">The picture will be used again, so it is drawn without flicker and tells where it belongs.</param>
    public void DrawStill(View view, Surroundings surroundings, bool isKept)
    {
        Begin(view, surroundings, isKept);
        foreach ((_, Renderer renderer) in view.Solids) Draw((MeshRenderer)renderer, view, surroundings);
    }

    public void DrawMoving(View view, Surroundings surroundings)
    {
        if (view.Living.Count + view.SeeThrough.Count == 0) return;
        // Shades on the ground have mixed colours in a way of their own. Raylib lets go of the shader when that changes, so it comes first.
        Blending.Restore();
        Rlgl.DisableColorBlend();
        Begin(view, surroundings, isKept: false);
        foreach ((_, Renderer renderer) in view.Living) Draw((MeshRenderer)renderer, view, surroundings);

        // Blending starts only after the solid figures are drawn, so see-through things mix with
        // what stands behind them.
        Rlgl.EnableColorBlend();
        foreach ((_, Renderer renderer) in view.SeeThrough)
        {
            // First only the depth, so that nothing of the thing's own inside shows through.
            Rlgl.ColorMask(false, false, false, false);
            // The alpha may still be that of the thing before. It doesn't matter here, as no
            // colour is written.
            Draw((MeshRenderer)renderer, view, surroundings);
            Rlgl.ColorMask(true, true, true, true);
            _shader.Set("alpha", renderer.Alpha);
            // The same shape at the same depths again: only its nearest surface passes the depth
            // test, which in Rlgl lets equal depths through.
            Draw((MeshRenderer)renderer, view, surroundings);
        }
        Rlgl.DisableColorBlend();
    }

    public void Dispose()
    {
        _shader.Dispose();
        _boardShadows?.Dispose();
        _figureShadows?.Dispose();
    }

    private void Begin(View view, Surroundings surroundings, bool isKept)
    {
        // A kept picture gets a steady 1, or the flicker of one moment would be frozen in it.
        // StillPicture puts the flicker in when it shows the picture.
        var flicker = isKept ? Vector2.One : new Vector2(Flame.Flicker(Clock.AmbientNow, 0), Flame.Flicker(Clock.AmbientNow, 1));
        _shader.Use();
        _shader.SetTexture("grainMap", 0, _grain.IdFor(surroundings));
        if (_quality.LightsPixels) SetLight(view, surroundings, flicker);
        else _shader.Set("flicker", flicker.X);
        // The program keeps its values between passes, and DrawMoving leaves the alpha of its last
        // see-through thing behind.
        _shader.Set("alpha", 1f);
        _shader.Set("keeps", isKept ? 1f : 0);
    }

    private void Draw(MeshRenderer renderer, View view, Surroundings surroundings)
    {
        if (renderer.Mesh == null) return;
        // Vectors are rows here, so the left matrix works first: the idle movement happens in the
        // figure's own space, then the figure is put into the world.
        Matrix4x4 toWorld = renderer.IsAlive ? IdleMovement.Of(renderer) * renderer.Transform.ToWorld : renderer.Transform.ToWorld;
        if (_quality.LightsPixels)
        {
            Color color = renderer.Color;
            _shader.Set("model", toWorld);
            _shader.Set("tint", new Vector3(color.R, color.G, color.B));
            // X is 0 for a thing with baked light of its own. Otherwise the light of the place
            // where it stands is sent, with X set to 1.
            _shader.Set("place", renderer.Light != null ? Vector4.Zero : BakedLight.At(renderer.Transform.Position) with { X = 1 });
        }
        else _shader.Set("place", toWorld * view.ViewProjection);
        _meshes.Draw(renderer, surroundings);
    }

    private void SetLight(View view, Surroundings surroundings, Vector2 flicker)
    {
        _shader.Set("viewProjection", view.ViewProjection);
        _shader.Set("eye", view.Eye);
        _shader.Set("lampPosition", surroundings.Transform.Position);
        _shader.Set("lampColor", Scaled(surroundings.LampColor, surroundings.LampStrength));
        _shader.Set("skyColor", Scaled(surroundings.Sky, surroundings.SkyStrength));
        _shader.Set("groundColor", Scaled(surroundings.Ground, surroundings.GroundStrength));
        _shader.Set("fireColor", Scaled(surroundings.Fire, surroundings.FireStrength));
        _shader.Set("darkness", Scaled(surroundings.Darkness, 1));
        // The middle of the light on the ground, then the inner and outer distance between which
        // it fades.
        _shader.Set("pool", new Vector4(surroundings.Target.X, surroundings.Target.Z, surroundings.Pool.X, surroundings.Pool.Y));
        _shader.Set("exposure", surroundings.Exposure);
        _shader.Set("flicker", flicker);
        // Slot 0 is taken by the grain.
        _shadows?.Bind(_shader, 1);
        if (_quality.LiveFires > 0) _shader.Set("fires", ChooseFires(view, surroundings.Target));
    }

    /// <summary>The strongest fires near the middle of the light.</summary>
    private Vector4[] ChooseFires(View view, Vector3 middle)
    {
        // The array is used again by each call, so old fires must go: with fewer flames than
        // places the rest stay at strength 0. The result holds only until the next call.
        Array.Clear(_fires);
        Span<float> weights = stackalloc float[_fires.Length];
        foreach (Flame flame in Flame.Running)
        {
            if (!view.Shows(flame)) continue;
            Vector3 place = flame.Transform.Position;
            // A flame of strength 1 weighs 1 in the middle and 1 / (1 + 0.02 * 100) = 0.33 at a
            // distance of 10.
            float weight = flame.Strength / (1 + 0.02f * Vector3.DistanceSquared(place, middle));
            int at = _fires.Length;
            while (at > 0 && weights[at - 1] < weight) at--;
            // The weights are kept in falling order. With 3, 2 and 1 a new 2.5 stops at place 1,
            // the 2 moves on and the 1 drops out; a new 0.5 finds no place.
            if (at == _fires.Length) continue;
            for (int i = _fires.Length - 1; i > at; i--) (_fires[i], weights[i]) = (_fires[i - 1], weights[i - 1]);
            (_fires[at], weights[at]) = (new Vector4(place + new Vector3(0, 0.15f, 0), flame.Strength), weight);
        }
        return _fires;
    }

    /// <summary>
    /// The alpha of the colour plays no part.
    /// </summary>
    private static Vector3 Scaled(Color color, float strength) => new Vector3(color.R, color.G, color.B) * strength;
}
