/*
 * Wraps a mortar core in four papered faces, then lays bricks into its top as the visible cut and
 * hangs the portraits on the side at z = 0. Face draws in local coordinates, with x along the wall
 * and z inwards, so one method serves all four sides. Skin is the depth the core is set back, and
 * the faces and bricks rely on it to fit.
 */
namespace Rendmark.Workshop;

/// <summary>
/// The wall of a town house, which fills whole cells: wainscot and striped paper, and bare bricks where it is cut off. Its
/// first cell stands at the origin.
/// </summary>
public sealed class PaperedWall : Model
{
    private const float Skin = 0.04f, Stripe = 0.125f, BrickLength = 0.31f, BrickWidth = 0.155f;

    private static readonly Paint Plum = Palette.Cloth("4E3440"), Faded = Palette.Cloth("66504E");

    /// <summary>Cells along x and z; an outer wall takes only a part of one.</summary>
    public Vector2 Size = Vector2.One;
    public float Height = 0.5f;

    /// <summary>How many of the family hang on its front.</summary>
    public int Portraits;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.2f;
        using IDisposable place = b.At(new Vector3(-0.5f, 0, -0.5f));
        b.Paint = Palette.Walnut;
        b.Block(new(0.003f, -Tile.Thickness, 0.003f), new(Size.X - 0.003f, 0, Size.Y - 0.003f), 0.02f, sides: Sides.NoBottom);
        b.Paint = Palette.Mortar;
        // The core stops 0.02 below Height, so it shows as mortar in the joints between the
        // bricks.
        b.Block(new(Skin, 0, Skin), new(Size.X - Skin, Height - 0.02f, Size.Y - Skin), 0.004f, top: 4, sides: Sides.NoBottom);
        Face(b, Vector3.Zero, 0, Size.X);
        // Each corner is where the face begins: a yaw of 90 runs it towards negative z with its
        // depth towards positive x. A wrong corner or yaw would put the face outside the wall.
        Face(b, new Vector3(0, 0, Size.Y), 90, Size.Y);
        Face(b, new Vector3(Size.X, 0, Size.Y), 180, Size.X);
        Face(b, new Vector3(Size.X, 0, 0), -90, Size.Y);
        Bricks(b);
        // The offsets centre the row: one portrait hangs at 1.1/2.2, the middle, and two on a wall
        // of 2 at 0.69 and 1.31.
        for (int i = 0; i < Portraits; i++) Portrait(b, new Vector3(Size.X * (i + 1.1f) / (Portraits + 1.2f), Height * 0.68f, 0));
    }

    private void Face(MeshBuilder b, Vector3 corner, float yaw, float length)
    {
        using IDisposable place = b.At(corner, yaw);
        // The wainscot takes two fifths of a low wall, 0.2 at a height of 0.5, and never more than
        // 0.42.
        float dado = MathF.Min(0.42f, Height * 0.4f);
        int stripes = (int)MathF.Round(length / Stripe);
        for (int i = 0; i < stripes; i++)
        {
            float from = length * i / stripes, to = length * (i + 1) / stripes;
            b.Paint = (i % 2 == 0 ? Plum : Faded).Vary(b.Random, 0.04f);
            b.Block(new(from, dado, 0.02f), new(to, Height - 0.03f, Skin), 0.001f, sides: Sides.NoBottom);
            // A wainscot board is two stripes wide, so only even stripes start one. A whole cell
            // has eight stripes and four boards.
            if (i % 2 == 1) continue;
            b.Paint = Palette.Oak.Towards(Palette.Walnut, 0.4f).Vary(b.Random);
            b.Block(new(from + 0.004f, 0, 0.006f), new(to + length / stripes - 0.004f, dado, Skin), 0.008f, sides: Sides.NoBottom);
        }
        b.Paint = Palette.Plaster;
        // The moulding starts just below the paper's upper edge and covers it.
        b.Block(new(0.008f, Height - 0.035f, 0.008f), new(length - 0.008f, Height + 0.004f, Skin + 0.01f), 0.006f);
    }

    private void Bricks(MeshBuilder b)
    {
        int rows = Math.Max(1, (int)MathF.Round((Size.Y - 2 * Skin) / BrickWidth));
        // Rows are stretched or squeezed to fill the depth: 0.92 in a whole cell makes six rows of
        // 0.153.
        float width = (Size.Y - 2 * Skin) / rows;
        // Odd rows start half a brick early, which staggers the joints, and are clipped to the
        // core at both ends. A brick with 0.04 or less left is not begun, which avoids slivers.
        for (int row = 0; row < rows; row++)
            for (float x = Skin - row % 2 * BrickLength / 2; x < Size.X - Skin - 0.04f; x += BrickLength)
            {
                b.Paint = Palette.Brick.Towards(Palette.Char, 0.35f).Vary(b.Random, 0.18f);
                b.Block(new(MathF.Max(x, Skin) + 0.008f, Height - 0.05f, Skin + row * width + 0.008f),
                    new(MathF.Min(x + BrickLength, Size.X - Skin) - 0.008f, Height, Skin + (row + 1) * width - 0.008f),
                    0.008f, sides: Sides.NoBottom);
            }
    }

    private static void Portrait(MeshBuilder b, Vector3 at)
    {
        using IDisposable place = b.At(at + new Vector3(0, b.Jitter(0.06f), 0));
        b.Paint = Palette.Brass;
        b.BlockAt(Vector3.Zero, new(0.5f, 0.62f, 0.04f), 0.015f);
        b.Paint = Palette.Parchment;
        b.BlockAt(new(0, 0, -0.02f), new(0.38f, 0.5f, 0.012f), 0.002f);
        // Two flattened ellipsoids melt into a dark head and shoulders in front of the parchment.
        b.Carve(Solid.Melt(0.03f, Solid.Ellipsoid(new(0, 0.06f, -0.025f), new(0.085f, 0.11f, 0.02f)),
            Solid.Ellipsoid(new(0, -0.16f, -0.025f), new(0.16f, 0.09f, 0.02f))), Palette.Shadow, 0.016f);
    }
}
