namespace Orvik.Core;

/// <summary>Where the picture of the board has room for one name tag, in pixels.</summary>
internal sealed class TagSpot
{
    /// <summary>The <see cref="Place"/> right below what is named.</summary>
    public const int AtFoot = 1;

    /// <summary>Below a figure, this much of the tag's height lies on its base, or the tag would seem to name the cell in front.</summary>
    private const float OnBase = 0.6f;

    /// <summary>The figure that is named, or the place where the tag of a thing belongs.</summary>
    public Area Named;

    /// <summary>The thing that is named, if it has a shape. A tag that gives way never hides more of it than before.</summary>
    public Area? Thing;

    public Vector2 Size;

    /// <summary>No tag may lie on a figure, except on the base of the one that it names.</summary>
    public bool IsFigure;

    /// <summary>0 is on what is named, 1 below it. The others lie around it, and ever farther away.</summary>
    public int Place;

    public Area Area => AreaAt(Place);

    /// <summary>Players would take the tag for another's.</summary>
    public bool IsAway => IsFigure ? Place > AtFoot
        : Place > 0 && !Area.Touches(Named) && (Thing is not { } thing || !Area.Touches(thing));

    private static readonly Vector2[] WaysFromThing = [new(0, -1), new(-1, 0), new(1, 0), new(0, 1), new(-1, 1), new(1, 1)];

    /// <summary>
    /// Unless it is <see cref="AtFoot"/>, a tag before or beside a figure lies on another cell and seems to name that. So it rather
    /// hangs above the head, a little to one side if need be, and never at a corner, where it would seem to belong to the next figure.
    /// </summary>
    private static readonly Vector2[] WaysFromFigure = [new(0, 1), new(0.5f, 1), new(-0.5f, 1), new(-1, 0), new(1, 0)];

    /// <summary>A tag at the foot of its thing stays there. One that would lie across the thing itself hangs above it.</summary>
    public void HangAboveThing()
    {
        if (Thing is { } thing && Named.Center.Y > thing.Center.Y && Named.Y < thing.Top) Named = Named with { Y = thing.Top };
    }

    public bool HidesThing(int place) => place > 0 && Thing is { } thing && Hides(thing, AreaAt(place));

    public Area AreaAt(int place)
    {
        Vector2 middle = Named.Center;
        if (place == AtFoot && IsFigure) middle.Y = Named.Y + Size.Y * (OnBase - 0.5f);
        else if (place > 0)
        {
            Vector2[] ways = IsFigure ? WaysFromFigure : WaysFromThing;
            (int ring, int index) = Math.DivRem(place - (IsFigure ? AtFoot + 1 : 1), ways.Length);
            Vector2 way = ways[index];
            // A figure's tag begins outside it. A thing's tag gives way by no more than it must.
            middle += way * (IsFigure ? (Named.Size + Size) / 2 + new Vector2(Size.Y * (TagLayout.Gap + ring))
                : new Vector2(Size.Y * (ring + 1) / 2));
            // It goes up as far as the thing itself, and then on above it.
            if (way.Y > 0 && Thing is { } thing && Hides(thing, Around(middle)))
                middle.Y = MathF.Max(middle.Y, thing.Top + Size.Y * (ring + 1) / 2);
        }
        return Around(middle);
    }

    private Area Around(Vector2 middle) => new(middle.X - Size.X / 2, middle.Y - Size.Y / 2, Size.X, Size.Y);

    private bool Hides(Area thing, Area tag) => Overlap(thing, tag) > Overlap(thing, Named) + 1;

    /// <summary>How much of a thing a tag covers, in pixels.</summary>
    public static float Overlap(Area thing, Area tag)
    {
        Area both = thing.Intersect(tag);
        return both.Width * both.Height;
    }
}
