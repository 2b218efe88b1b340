/*
 * Builds six-sided solids on a MeshBuilder. Block, BlockAt and Beam come down to eight corners for
 * Hexahedron, which lays the flat faces first and then closes the gaps between them with edge
 * strips and corner triangles. Corner and face numbers tie these steps together: face / 2 is the
 * axis, and an odd face lies at that axis's upper end. Loops, Sides and the table of rims rely on
 * this numbering, so they can only change together.
 */
namespace Rendmark.Workshop;

/// <summary>Bevelled blocks: planks, stones, beams.</summary>
public static class Carpentry
{
    /// <summary>The corners around each face. Bit 0 of a corner's number stands for x, bit 1 for y, bit 2 for z.</summary>
    private static readonly int[][] Loops = [[0, 2, 6, 4], [1, 3, 7, 5], [0, 1, 5, 4], [2, 3, 7, 6], [0, 1, 3, 2], [4, 5, 7, 6]];

    /// <summary>A box between two corners. Jitter moves its corners for a hand-cut look.</summary>
    /// <param name="top">Into how many parts the top is divided each way, so that baked light has enough corners.</param>
    public static void Block(this MeshBuilder mesh, Vector3 min, Vector3 max, float bevel = 0.03f, float jitter = 0,
        int top = 1, Sides sides = Sides.All)
    {
        Span<Vector3> corners = stackalloc Vector3[8];
        // Corner 5 is binary 101, so it takes max.X, min.Y and max.Z. Each corner draws three
        // random numbers even when jitter is 0, so a change of jitter doesn't shift the random
        // sequence for later pieces.
        for (int i = 0; i < 8; i++)
            corners[i] = new Vector3((i & 1) == 0 ? min.X : max.X, (i & 2) == 0 ? min.Y : max.Y, (i & 4) == 0 ? min.Z : max.Z)
                + mesh.JitterVector(jitter);
        mesh.Hexahedron(corners, bevel, top, sides);
    }

    public static void BlockAt(this MeshBuilder mesh, Vector3 center, Vector3 size, float bevel = 0.03f,
        float jitter = 0, int top = 1, Sides sides = Sides.All) =>
        mesh.Block(center - size / 2, center + size / 2, bevel, jitter, top, sides);

    /// <summary>A square beam from one point to another.</summary>
    public static void Beam(this MeshBuilder mesh, Vector3 from, Vector3 to, float width, float bevel = 0.012f)
    {
        // Along puts the origin at the first point and turns y towards the second, so the block
        // only has to rise from 0 to their distance. The points must differ, because the direction
        // is normalized.
        using (mesh.Along(from, to - from))
            mesh.Block(new(-width / 2, 0, -width / 2), new(width / 2, Vector3.Distance(from, to), width / 2), bevel);
    }

    /// <summary>A solid with eight free corners, numbered as in a block.</summary>
    public static void Hexahedron(this MeshBuilder mesh, ReadOnlySpan<Vector3> corners, float bevel, int top = 1, Sides sides = Sides.All)
    {
        mesh.FreshTexture();
        // Without a bevel the faces meet at the corners themselves. The top keeps half its parts,
        // rounded up: 5 become 3, and 1 stays 1.
        if (mesh.IsCoarse) (bevel, top) = (0, (top + 1) / 2);
        Vector3 center = Vector3.Zero;
        foreach (Vector3 corner in corners) center += corner / 8;

        Span<Vector3> normals = stackalloc Vector3[6];
        // Eight places for each of six faces: the rim vertex of a corner on a face is at face * 8
        // + corner. Places for corners off the face, or for sides left out, stay unset and must
        // not be read.
        Span<int> rims = stackalloc int[48];
        for (int face = 0; face < 6; face++)
        {
            normals[face] = NormalOf(corners, face, center);
            if (Has(sides, face)) mesh.AddFace(corners, face, normals[face], bevel, face == 3 ? top : 1, rims[(face * 8)..]);
        }
        // AddFace has recorded no rims in this case, and there are no gaps to close.
        if (mesh.IsCoarse) return;
        mesh.JoinEdges(normals, rims, sides);
        mesh.JoinCorners(normals, rims, sides);
    }

    /// <summary>
    /// Bit n of Sides stands for face n, so the top, face 3, has the value 8.
    /// </summary>
    private static bool Has(Sides sides, int face) => ((int)sides >> face & 1) != 0;

    private static Vector3 NormalOf(ReadOnlySpan<Vector3> corners, int face, Vector3 center)
    {
        int[] loop = Loops[face];
        // The cross product of the diagonals gives a fair average even when jitter has bent the
        // face. Opposite faces run the same way round in Loops, so one of the two comes out
        // pointing inwards; the comparison with the center turns it.
        Vector3 normal = Vector3.Normalize(Vector3.Cross(corners[loop[2]] - corners[loop[0]], corners[loop[1]] - corners[loop[3]]));
        Vector3 middle = (corners[loop[0]] + corners[loop[1]] + corners[loop[2]] + corners[loop[3]]) / 4;
        return Vector3.Dot(normal, middle - center) < 0 ? -normal : normal;
    }

    /// <summary>The flat part of a face, and lighter corners on its rim for the strips to the next faces.</summary>
    private static void AddFace(this MeshBuilder mesh, ReadOnlySpan<Vector3> corners, int face, Vector3 normal,
        float bevel, int steps, Span<int> rim)
    {
        int[] loop = Loops[face];
        Span<Vector3> inset = stackalloc Vector3[4];
        for (int i = 0; i < 4; i++)
        {
            Vector3 corner = corners[loop[i]], next = corners[loop[(i + 1) & 3]] - corner, last = corners[loop[(i + 3) & 3]] - corner;
            float toNext = next.Length(), toLast = last.Length();
            // Each corner moves inwards along both of its edges. The limit of 45% keeps the two
            // ends of a short edge from crossing: with a bevel of 0.03, an edge of 0.05 loses
            // 0.0225 at each end and keeps 0.005.
            inset[i] = corner + next / toNext * MathF.Min(bevel, toNext * 0.45f) + last / toLast * MathF.Min(bevel, toLast * 0.45f);
        }
        // Sheet finds the grid by its first index and row length, so nothing else may be added to
        // the mesh until the grid is complete.
        int first = mesh.Vertices.Count;
        for (int row = 0; row <= steps; row++)
            for (int column = 0; column <= steps; column++)
            {
                Vector3 low = Vector3.Lerp(inset[0], inset[1], column / (float)steps);
                Vector3 high = Vector3.Lerp(inset[3], inset[2], column / (float)steps);
                mesh.Add(Vector3.Lerp(low, high, row / (float)steps), normal, mesh.Paint.Color);
            }
        mesh.Sheet(normal, first, steps + 1, steps + 1);
        if (mesh.IsCoarse) return;
        // The rim repeats the grid's corners in the edge color, so the lighter tone stays out of
        // the flat face. It is stored by corner number, not by place in the loop, so that
        // neighbouring faces can look up the same corner.
        for (int i = 0; i < 4; i++) rim[loop[i]] = mesh.Add(inset[i], normal, mesh.Paint.Edge);
    }

    private static void JoinEdges(this MeshBuilder mesh, ReadOnlySpan<Vector3> normals, ReadOnlySpan<int> rims, Sides sides)
    {
        for (int face = 0; face < 6; face++)
            for (int other = face + 1; other < 6; other++)
            {
                // Opposite faces share no edge. Of the 15 pairs, 12 remain, one for each edge of
                // the solid, and a strip needs both of its faces.
                if (face / 2 == other / 2 || !Has(sides, face) || !Has(sides, other)) continue;
                int from = -1, to = -1;
                foreach (int corner in Loops[face])
                {
                    if (Array.IndexOf(Loops[other], corner) < 0) continue;
                    if (from < 0) from = corner;
                    else to = corner;
                }
                // Going back along the other face in reverse keeps the strip from crossing itself.
                // Faces 0 and 3, for example, share corners 2 and 6.
                mesh.Quad(normals[face] + normals[other],
                    rims[face * 8 + from], rims[face * 8 + to], rims[other * 8 + to], rims[other * 8 + from]);
            }
    }

    private static void JoinCorners(this MeshBuilder mesh, ReadOnlySpan<Vector3> normals, ReadOnlySpan<int> rims, Sides sides)
    {
        for (int corner = 0; corner < 8; corner++)
        {
            // The three bits of a corner pick the three faces that meet there: corner 5 gives
            // faces 1, 2 and 5.
            int x = corner & 1, y = 2 + (corner >> 1 & 1), z = 4 + (corner >> 2 & 1);
            if (Has(sides, x) && Has(sides, y) && Has(sides, z))
                mesh.Triangle(normals[x] + normals[y] + normals[z], rims[x * 8 + corner], rims[y * 8 + corner], rims[z * 8 + corner]);
        }
    }
}
