namespace Rendmark.Engine.World;

/// <summary>Draws the particle effect of its object among the parts of the interface, in layout units: coins that fly.</summary>
public sealed class ParticleImage : Graphic
{
    private const int MostParticles = 256;

    /// <summary>What each particle shows; without one they are small squares.</summary>
    public Picture? Sprite;

    private readonly Particle[] _particles = new Particle[MostParticles];
    private bool _wasPlaying;

    protected override void OnLateUpdate()
    {
        bool isPlaying = Get<ParticleEffect>() is { IsPlaying: true };
        // Once more after the end, so that the last ones go.
        if (isPlaying || _wasPlaying) Rebuild();
        _wasPlaying = isPlaying;
    }

    protected override void Build(Shape shape)
    {
        if (Get<ParticleEffect>() is not { } effect) return;
        if (Sprite != null && (shape.Texture = GetReady(Sprite)) == null) return;
        int count = effect.Collect(_particles);
        foreach (Particle particle in _particles.AsSpan(0, count))
        {
            Vector3 place = Transform.ToLocalPoint(particle.Position);
            shape.Add(new Area(place.X - particle.Size, place.Y - particle.Size, particle.Size * 2, particle.Size * 2),
                new Area(0, 0, 1, 1), particle.Color);
        }
    }
}
