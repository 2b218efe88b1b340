namespace Orvik.Qelm.Titlescene;

/// <summary>
/// Splinters of light: they leave a line, drift away from it and go out. Where each one is follows from the time alone;
/// in a living picture, from that picture's time.
/// </summary>
public sealed class DriftingSparks : Graphic
{
    public Picture Spark = null!;
    public int Count = 50;

    /// <summary>The line that they leave, from the middle of this object.</summary>
    public Vector2 From, To;

    /// <summary>How far they get in their lives, and how far they may stray from that.</summary>
    public Vector2 Way = new(0, 120), Stray = new(120, 60);

    /// <summary>The least and the most seconds that a spark lives, and its size.</summary>
    public Vector2 Life = new(5, 12), Sizes = new(14, 46);

    private LivingPicture? _picture;

    protected override void OnFirstFrame() => _picture = Object.FindAbove<LivingPicture>();

    protected override void OnUpdate()
    {
        if (_picture is not { IsResting: true }) Rebuild();
    }

    protected override void Build(Shape shape)
    {
        if (GetReady(Spark) is not { } ready) return;
        shape.Texture = ready;
        for (int i = 0; i < Count; i++) Add(shape, i);
    }

    private void Add(Shape shape, int number)
    {
        float lives = (_picture?.Now ?? Clock.AmbientNow) / Draw(number, 0, Life) + Noise.Hash(number, 1);
        // Each life of a spark is another one.
        int seed = number + (int)lives * Count;
        float part = lives - (int)lives, strayed = Noise.Hash(seed, 3) * 2 - 1;
        // Written out: code with the vectors' own Lerp can't be compiled ahead, and players would wait for it at the start.
        Vector2 place = From + (To - From) * Noise.Hash(seed, 2)
            + part * (Way + Stray * new Vector2(strayed, Noise.Hash(seed, 4) * 2 - 1));
        float size = Draw(seed, 5, Sizes) * (1 - part * 0.4f);
        (float sin, float cos) = MathF.SinCos(strayed * (1 + 3 * part));
        Vector2 up = new Vector2(-sin, cos) * size / 2, right = new Vector2(cos, sin) * size / 2;
        Color color = Color.White.WithAlpha(MathF.Sin(part * MathF.PI) * (0.4f + 0.6f * Noise.Hash(seed, 6)));
        shape.AddTurned(place, right, up, color);
    }

    private static float Draw(int number, int what, Vector2 range) => range.X + (range.Y - range.X) * Noise.Hash(number, what);
}
