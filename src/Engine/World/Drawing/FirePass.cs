namespace Rendmark.Engine.World;

/// <summary>
/// Draws everything that glows in the air: flames, sparks, halos and particles. All of it is one batch, and nothing is
/// kept between frames.
/// </summary>
internal sealed class FirePass(GrainTexture grain, QuadBatch quads) : IDisposable
{
    private const int SparksPerUnit = 34;

    private static readonly Vector4 Whole = new(0, 0, 1, 1);
    private static readonly Vector2 Spot = new(1, 0);

    private readonly ShaderProgram _shader = new("quad", "flame");
    private readonly Particle[] _particles = new Particle[512];

    public void Draw(View view, Surroundings? surroundings)
    {
        for (int i = 0; i < Flame.Running.Count; i++)
            if (view.Shows(Flame.Running[i])) Add(Flame.Running[i], i, view);
        foreach (Glow glow in Glow.Running)
            if (view.Shows(glow)) AddSpot(glow.Transform.Position, glow.Radius,
                new Vector4(glow.Color.R, glow.Color.G, glow.Color.B, 0), view);
        foreach (ParticleEffect effect in ParticleEffect.Running)
            if (view.Shows(effect) && effect.Transform is not LayoutRect) Add(effect, view);

        Blending.Cover();
        _shader.Use();
        _shader.SetTexture("grainMap", 0, grain.IdFor(surroundings));
        _shader.Set("viewProjection", view.ViewProjection);
        _shader.Set("time", Clock.Now % 1000);
        quads.Flush();
    }

    public void Dispose() => _shader.Dispose();

    /// <summary>Three leaning cards of flame, sparks and a halo.</summary>
    private void Add(Flame flame, int seed, View view)
    {
        Vector3 foot = flame.Transform.Position;
        float size = flame.Size * flame.Transform.WorldScale.Y, breath = Flame.Flicker(Clock.Now, flame.Group);
        // The cards lean towards the eye when they are seen from above.
        Vector3 rise = Vector3.Normalize(Vector3.UnitY + view.Up * 0.35f);
        // Glass shines brighter than an open fire.
        (float halo, float shine) = flame.Halo > 0 ? (flame.Halo, 2.2f) : (size * 5, 1);
        AddSpot(foot + rise * size * 0.4f, halo, new Vector4(0.2f, 0.085f, 0.022f, 0) * breath * flame.Strength * shine, view);
        for (int card = 0; card < 3; card++)
        {
            float own = Noise.Hash(seed, card), width = size * (card == 0 ? 1 : 0.66f) * 0.55f;
            float aside = card switch { 0 => 0, 1 => -0.24f, _ => 0.26f };
            Vector3 at = foot + view.Right * aside * size - view.Forward * card * 0.01f;
            Vector3 low = at - rise * width * 0.22f, high = at + rise * width * 3.2f * (0.9f + 0.15f * breath);
            high += view.Right * (own - 0.5f) * 0.3f * size;
            Vector3 side = view.Right * width;
            quads.Add(low - side, low + side, high + side, high - side, Vector4.One, Whole, new Vector2(0, own));
        }
        for (int i = 0; i < (int)(size * SparksPerUnit); i++) AddSpark(foot, size, seed, i, view);
    }

    /// <summary>A spark's whole flight follows from its number and the time.</summary>
    private void AddSpark(Vector3 foot, float size, int seed, int number, View view)
    {
        float life = 1.3f + Noise.Hash(seed, number, 1), age = (Clock.Now / life + Noise.Hash(seed, number, 2)) % 1;
        float turn = Noise.Hash(seed, number, 3) * MathF.Tau + age * 3;
        float away = size * (0.2f + age * 0.9f) * Noise.Hash(seed, number, 4);
        Vector3 place = foot + new Vector3(MathF.Cos(turn) * away, size * (0.5f + age * 4.2f), MathF.Sin(turn) * away);
        AddSpot(place, 0.017f + 0.012f * Noise.Hash(seed, number, 5),
            new Vector4(2.2f, 1.05f, 0.28f, 0) * (1 - age) * MathF.Min(1, age * 8), view);
    }

    private void Add(ParticleEffect effect, View view)
    {
        int count = effect.Collect(_particles);
        foreach (Particle particle in _particles.AsSpan(0, count))
        {
            (float r, float g, float b, float a) = particle.Color;
            AddSpot(particle.Position, particle.Size, new Vector4(r * a, g * a, b * a, a * effect.Cover), view);
        }
    }

    private void AddSpot(Vector3 middle, float radius, Vector4 color, View view)
    {
        Vector3 right = view.Right * radius, up = view.Up * radius;
        quads.Add(middle - right - up, middle + right - up, middle + right + up, middle - right + up, color, Whole, Spot);
    }
}
