/*
 * Lays a highlight on each cell of a 12 by 8 board, coloured and numbered by its distance from a
 * starting cell. Show adds its marks to a shared list, and Hide destroys them and empties it.
 */
namespace Rendmark.Pictures;

/// <summary>Marks cells with their distance from one of them, for the looks alone: nothing here blocks the view.</summary>
internal static class Sight
{
    private static readonly List<SceneObject> Shown = [];

    public static void Show(Pack materials, Vector3 from)
    {
        SceneObject template = materials.Load<SceneObject>("CellHighlight")!;
        Material[] ranges = [.. Enumerable.Range(0, 4).Select(range => materials.Load<Material>($"Sight{range}")!)];
        for (int z = 0; z < 8; z++)
            for (int x = 0; x < 12; x++)
            {
                bool isGantry = x is 5 or 6 && z is >= 2 and <= 5;
                // Leaves out rows 3 and 4 beside the gantry, and the corner with z from 5 and x
                // below 5.
                if (z is 3 or 4 && !isGantry || z >= 5 && x < 5) continue;
                var cell = new Vector3(x, isGantry ? 1 : 0, z);
                // Diagonal steps count as one and height is ignored: from (4, 0, 1) to (6, 1, 3)
                // is 2.
                int distance = (int)MathF.Max(MathF.Abs(x - from.X), MathF.Abs(z - from.Z));
                SceneObject mark = template.Copy(cell, Quaternion.Identity);
                Shown.Add(mark);
                mark.FindBelow<MeshRenderer>()!.SharedMaterial = ranges[Math.Min(distance, 3)];
                mark.FindBelow<WorldText>()!.Text = distance == 0 ? "" : distance.ToString();
            }
    }

    public static void Hide()
    {
        foreach (SceneObject mark in Shown) mark.Destroy();
        Shown.Clear();
    }
}
