namespace Rendmark.Workshop;

/// <summary>A free-standing stone wall that runs along x from the origin.</summary>
public sealed class Wall : Model
{
    public float Length = 4;
    public float Height = 1.25f;

    /// <summary>How much of it has fallen, from 0 to 1.</summary>
    public float Ruin;

    /// <summary>How far ivy hangs down its front.</summary>
    public float Ivy;

    public override void Build(MeshBuilder b)
    {
        int shape = b.Random.Next(1000);
        if (Ivy > 0) Climbers.Hang(b, Length * 0.8f, Ruin > 0 ? Height * 0.8f : Height + 0.07f, Ivy, 0.16f);
        Masonry.Courses(b, Length, 0.24f, 0, GetTop, Palette.Masonry, moss: 0.15f);
        if (Ruin == 0) Masonry.Coping(b, Length, Height, 0.33f, Palette.Masonry.Towards(Palette.Sandstone, 0.5f));

        float GetTop(float x) => Height * (1 - Ruin * Noise.Fractal(x * 0.9f + shape, 0.5f, 2, 0, shape));
    }
}
