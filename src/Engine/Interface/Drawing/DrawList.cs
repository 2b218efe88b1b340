using System.Runtime.InteropServices;
using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>All that the interface shows, ready for whoever presents it. Reused, so that a frame allocates nothing.</summary>
internal sealed class DrawList
{
    private readonly List<ScreenCorner> _corners = [];
    private readonly List<DrawRun> _runs = [];

    public ReadOnlySpan<ScreenCorner> Corners => CollectionsMarshal.AsSpan(_corners);

    public ReadOnlySpan<DrawRun> Runs => CollectionsMarshal.AsSpan(_runs);

    /// <summary>Nothing can be seen of what lies behind the interface.</summary>
    public bool HidesWorld { get; private set; }

    public void Clear()
    {
        _corners.Clear();
        _runs.Clear();
        HidesWorld = false;
    }

    public void Add(ScreenCorner corner) => _corners.Add(corner);

    /// <summary>Closes the pieces added since the last call.</summary>
    public void EndRun(Texture? texture, bool repeats, SKRectI clip)
    {
        int first = _runs.Count == 0 ? 0 : _runs[^1].First + _runs[^1].Count;
        var run = new DrawRun(texture, repeats, clip, first, _corners.Count - first);
        if (run.Count == 0) return;
        if (HidesAllBefore(run))
        {
            _corners.RemoveRange(0, first);
            _runs.Clear();
            run = run with { First = 0 };
            HidesWorld = true;
        }
        if (_runs.Count > 0 && _runs[^1] is var last && last.Texture == texture && last.Repeats == repeats && last.Clip == clip)
            _runs[^1] = last with { Count = last.Count + run.Count };
        else _runs.Add(run);
    }

    public void CopyFrom(DrawList other)
    {
        Clear();
        _corners.AddRange(other._corners);
        _runs.AddRange(other._runs);
    }

    /// <summary>The part of the screen that a run covers.</summary>
    public SKRectI BoundsOf(DrawRun run)
    {
        Vector2 least = new(float.MaxValue), most = new(float.MinValue);
        foreach (ref readonly ScreenCorner corner in Corners.Slice(run.First, run.Count))
        {
            least = Vector2.Min(least, corner.Place);
            most = Vector2.Max(most, corner.Place);
        }
        return PixelBoxes.Meet(PixelBoxes.Around(least, most), run.Clip);
    }

    /// <summary>The part of the screen where this list and another one look different.</summary>
    public SKRectI DifferenceTo(DrawList other)
    {
        int first = 0, last = 0, fewer = Math.Min(_runs.Count, other._runs.Count);
        while (first < fewer && LooksLike(first, other, first)) first++;
        while (last < fewer - first && LooksLike(_runs.Count - 1 - last, other, other._runs.Count - 1 - last)) last++;
        return PixelBoxes.Join(BoundsBeside(other, first, last), other.BoundsBeside(this, first, last));
    }

    /// <summary>True for what fills the whole screen, such as the dark between two scenes or the backdrop of a story.</summary>
    private bool HidesAllBefore(DrawRun run)
    {
        if (run.Texture is { IsOpaque: false } || run.Count != 4 || run.Clip != PixelBoxes.WholeScreen) return false;
        bool coversAll = true;
        foreach (ref readonly ScreenCorner corner in Corners.Slice(run.First, run.Count))
        {
            (float x, float y) = (corner.Place.X, corner.Place.Y);
            coversAll &= corner.Color.A >= 1 && (x <= 0 || x >= Screen.Width) && (y <= 0 || y >= Screen.Height);
        }
        return coversAll && BoundsOf(run) == PixelBoxes.WholeScreen;
    }

    /// <summary>The bounds of all runs that the other list lacks, without the first and the last ones, which it has.</summary>
    private SKRectI BoundsBeside(DrawList other, int first, int last)
    {
        // With as many runs in both, most of those in between are the same too.
        bool areParallel = _runs.Count == other._runs.Count;
        SKRectI bounds = SKRectI.Empty;
        for (int i = first; i < _runs.Count - last; i++)
            if (!areParallel || !LooksLike(i, other, i)) bounds = PixelBoxes.Join(bounds, BoundsOf(_runs[i]));
        return bounds;
    }

    private bool LooksLike(int index, DrawList other, int twinIndex)
    {
        DrawRun run = _runs[index], twin = other._runs[twinIndex];
        // A film shows new pixels in the same texture.
        return run.Texture is not FilmTexture && run.Texture == twin.Texture && run.Repeats == twin.Repeats && run.Clip == twin.Clip
            && Corners.Slice(run.First, run.Count).SequenceEqual(other.Corners.Slice(twin.First, twin.Count));
    }
}
