/*
 * Builds a cabinet with its front at z = 0 and lays four columns of five drawers over it, counted
 * row by row from the bottom. The total height follows from the constants, and a bundle from
 * RollingShelf lies on top.
 */
namespace Rendmark.Workshop;

/// <summary>A cabinet of small drawers with brass labels.</summary>
public sealed class CardIndex : Model
{
    private const int Columns = 4, Rows = 5;
    private const float Drawer = 0.17f, Foot = 0.1f;

    /// <summary>Somebody has left drawers standing out.</summary>
    public bool IsSearched;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        float half = Columns * Drawer / 2, top = Foot + Rows * Drawer + 0.04f;
        b.Paint = Palette.Walnut;
        b.Block(new(-half - 0.04f, 0, 0), new(half + 0.04f, top, 0.4f), 0.02f, top: 2);
        RollingShelf.Bundle(b, new Vector3(0.12f, top, 0.2f));
        for (int drawer = 0; drawer < Columns * Rows; drawer++)
        {
            // A searched cabinet has drawers 2, 9 and 16 standing out.
            float reach = IsSearched && drawer % 7 == 2 ? 0.3f : 0.025f;
            // Drawer 9 is in column 1, row 2: x = -0.085, y = 0.525.
            var front = new Vector3(-half + (drawer % Columns + 0.5f) * Drawer, Foot + (drawer / Columns + 0.5f) * Drawer, -reach);
            b.Paint = Palette.Pine.Vary(b.Random, 0.12f);
            b.BlockAt(front with { Z = -reach / 2 }, new(Drawer - 0.025f, Drawer - 0.025f, reach), 0.006f);
            b.Paint = Palette.Brass;
            b.BlockAt(front, new(0.07f, 0.035f, 0.02f), 0.004f);
            b.Paint = Palette.Chalk;
            // Cards show only in drawers that are pulled out.
            if (reach > 0.1f) b.BlockAt(front + new Vector3(0, 0.07f, reach / 2), new(0.11f, 0.04f, reach - 0.06f), 0.004f);
        }
    }
}
