namespace Rendmark.Engine.World;

/// <summary>
/// Sparks, coins or dust that leave the object's place along its up axis. A particle's whole flight follows from its
/// number and its age, so an effect keeps nothing but the time of its start.
/// </summary>
public sealed class ParticleEffect : InPlay<ParticleEffect>
{
    /// <summary>Particles a second, and particles at the very start.</summary>
    public float Rate = 20;
    public int Burst;

    /// <summary>Seconds for which particles leave; 0 for as long as the effect plays.</summary>
    public float Length;

    /// <summary>The least and the most seconds that a particle lives.</summary>
    public Vector2 Life = new(0.6f, 1.2f);

    /// <summary>The least and the greatest speed, in units a second.</summary>
    public Vector2 Speed = new(0.5f, 1);

    /// <summary>Degrees between the up axis and the outermost flights.</summary>
    public float Spread = 25;

    /// <summary>Particles start within this distance.</summary>
    public float Radius;

    /// <summary>What bends the flights, such as (0, -9.8, 0).</summary>
    public Vector3 Pull;

    /// <summary>The size of a particle when it starts and when it ends.</summary>
    public Vector2 Size = new(0.05f, 0);

    public Color StartColor = Color.White;
    public Color EndColor = Color.White.WithAlpha(0);

    /// <summary>0 for light that shines, 1 for things that hide what is behind them.</summary>
    public float Cover;

    /// <summary>The particles gather at the object's first child instead of flying on.</summary>
    public bool FliesToFirstChild;

    /// <summary>Plays whenever its object becomes active; otherwise only when told to.</summary>
    public bool PlaysWhenActive = true;

    private float _startedAt, _stoppedAt;

    /// <summary>True until the last particle is gone.</summary>
    public bool IsPlaying => IsRunning && Clock.AmbientNow < _stoppedAt + Life.Y;

    public void Play()
    {
        _startedAt = Clock.AmbientNow;
        _stoppedAt = Length > 0 ? Clock.AmbientNow + Length : float.PositiveInfinity;
    }

    /// <summary>No more particles leave; those in the air fly on.</summary>
    public void Stop() => _stoppedAt = MathF.Min(_stoppedAt, Clock.AmbientNow);

    /// <summary>Writes down the living particles and returns their number.</summary>
    public int Collect(Span<Particle> particles)
    {
        if (!IsPlaying) return 0;
        float now = Clock.AmbientNow - _startedAt, lastBirth = MathF.Min(now, _stoppedAt - _startedAt);
        int count = 0;
        if (now <= Life.Y)
            for (int i = 0; i < Burst; i++) Collect(i, now, particles, ref count);
        int oldest = Math.Max(0, (int)MathF.Ceiling((now - Life.Y) * Rate));
        for (int i = oldest; i < lastBirth * Rate; i++) Collect(Burst + i, now - i / Rate, particles, ref count);
        return count;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _stoppedAt = float.NegativeInfinity;
        if (PlaysWhenActive) Play();
    }

    private void Collect(int number, float age, Span<Particle> particles, ref int count)
    {
        float part = age / Draw(number, 0, Life);
        if (part >= 1 || count == particles.Length) return;
        float around = Noise.Hash(number, 1) * MathF.Tau;
        float away = Spread * MathF.Sqrt(Noise.Hash(number, 2)) * MathF.PI / 180;
        var side = new Vector3(MathF.Cos(around), 0, MathF.Sin(around));
        Vector3 start = side * Radius * MathF.Sqrt(Noise.Hash(number, 3));
        Vector3 direction = side * MathF.Sin(away) + Vector3.UnitY * MathF.Cos(away);
        Vector3 place = start + direction * Draw(number, 4, Speed) * age + Pull * age * age / 2;
        if (FliesToFirstChild && Object.Children.Count > 0)
            place = Vector3.Lerp(place, Object.Children[0].Transform.LocalPosition, part * part * part);
        particles[count++] = new Particle(
            Transform.ToWorldPoint(place), float.Lerp(Size.X, Size.Y, part), Color.Lerp(StartColor, EndColor, part));
    }

    private static float Draw(int number, int what, Vector2 range) => float.Lerp(range.X, range.Y, Noise.Hash(number, what));
}
