/// <summary>Sums of the rules. Halves are rounded to the even neighbour everywhere.</summary>
public static class OrvikMath
{
    /// <summary>A numerator and a denominator.</summary>
    public readonly record struct Fraction(int N, int D);

    public static int Abs(int value) => Math.Abs(value);

    public static float Abs(float value) => MathF.Abs(value);

    public static int Max(int a, int b) => Math.Max(a, b);

    public static int Min(int a, int b) => Math.Min(a, b);

    public static int Clamp(int value, int min, int max) => Numbers.Clamp(value, min, max);

    public static float Clamp(float value, float min, float max) => Numbers.Clamp(value, min, max);

    public static int RoundToInt(float value) => Numbers.Round(value);

    /// <summary>Rounds to so many decimals.</summary>
    public static float FloatRounding(float value, int roundingPoint)
    {
        float scale = MathF.Pow(10, roundingPoint);
        return MathF.Round(value * scale) / scale;
    }

    public static Vector3 Vector3Rounding(Vector3 value, int roundingPoint) => new(
        FloatRounding(value.X, roundingPoint), FloatRounding(value.Y, roundingPoint), FloatRounding(value.Z, roundingPoint));

    public static Quaternion QuaternionRounding(Quaternion value, int roundingPoint) => new(
        FloatRounding(value.X, roundingPoint), FloatRounding(value.Y, roundingPoint),
        FloatRounding(value.Z, roundingPoint), FloatRounding(value.W, roundingPoint));

    /// <summary>Goes on beyond both ends.</summary>
    public static float Lerp(float a, float b, float t) => b * t + (1 - t) * a;

    /// <summary>Zero counts as positive.</summary>
    public static int Sign(float a) => a < 0 ? -1 : 1;

    public static bool Approximately(float a, float b, float epsilon) => MathF.Abs(a - b) <= epsilon;

    /// <summary>The simplest fraction that is off by no more than this share of the value.</summary>
    public static Fraction FloatToFraction(double value, double accuracy)
    {
        if (accuracy is not (> 0 and < 1)) throw new ArgumentOutOfRangeException(nameof(accuracy), "Must be > 0 and < 1.");
        int sign = value < 0 ? -1 : 1;
        value = Math.Abs(value);
        double error = value == 0 ? accuracy : value * accuracy;
        int whole = (int)Math.Floor(value);
        double rest = value - whole;
        if (rest < error) return new Fraction(sign * whole, 1);
        if (1 - error < rest) return new Fraction(sign * (whole + 1), 1);

        // Between two neighbours lies the fraction of their sums; the search narrows down to it from 0/1 and 1/1.
        Fraction lower = new(0, 1), upper = new(1, 1);
        while (true)
        {
            var middle = new Fraction(lower.N + upper.N, lower.D + upper.D);
            if (middle.D * (rest + error) < middle.N) upper = middle;
            else if (middle.N < (rest - error) * middle.D) lower = middle;
            else return new Fraction(sign * (whole * middle.D + middle.N), middle.D);
        }
    }
}
