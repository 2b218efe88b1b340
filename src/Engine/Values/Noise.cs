namespace Rendmark.Engine.Values;

/// <summary>
/// Repeatable irregularity for looks: textures, models, sparks. It has no state and no part in the rules.
/// </summary>
public static class Noise
{
    /// <summary>A number from 0 to 1 that belongs to the given ones for ever.</summary>
    public static float Hash(int x, int y = 0, int z = 0)
    {
        unchecked
        {
            uint bits = (uint)x * 0x9E3779B1u ^ (uint)y * 0x85EBCA77u ^ (uint)z * 0xC2B2AE3Du;
            bits ^= bits >> 15;
            bits *= 0x2C1B3C6Du;
            bits ^= bits >> 12;
            bits *= 0x297A2D39u;
            bits ^= bits >> 15;
            return (bits & 0xFFFFFF) / 16777216f;
        }
    }

    /// <summary>Soft hills from 0 to 1, about one for each unit. With a period they repeat without a seam.</summary>
    public static float Value(float x, float y, int period = 0, int seed = 0, int periodY = 0)
    {
        if (periodY == 0) periodY = period;
        int left = (int)MathF.Floor(x), low = (int)MathF.Floor(y);
        int x0 = Wrap(left, period), x1 = Wrap(left + 1, period), y0 = Wrap(low, periodY), y1 = Wrap(low + 1, periodY);
        float across = Numbers.SmoothStep(x - left);
        float bottom = Mix(Hash(x0, y0, seed), Hash(x1, y0, seed), across);
        float top = Mix(Hash(x0, y1, seed), Hash(x1, y1, seed), across);
        return Mix(bottom, top, Numbers.SmoothStep(y - low));
    }

    /// <summary>Hills on which smaller hills stand, again from 0 to 1.</summary>
    public static float Fractal(float x, float y, int octaves, int period = 0, int seed = 0, int periodY = 0)
    {
        float sum = 0, weight = 0.5f, total = 0;
        for (int i = 0; i < octaves; i++)
        {
            sum += weight * Value(x, y, period, seed + i * 17, periodY);
            total += weight;
            weight /= 2;
            x *= 2;
            y *= 2;
            period *= 2;
            periodY *= 2;
        }
        return sum / total;
    }

    /// <summary>The distances to the nearest two of many points, of which every unit square holds one.</summary>
    public static (float First, float Second) Cells(float x, float y, int period = 0, int seed = 0)
    {
        int left = (int)MathF.Floor(x), low = (int)MathF.Floor(y);
        float first = float.MaxValue, second = first;
        for (int row = low - 1; row <= low + 1; row++)
            for (int column = left - 1; column <= left + 1; column++)
            {
                int cellX = Wrap(column, period), cellY = Wrap(row, period);
                float away = Vector2.Distance(new(x, y),
                    new(column + Hash(cellX, cellY, seed), row + Hash(cellX, cellY, seed + 7)));
                if (away < first) (first, second) = (away, first);
                else if (away < second) second = away;
            }
        return (first, second);
    }

    private static float Mix(float from, float to, float part) => from + (to - from) * part;

    private static int Wrap(int cell, int period) => period <= 0 ? cell : (cell % period + period) % period;
}
