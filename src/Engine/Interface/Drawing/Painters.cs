using System.Collections.Concurrent;

namespace Rendmark.Engine.Interface;

/// <summary>The painters by style name. The game brings its own; the engine knows none by heart.</summary>
public static class Painters
{
    private static readonly ConcurrentDictionary<string, IPainter> Known = new();

    public static void Register(string style, IPainter painter) => Known[style] = painter;

    public static IPainter? Find(string style) => Known.GetValueOrDefault(style);
}
