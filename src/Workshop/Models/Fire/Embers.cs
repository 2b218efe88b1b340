/*
 * Lays count small rocks in a spiral disc around center, alternating dark and glowing paint by
 * index; a count of zero adds nothing.
 */
namespace Rendmark.Workshop;

/// <summary>Glowing and burnt-out coals.</summary>
internal static class Embers
{
    public static void Heap(MeshBuilder b, Vector3 center, float radius, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // The root gives each coal an equal share of the area.
            float away = radius * MathF.Sqrt((i + 0.5f) / count) * 0.85f;
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            b.Paint = (i % 2 == 0 ? Palette.Char : Palette.Ember).Vary(b.Random, 0.2f);
            b.Rock(center + new Vector3(cos * away, 0.012f, sin * away), new Vector3(0.05f, 0.035f, 0.045f), 8, 14, 1);
        }
    }
}
