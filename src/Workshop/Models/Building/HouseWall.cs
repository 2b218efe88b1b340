/*
 * Splits the wall at the window edges into stretches that alternate between solid wall and window.
 * Build fills them with plaster panels and panes above the brick foot, Timbers then covers the
 * seams, and a dark cap closes the cut. Build and Timbers both read the same array of posts and
 * both call CountFields, which keeps posts and panel seams in the same places.
 */
namespace Rendmark.Workshop;

/// <summary>
/// A timber-framed wall on a brick foot that runs along x from the origin, cut off at its height so that one can look
/// into the house.
/// </summary>
public sealed class HouseWall : Model
{
    private const float Thickness = 0.13f, Foot = 0.16f, Post = 0.075f, Sill = 0.42f, WindowWidth = 0.46f;

    public float Length = 4;
    public float Height = 1.1f;

    /// <summary>The middles of the windows, along the wall.</summary>
    public float[] Windows = [];

    /// <summary>Somebody is at home.</summary>
    public bool IsLit;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.4f;
        Masonry.Courses(b, Length, Thickness + 0.05f, 0, _ => Foot, Palette.Brick, 0.085f);
        // Windows must be in ascending order, at least WindowWidth apart and clear of both ends.
        // One at 2 in a wall of 4 gives 0, 1.77, 2.23, 4; none gives a single stretch from 0 to 4.
        float[] posts = [0, .. Windows.SelectMany(x => new[] { x - WindowWidth / 2, x + WindowWidth / 2 }), Length];
        for (int i = 0; i < posts.Length - 1; i++)
        {
            // Every window adds two entries after the leading 0, so odd stretches are windows.
            bool isWindow = i % 2 == 1;
            // A solid stretch of 1.77 becomes two fields of 0.885, while the panel below a window
            // stays whole.
            int fields = isWindow ? 1 : CountFields(posts[i + 1] - posts[i]);
            float width = (posts[i + 1] - posts[i]) / fields;
            for (int field = 0; field < fields; field++)
                Panel(b, posts[i] + width * field, posts[i] + width * (field + 1), isWindow ? Sill : Height);
            if (isWindow) Window(b, posts[i], posts[i + 1]);
        }
        Timbers(b, posts);
        // The cut: a dark face, as on an architect's model.
        b.Paint = Palette.Walnut.Towards(Palette.Oxblood, 0.35f) with { Gloss = 0.3f };
        b.Block(new(-Thickness / 2, Height, -Thickness / 2 - 0.02f),
            new(Length + Thickness / 2, Height + 0.035f, Thickness / 2 + 0.02f), 0.012f);
    }

    /// <summary>Long stretches are divided.</summary>
    private static int CountFields(float width) => Math.Max(1, (int)MathF.Round(width / 0.8f));

    private static void Panel(MeshBuilder b, float from, float to, float top)
    {
        b.Paint = Palette.Plaster.Vary(b.Random, 0.06f);
        // Both faces are divided, since timbers cover and darken their corners.
        var half = new Vector3((top - Foot) / 2, Thickness / 2 - 0.014f, (to - from) / 2);
        // Along turns local y towards the side, so local x is the height and z the run of the
        // wall. Each half starts at the wall's middle, where its bottom face would be hidden.
        foreach (Vector3 side in (ReadOnlySpan<Vector3>)[Vector3.UnitZ, -Vector3.UnitZ])
            using (b.Along(new Vector3((from + to) / 2, (top + Foot) / 2, 0), side))
                b.Block(half with { Y = 0 } * -1, half, 0.006f, top: 6, sides: Sides.NoBottom);
    }

    private void Timbers(MeshBuilder b, float[] posts)
    {
        foreach (float x in posts) Timber(new(x, Foot, 0), new(x, Height, 0));
        Timber(new(0, Foot + 0.03f, 0), new(Length, Foot + 0.03f, 0));
        // Steps by two to visit only the solid stretches, so no stud or brace crosses a window.
        for (int i = 0; i < posts.Length - 1; i += 2)
        {
            float width = posts[i + 1] - posts[i];
            int fields = CountFields(width);
            for (int k = 1; k < fields; k++)
                Timber(new(posts[i] + width * k / fields, Foot, 0), new(posts[i] + width * k / fields, Height, 0));
            // A brace towards the corner.
            Timber(new(posts[i] + width / fields, Foot + 0.06f, 0), new(posts[i] + 0.04f, Height - 0.04f, 0));
        }

        void Timber(Vector3 from, Vector3 to)
        {
            b.Paint = Palette.Walnut.Towards(Palette.Oak, 0.3f).Vary(b.Random, 0.12f);
            // Local y runs from one end to the other, so upright, level and slanting timbers share
            // one block. It stands 0.02 proud of the plaster.
            using (b.Along(from, to - from))
                b.Block(new(-Post / 2, 0, -Thickness / 2 - 0.006f), new(Post / 2, Vector3.Distance(from, to), Thickness / 2 + 0.006f),
                    0.01f, 0.003f);
        }
    }

    private void Window(MeshBuilder b, float from, float to)
    {
        // A low wall cuts the window short: at a height of 1.1 its top is 0.92, at 0.9 it is 0.84.
        // Height has to stay above Sill + 0.06 for any pane to remain.
        float top = MathF.Min(Height - 0.06f, Sill + 0.5f), middle = (from + to) / 2, half = (to - from) / 2 - Post / 2;
        b.Paint = IsLit ? Palette.Lamplight : Palette.Water;
        b.Block(new(middle - half, Sill, -0.012f), new(middle + half, top, 0.012f), 0.002f);
        b.Paint = Palette.Pine;
        b.Block(new(middle - half - 0.04f, Sill - 0.03f, -Thickness / 2 - 0.035f),
            new(middle + half + 0.04f, Sill + 0.012f, Thickness / 2 + 0.035f), 0.01f);
        b.BlockAt(new(middle, (Sill + top) / 2, 0), new(0.022f, top - Sill, 0.05f), 0.005f);
        b.BlockAt(new(middle, (Sill + top) / 2, 0), new(half * 2, 0.022f, 0.05f), 0.005f);
        // The lintel is left out where the cut has shortened the window, as there is no wall above
        // it.
        if (top < Height - 0.07f) b.Block(new(from, top, -Thickness / 2 - 0.004f), new(to, top + 0.06f, Thickness / 2 + 0.004f), 0.01f);
    }
}
