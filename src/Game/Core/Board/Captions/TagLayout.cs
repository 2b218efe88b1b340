namespace Orvik.Core;

/// <summary>
/// Lays the name tags of the board out so that none covers another or somebody else's figure. While the picture moves, a tag keeps its
/// place until something else comes to lie there, so that none jumps to and fro.
/// </summary>
internal sealed class TagLayout
{
    /// <summary>Between a figure and its tag, in heights of the tag.</summary>
    public const float Gap = 0.16f;

    /// <summary>A tag only leaves its place for another one with so much air around it.</summary>
    private const float Air = Gap / 2;

    /// <summary>Rather than go beyond the first ones, a tag lies on a ruler: farther away it would seem to name another cell.</summary>
    private const int NearPlaces = 12, NearPlacesOfFigure = 16, Places = 72;

    /// <summary>At the foot of a figure and above its head: farther places seem to name another cell.</summary>
    private const int OwnPlacesOfFigure = 4;

    /// <summary>A figure's tag that would hide more of somebody else's thing than this part looks for a place above the head.</summary>
    private const float HiddenPart = 0.2f;

    private readonly List<Area> _taken = new(32);
    private readonly List<Area> _things = new(32);

    /// <param name="tags">Who comes first chooses first.</param>
    /// <param name="rulers">The names of rows and columns.</param>
    /// <param name="window">What the interface leaves free. No tag steps out of it.</param>
    /// <param name="isMoving">Only once the picture stands still do tags look for better places.</param>
    /// <param name="covered">What texts cover of it. A moving board may be on its way out from there, so they count only at rest.</param>
    public void Arrange(List<TagSpot> tags, List<Area> rulers, Area window, bool isMoving, params ReadOnlySpan<Area> covered)
    {
        _taken.Clear();
        _things.Clear();
        if (!isMoving) _taken.AddRange(covered);
        foreach (TagSpot tag in tags)
        {
            if (tag.IsFigure) _taken.Add(tag.Named);
            else if (tag.Thing is { } thing) _things.Add(thing);
        }
        foreach (TagSpot tag in tags)
        {
            if (IsFree(tag, 0, window) && (isMoving ? tag.Place == 0 : !Meets(tag, 0, rulers))) Put(tag, 0);
            else tag.Place = Math.Max(tag.Place, 1);
        }
        foreach (TagSpot tag in tags)
            if (tag.Place > 0) Put(tag, isMoving && IsFree(tag, tag.Place, window) ? tag.Place : FindPlace(tag, rulers, window));
    }

    private void Put(TagSpot tag, int place)
    {
        tag.Place = place;
        _taken.Add(tag.Area);
    }

    private int FindPlace(TagSpot tag, List<Area> rulers, Area window)
    {
        if (tag.IsFigure)
        {
            for (int place = 1; place <= OwnPlacesOfFigure; place++)
                if (IsClear(tag, place, rulers, window) && !HidesOthersThing(tag.AreaAt(place))) return place;
            for (int place = 1; place <= NearPlacesOfFigure; place++)
                if (IsClear(tag, place, rulers, window) && !PointsAcross(tag, place, rulers)) return place;
        }
        for (int place = 1; place <= (tag.IsFigure ? NearPlacesOfFigure : NearPlaces); place++)
            if (IsClear(tag, place, rulers, window)) return place;
        for (int place = 0; place <= Places; place++)
            if (IsFree(tag, place, window)) return place;
        return tag.Place;
    }

    private bool IsClear(TagSpot tag, int place, List<Area> rulers, Area window) =>
        IsFree(tag, place, window) && !Meets(tag, place, rulers);

    private bool IsFree(TagSpot tag, int place, Area window) =>
        (IsWithin(tag.AreaAt(place), window) || !IsWithin(tag.Named, window)) && !tag.HidesThing(place) && !Meets(tag, place, _taken);

    /// <summary>The pointer of a tag beside a figure would run through a ruler.</summary>
    private static bool PointsAcross(TagSpot tag, int place, List<Area> rulers)
    {
        Area area = tag.AreaAt(place);
        float left = MathF.Min(area.Right, tag.Named.Right), right = MathF.Max(area.X, tag.Named.X);
        var way = new Area(left, area.Center.Y, right - left, 1);
        foreach (Area ruler in rulers)
            if (ruler.Touches(way)) return true;
        return false;
    }

    private bool HidesOthersThing(Area area)
    {
        foreach (Area thing in _things)
            if (TagSpot.Overlap(thing, area) > HiddenPart * thing.Width * thing.Height) return true;
        return false;
    }

    private static bool Meets(TagSpot tag, int place, List<Area> others)
    {
        float air = place == tag.Place ? 0 : tag.Size.Y * Air;
        Area area = tag.AreaAt(place), room = new(area.X - air, area.Y - air, area.Width + 2 * air, area.Height + 2 * air);
        foreach (Area other in others)
            if (!(place == TagSpot.AtFoot && other == tag.Named) && room.Touches(other)) return true;
        return false;
    }

    private static bool IsWithin(Area area, Area window) =>
        area.X >= window.X && area.Y >= window.Y && area.Right <= window.Right && area.Top <= window.Top;
}
