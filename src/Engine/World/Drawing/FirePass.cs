/*
 * Builds quads that face the camera and sends them off in three batches: halos, then flames, then
 * sparks with glows and particles. The order puts flames over halos and sparks over flames. Each
 * batch has one shader, so quads meant for one must be flushed before quads for another are added.
 */
namespace Rendmark.Engine.World;

/// <summary>
/// Draws everything that glows in the air: flames, sparks, halos and particles. All of it is one batch, and nothing is
/// kept between frames.
/// </summary>
internal sealed class FirePass(GrainTexture grain, QuadBatch quads) : IDisposable
{
    private const int SparksPerUnit = 34;

    /// <summary>The part of a halo's radius within which its light can be seen: the rest would only take time.</summary>
    private const float Seen = 0.92f;

    /// <summary>
    /// Inside is the middle of the picture, from 0.04 to 0.96. Halo quads shrink by the same 0.92,
    /// so the picture keeps its scale and just loses its rim.
    /// </summary>
    private static readonly Vector4 Whole = new(0, 0, 1, 1), Inside = new((1 - Seen) / 2, (1 - Seen) / 2, (1 + Seen) / 2, (1 + Seen) / 2);

    private readonly ShaderProgram _flames = new("quad", "flame"), _spots = new("quad", "spot");
    private readonly Particle[] _particles = new Particle[512];

    public void Draw(View view, Surroundings? surroundings)
    {
        Blending.Cover();
        foreach (Flame flame in Flame.Running)
            if (view.Shows(flame)) AddHalo(flame, view);
        Flush(_spots, view);

        // The index serves as the seed of the hash, so hidden flames are counted too and the
        // others keep their look when one leaves the view.
        for (int i = 0; i < Flame.Running.Count; i++)
            if (view.Shows(Flame.Running[i])) AddFlames(Flame.Running[i], i, view);
        _flames.Use();
        _flames.SetTexture("grainMap", 0, grain.IdFor(surroundings));
        // The remainder keeps the number small enough for fine steps in a shader's float.
        _flames.Set("time", Clock.AmbientNow % 1000);
        Flush(_flames, view);

        for (int i = 0; i < Flame.Running.Count; i++)
            if (view.Shows(Flame.Running[i])) AddSparks(Flame.Running[i], i, view);
        foreach (Glow glow in Glow.Running)
            if (view.Shows(glow)) AddSpot(glow.Transform.Position, glow.Radius,
                new Vector4(glow.Color.R, glow.Color.G, glow.Color.B, 0), view);
        foreach (ParticleEffect effect in ParticleEffect.Running)
            if (view.Shows(effect) && effect.Transform is not LayoutRect) Add(effect, view);
        Flush(_spots, view);
    }

    public void Dispose()
    {
        _flames.Dispose();
        _spots.Dispose();
    }

    private static float SizeOf(Flame flame) => flame.Size * flame.Transform.WorldScale.Y;

    /// <summary>Flames lean towards the eye when they are seen from above.</summary>
    private static Vector3 RiseOf(View view) => Vector3.Normalize(Vector3.UnitY + view.Up * 0.35f);

    private void Flush(ShaderProgram shader, View view)
    {
        shader.Use();
        shader.Set("viewProjection", view.ViewProjection);
        quads.Flush();
    }

    private void AddHalo(Flame flame, View view)
    {
        // Without a halo of its own a flame gets a radius of five times its size: 0.4 gives 2.
        float size = SizeOf(flame), breath = Flame.Flicker(Clock.AmbientNow, flame.Group);
        // Glass shines brighter than an open fire.
        (float halo, float shine) = flame.Halo > 0 ? (flame.Halo, 2.2f) : (size * 5, 1);
        Vector3 middle = flame.Transform.Position + RiseOf(view) * size * 0.4f;
        Vector3 right = view.Right * halo * Seen, up = view.Up * halo * Seen;
        quads.Add(middle - right - up, middle + right - up, middle + right + up, middle - right + up,
            new Vector4(0.2f, 0.085f, 0.022f, 0) * breath * flame.Strength * shine, Inside);
    }

    /// <summary>Three leaning cards.</summary>
    private void AddFlames(Flame flame, int seed, View view)
    {
        float size = SizeOf(flame), breath = Flame.Flicker(Clock.AmbientNow, flame.Group);
        Vector3 foot = flame.Transform.Position, rise = RiseOf(view);
        for (int card = 0; card < 3; card++)
        {
            // The first card is the widest: size 1 gives half-widths of 0.55 and, for the two
            // beside it, 0.363.
            float own = Noise.Hash(seed, card), width = size * (card == 0 ? 1 : 0.66f) * 0.55f;
            float aside = card switch { 0 => 0, 1 => -0.24f, _ => 0.26f };
            // Each card lies 0.01 nearer to the eye than the last, so they don't share a plane.
            Vector3 at = foot + view.Right * aside * size - view.Forward * card * 0.01f;
            Vector3 low = at - rise * width * 0.22f, high = at + rise * width * 3.2f * (0.9f + 0.15f * breath);
            high += view.Right * (own - 0.5f) * 0.3f * size;
            Vector3 side = view.Right * width;
            quads.Add(low - side, low + side, high + side, high - side, Vector4.One, Whole, new Vector2(0, own));
        }
    }

    private void AddSparks(Flame flame, int seed, View view)
    {
        float size = SizeOf(flame);
        // The count is cut to a whole number: size 0.5 gives 17 sparks, and below 1/34 there are
        // none.
        for (int i = 0; i < (int)(size * SparksPerUnit); i++) AddSpark(flame.Transform.Position, size, seed, i, view);
    }

    /// <summary>A spark's whole flight follows from its number and the time.</summary>
    private void AddSpark(Vector3 foot, float size, int seed, int number, View view)
    {
        // Age runs from 0 to 1 within life seconds and starts again; the second hash shifts each
        // spark so that they don't all leave together.
        float life = 1.3f + Noise.Hash(seed, number, 1), age = (Clock.AmbientNow / life + Noise.Hash(seed, number, 2)) % 1;
        float turn = Noise.Hash(seed, number, 3) * MathF.Tau + age * 3;
        float away = size * (0.2f + age * 0.9f) * Noise.Hash(seed, number, 4);
        Vector3 place = foot + new Vector3(MathF.Cos(turn) * away, size * (0.5f + age * 4.2f), MathF.Sin(turn) * away);
        // Brightness rises over the first eighth of the flight and sinks to 0 at its end, which
        // hides the restart: at age 1/16 it is 0.5 * 15/16, about 0.47.
        AddSpot(place, 0.017f + 0.012f * Noise.Hash(seed, number, 5),
            new Vector4(2.2f, 1.05f, 0.28f, 0) * (1 - age) * MathF.Min(1, age * 8), view);
    }

    private void Add(ParticleEffect effect, View view)
    {
        int count = effect.Collect(_particles);
        foreach (Particle particle in _particles.AsSpan(0, count))
        {
            (float r, float g, float b, float a) = particle.Color;
            // Colours are multiplied by their alpha, while the effect's Cover scales the alpha
            // alone: at 0 the particle only adds light, at 1 it covers like paint.
            AddSpot(particle.Position, particle.Size, new Vector4(r * a, g * a, b * a, a * effect.Cover), view);
        }
    }

    private void AddSpot(Vector3 middle, float radius, Vector4 color, View view)
    {
        Vector3 right = view.Right * radius, up = view.Up * radius;
        quads.Add(middle - right - up, middle + right - up, middle + right + up, middle - right + up, color, Whole);
    }
}
