using System.Collections.Concurrent;

namespace Rendmark.Engine.Text;

/// <summary>Lays texts out and remembers the results, so that equal texts cost nothing.</summary>
public static class TextLayouts
{
    private const int MostRemembered = 4000;
    private const string Ellipsis = "…";

    /// <summary>A room that a column has cut to the text's own measure can come out this much too small.</summary>
    private const float RoundingError = 0.01f;

    private static readonly ConcurrentDictionary<TextJob, TextLayout> Known = new();

    /// <summary>Raised when earlier layouts no longer hold, since other fonts step in.</summary>
    public static event Action? Outdated;

    public static TextLayout Get(TextJob job)
    {
        if (Known.TryGetValue(job, out TextLayout? layout)) return layout;
        MarkupText markup = job.IsRich ? MarkupReader.Read(job.Text) : MarkupText.Plain(job.Text);
        layout = new TextLayout(markup, job);
        if (Known.Count >= MostRemembered) Known.Clear();
        return Known.GetOrAdd(job, layout);
    }

    /// <summary>The largest size, down to a smallest one, at which the text fits into a room with all words whole.</summary>
    public static float FindSize(TextJob job, Vector2 room, float smallest)
    {
        for (float size = job.Size; size > smallest; size--)
        {
            TextLayout layout = Get(job with { Size = size });
            if (layout.Size.X <= room.X + RoundingError && layout.Size.Y <= room.Y + RoundingError && !layout.CutsWords) return size;
        }
        return smallest;
    }

    /// <summary>The text, or as much of it as fits on a line of this width before an ellipsis.</summary>
    public static string Shorten(TextJob job, float width)
    {
        TextLayout whole = Get(job);
        if (whole.Size.X <= width) return job.Text;
        float room = width - Get(job with { Text = Ellipsis }).Size.X;
        return job.Text[..whole.Characters.First(character => character.Right > room).Index].TrimEnd() + Ellipsis;
    }

    internal static void Forget()
    {
        Known.Clear();
        Outdated?.Invoke();
    }
}
