/*
 * Places mountains, woods, houses and landmarks and paints them in order of their y. The Add
 * methods put things into one queue, which Paint sorts and draws at the end; tufts, bridges, locks
 * and the city's light go straight onto the canvas and so lie beneath the queue. One seeded
 * generator serves every step, so an extra draw or a new order of calls moves what comes after it.
 * Paint does not empty the queue, so an instance is meant for one call.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Sets out all that stands on a map, and paints it from the north on, so that the near hides the far.</summary>
internal sealed class MapScenery(Land land, Vector2[] water)
{
    private const int Bridges = 9, Tufts = 520;

    private readonly RandomGenerator _random = new(17);
    private readonly List<(Vector2 Place, float Size, Action<SKCanvas> Paint)> _things = [];
    /// <summary>
    /// Shared by villages, citadel and bridge city, so that houses keep their distance across
    /// settlements too.
    /// </summary>
    private readonly List<Vector2> _houses = [];

    public void Paint(SKCanvas canvas)
    {
        PaintTufts(canvas);
        foreach ((float x1, float y1, float x2, float y2, float size) in land.Ranges) AddRange(new(x1, y1), new(x2, y2), size);
        foreach ((float x, float y, float across, float down, bool isFir) in land.Woods) AddWood(new(x, y), new(across, down), isFir);
        // The root lets the area grow with the number of houses: 4 get a reach of 36 by 22, and 16
        // get 72 by 44.
        foreach ((float x, float y, int houses) in land.Villages) AddHouses(new(x, y), new Vector2(18, 11) * MathF.Sqrt(houses), houses);
        foreach ((float x, float y, Landmark kind) in land.Landmarks) AddLandmark(canvas, new(x, y), kind);
        foreach ((Vector2 place, float size, Action<SKCanvas> paint) in _things.OrderBy(thing => thing.Place.Y))
            canvas.At(place.X, place.Y, size, () => paint(canvas));
    }

    /// <summary>Grass and single trees on the open land.</summary>
    private void PaintTufts(SKCanvas canvas)
    {
        using SKPath tuft = Outlines.Shape("M-6 0 L-8 -5 M-1 0 L-1 -7 M4 0 L7 -5");
        for (int i = 0; i < Tufts; i++)
        {
            var place = new Vector2(_random.Float(0, Land.Width), _random.Float(0, Land.Height));
            if (IsWet(place, 30) || land.Farms.Any(farm => Vector2.Distance(new(farm.X, farm.Y), place) < farm.Reach * 1.1f)) continue;
            // Counts tries and not tufts, so a wet or farmed place loses its oak. The oak waits in
            // the queue because it can hide things or be hidden.
            if (i % 6 == 0) _things.Add((place, _random.Float(0.7f, 1), MapNature.Oak));
            else canvas.At(place.X, place.Y, 1, () => canvas.Pen(tuft, MapInk.Line.Fade(0.4f), 1.2f));
        }
    }

    private void AddRange(Vector2 from, Vector2 to, float size)
    {
        // One peak for every 24 units: a range of 240 gets 10. A range shorter than 24 gets none,
        // and the loop's division by count is not reached.
        int count = (int)(Vector2.Distance(from, to) / 24);
        for (int i = 0; i < count; i++)
        {
            // The draw stays below one slot, so the peaks are spread along the whole range before
            // the next line scatters them.
            Vector2 place = Vector2.Lerp(from, to, (i + _random.Float(0, 0.8f)) / count);
            place += new Vector2(_random.Float(-18, 18), _random.Float(-52, 52));
            float lean = _random.Float(-4, 9);
            if (!IsWet(place, 46)) _things.Add((place, size * _random.Float(0.6f, 1.3f), canvas => MapNature.Peak(canvas, lean)));
        }
    }

    private void AddWood(Vector2 middle, Vector2 reach, bool isFir)
    {
        for (int i = 0; i < reach.X * reach.Y / 90; i++)
        {
            Vector2 place = Scatter(middle, reach);
            // The comparison with 0 binds first: a draw of 0 swaps the kind, and others keep that
            // of the wood.
            bool isThisFir = isFir == _random.Int(0, 7) > 0;
            if (!IsWet(place, 18)) _things.Add((place, _random.Float(0.8f, 1.3f), isThisFir ? MapNature.Fir : MapNature.Oak));
        }
    }

    private void AddHouses(Vector2 middle, Vector2 reach, int count)
    {
        // The count falls when a house finds room, the tries fall each time. Where water or
        // neighbours leave no room, 34 houses end after 680 tries with fewer built.
        for (int tries = count * 20; tries > 0 && count > 0; tries--)
        {
            Vector2 place = Scatter(middle, reach);
            if (IsWet(place, 30) || _houses.Exists(other => Vector2.Distance(other, place) < 17)) continue;
            _houses.Add(place);
            count--;
            int kind = _random.Int(0, 14);
            Action<SKCanvas> paint = kind == 0 ? MapBuildings.Steeple : kind < 7 ? MapBuildings.House : MapBuildings.LongHouse;
            _things.Add((place, _random.Float(0.8f, 1.15f), paint));
        }
    }

    private void AddLandmark(SKCanvas canvas, Vector2 place, Landmark kind)
    {
        switch (kind)
        {
            case Landmark.BridgeCity: AddBridgeCity(canvas, place); break;
            case Landmark.Citadel:
                _things.Add((place, 1.5f, MapBuildings.Citadel));
                // The houses lie 12 to 100 units below the citadel's place, so they are painted
                // after it and stand in front.
                AddHouses(place + new Vector2(0, 56), new(170, 44), 34);
                break;
            case Landmark.Lock or Landmark.Bridge: PaintCrossing(canvas, Nearest(water, place), kind == Landmark.Lock); break;
            case Landmark.Quarry: _things.Add((place, 1.1f, MapNature.Quarry)); break;
            case Landmark.Mill: _things.Add((place, 1.4f, MapBuildings.Mill)); break;
            case Landmark.Tower: _things.Add((place, 1.5f, MapBuildings.Steeple)); break;
            case Landmark.Kilns: _things.Add((place, 1.1f, MapBuildings.Kilns)); break;
        }
    }

    private void AddBridgeCity(SKCanvas canvas, Vector2 middle)
    {
        var light = new SKColor(0xFF, 0xD8, 0x9C);
        using SKPath town = Shapes.Disc(middle.X, middle.Y, 220);
        canvas.Fill(town, Gradients.Radial(middle.X, middle.Y, 220, light.Fade(0.3f), light.Fade(0.3f), light.Fade(0)));
        int centre = Nearest(water, middle);
        for (int i = 0; i < Bridges; i++)
        {
            // Runs from 16 points before the centre to 16 after it. PaintCrossing reads one point
            // more, so the nearest point needs 16 before it and 17 behind it in the array.
            int at = centre + (i - Bridges / 2) * 4;
            PaintCrossing(canvas, at, isLock: false);
            _things.Add((water[at] + new Vector2(-2, 4), 0.78f, MapBuildings.Mill));
        }
        AddHouses(middle, new(178, 132), 130);
    }

    /// <summary>A bridge or a gate, square to the water.</summary>
    private void PaintCrossing(SKCanvas canvas, int at, bool isLock)
    {
        // The direction comes from the next point, so the last index is not allowed. A flow of (0,
        // 5) turns the drawing by a quarter.
        Vector2 flow = water[at + 1] - water[at];
        canvas.At(water[at].X, water[at].Y, 1, () =>
        {
            canvas.RotateRadians(MathF.Atan2(flow.Y, flow.X));
            if (isLock) MapBuildings.Lock(canvas);
            else MapBuildings.Bridge(canvas);
        });
    }

    /// <summary>
    /// Gives an index, so that callers can step along the water. Equal distances give the first,
    /// and an empty array throws.
    /// </summary>
    private static int Nearest(Vector2[] points, Vector2 place) =>
        Enumerable.Range(0, points.Length).MinBy(i => Vector2.Distance(points[i], place));

    private Vector2 Scatter(Vector2 middle, Vector2 reach)
    {
        (float sin, float cos) = MathF.SinCos(_random.Float(0, MathF.Tau));
        // The root spreads the places evenly over the ellipse: a draw of 0.25 lands at half the
        // reach, and that inner half holds a quarter of the area. Without it they would crowd the
        // middle.
        return middle + new Vector2(cos, sin) * reach * MathF.Sqrt(_random.Float(0, 1));
    }

    /// <summary>
    /// The margin counts for brooks and river; lakes use the fixed one in IsInside.
    /// </summary>
    private bool IsWet(Vector2 place, float margin) =>
        water.Any(point => Vector2.Distance(point, place) < margin) || land.Lakes.Any(shore => IsInside(shore, place));

    private static bool IsInside(string shore, Vector2 place)
    {
        using SKPath lake = Outlines.Shape(shore);
        // A negative inset widens the box by 16. The box is tested and not the shore, so its dry
        // corners count as wet.
        return lake.TightBounds.Inset(-16).Contains(place.X, place.Y);
    }
}
