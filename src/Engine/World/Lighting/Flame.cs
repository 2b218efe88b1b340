namespace Rendmark.Engine.World;

/// <summary>
/// A fire that stands at the object's place: flames, sparks and a warm glow. The light that it throws on things that
/// never move is baked; flames of one group flicker together.
/// </summary>
public sealed class Flame : InPlay<Flame>
{
    /// <summary>The width of the flames.</summary>
    public float Size = 0.22f;

    /// <summary>The light around it; 0 for one of several flames of the same fire.</summary>
    public float Strength = 0.9f;

    /// <summary>The radius of the warm glow in the air; 0 for the usual one of a fire.</summary>
    public float Halo;

    /// <summary>0 or 1.</summary>
    public int Group;

    /// <summary>Uneven breathing around 1: three waves whose lengths never meet.</summary>
    public static float Flicker(float seconds, int group)
    {
        float time = seconds + group * 37.3f;
        return 1 + 0.07f * MathF.Sin(time * 7.3f) + 0.05f * MathF.Sin(time * 12.9f + 1.3f) + 0.04f * MathF.Sin(time * 23.7f + 4.1f);
    }
}
