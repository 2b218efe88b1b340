using SkiaSharp;

namespace Rendmark.Look;

/// <summary>How beaten metal of one pigment looks in the light, in the dark and in its cuts.</summary>
internal readonly struct Metal
{
    private static readonly Vector3 KeyLight = Vector3.Normalize(new(-0.56f, -0.62f, 0.60f));
    private static readonly Vector3 RimLight = Vector3.Normalize(new(0.92f, 0.10f, 0.10f));
    private static readonly Vector3 Ember = new(1, 0.42f, 0.14f);

    private readonly Vector3 _shade, _middle, _high, _cut;

    public Metal(SKColor color)
    {
        Vector3 pigment = new Vector3(color.Red, color.Green, color.Blue) / 255;
        _shade = Vector3.Lerp(new(0.03f, 0.075f, 0.095f), pigment * 0.34f, 0.68f);
        _middle = pigment * 0.8f;
        _high = Vector3.Lerp(pigment, new(1, 0.94f, 0.82f), 0.8f);
        _cut = new Vector3(0.016f, 0.032f, 0.038f) + pigment * 0.05f;
    }

    /// <summary>The colour of a point.</summary>
    /// <param name="normal">Where the metal faces there.</param>
    /// <param name="feature">1 on the metal, 0 in a cut between two features.</param>
    public Vector3 Light(Vector3 normal, float feature)
    {
        float key = Vector3.Dot(normal, KeyLight), edge = MathF.Max(0, Vector3.Dot(normal, RimLight));
        Vector3 rim = Ember * (edge * MathF.Sqrt(edge));
        Vector3 face = Vector3.Lerp(_shade, _middle, Numbers.SmoothStep(0.06f, 0.56f, key));
        face = Vector3.Lerp(face, _high, Numbers.SmoothStep(0.58f, 0.97f, key)) + rim * 0.8f;
        return Vector3.Lerp(_cut + rim * 0.12f, face, Numbers.SmoothStep(0.2f, 0.8f, feature));
    }
}
