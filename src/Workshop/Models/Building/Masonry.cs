namespace Rendmark.Workshop;

/// <summary>Lays stones in courses for walls, stairs and the sides of raised ground.</summary>
internal static class Masonry
{
    /// <summary>
    /// Courses along +x from the origin. Every stone has its own size, colour and slight tilt, and the joints of one
    /// course never meet those of the next.
    /// </summary>
    /// <param name="top">The height at a place along the wall: an uneven one makes a ruin.</param>
    public static void Courses(MeshBuilder b, float length, float thickness, float bottom, Func<float, float> top, Paint paint,
        float course = 0.26f, float moss = 0)
    {
        bool isAnyLaid = true;
        float y = bottom;
        for (int row = 0; isAnyLaid; row++)
        {
            isAnyLaid = false;
            float height = course * (0.88f + b.Random.NextSingle() * 0.24f);
            for (float x = 0; x < length - 0.01f;)
            {
                float width = (x > 0 ? 1.3f + b.Random.NextSingle() * 0.85f : row % 2 == 0 ? 1.6f : 0.85f) * course;
                if (length - x - width < course * 0.6f) width = length - x;
                float limit = top(x + width / 2);
                if (y + height * 0.6f < limit)
                {
                    isAnyLaid = true;
                    // The last course reaches the top.
                    float rise = limit - y < height + course * 0.4f ? limit - y : height;
                    float depth = thickness * (1 + b.Jitter(0.07f)) / 2;
                    b.Paint = paint.Vary(b.Random, 0.13f);
                    if (b.Chance(moss)) b.Paint = b.Paint.Towards(Palette.Moss, 0.35f + 0.3f * b.Random.NextSingle());
                    b.Block(new(x + 0.007f, y + 0.006f, -depth), new(x + width - 0.007f, y + rise - 0.006f, depth),
                        course * 0.11f, course * 0.035f, sides: y > bottom ? Sides.All : Sides.NoBottom);
                }
                x += width;
            }
            y += height;
        }
    }

    /// <summary>Flat stones that cover a wall along +x.</summary>
    public static void Coping(MeshBuilder b, float length, float height, float width, Paint paint)
    {
        for (float x = 0; x < length - 0.01f;)
        {
            float stone = MathF.Min(0.5f + b.Random.NextSingle() * 0.16f, length - x);
            if (length - x - stone < 0.25f) stone = length - x;
            b.Paint = paint.Vary(b.Random, 0.08f);
            b.Block(new(x + 0.006f, height, -width / 2), new(x + stone - 0.006f, height + 0.085f, width / 2), 0.026f, 0.005f);
            x += stone;
        }
    }
}
