/*
 * Turns a job into what painters ask for: a rectangle that begins at zero, tests of its state, and
 * its detail read as words by position.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>What painters read out of their jobs.</summary>
internal static class Parts
{
    public static SKRect Rect(this PaintJob job) => SKRect.Create(job.Size.X, job.Size.Y);

    /// <summary>
    /// A prefix test, unlike the exact ones below, so it can hold together with them; the order in
    /// which a painter asks decides which look wins.
    /// </summary>
    public static bool IsOn(this PaintJob job) => job.State.StartsWith(WidgetStates.On, StringComparison.Ordinal);

    public static bool IsHover(this PaintJob job) => job.State is WidgetStates.Hover or WidgetStates.OnHover;

    public static bool IsPressed(this PaintJob job) => job.State is WidgetStates.Pressed or WidgetStates.OnPressed;

    public static bool IsDisabled(this PaintJob job) => job.State is WidgetStates.Disabled or WidgetStates.OnDisabled;

    /// <summary>One of several words of the detail; empty when there are fewer.</summary>
    public static string Word(this PaintJob job, int index)
    {
        // Runs of spaces count as one, so a word can't be left blank to keep its place.
        string[] words = job.Detail.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return index < words.Length ? words[index] : "";
    }

    /// <summary>
    /// A missing word comes back empty and fails to parse, so it ends in the same fallback as a
    /// malformed one.
    /// </summary>
    public static int Number(this PaintJob job, int index, int otherwise = 0) =>
        int.TryParse(job.Word(index), out int number) ? number : otherwise;
}
