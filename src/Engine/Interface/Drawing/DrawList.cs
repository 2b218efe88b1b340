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

    public void Clear()
    {
        _corners.Clear();
        _runs.Clear();
    }

    public void Add(ScreenCorner corner) => _corners.Add(corner);

    /// <summary>Closes the pieces added since the last call.</summary>
    public void EndRun(Texture? texture, bool repeats, SKRectI clip)
    {
        int first = _runs.Count == 0 ? 0 : _runs[^1].First + _runs[^1].Count;
        var run = new DrawRun(texture, repeats, clip, first, _corners.Count - first);
        if (run.Count == 0) return;
        if (_runs.Count > 0 && _runs[^1] is var last && last.Texture == texture && last.Repeats == repeats && last.Clip == clip)
            _runs[^1] = last with { Count = last.Count + run.Count };
        else _runs.Add(run);
    }
}
