/*
 * Checks that painters give the same pixels on any thread, and that an unknown face paints
 * nothing. The constructor registers the house style, which Paint needs to find a painter by name.
 * Both tests compare the raw bytes that Paint returns.
 */
using System.Reflection;
using Rendmark.Look;
using SkiaSharp;

namespace Rendmark.Game.Tests.Look;

public sealed class PainterTests
{
    public PainterTests() => HouseStyle.Register();

    [Fact]
    public void Every_style_looks_the_same_whichever_thread_paints_it()
    {
        // Reads the styles by reflection, so a new one is tested without being listed here.
        // GetRawConstantValue throws on a field that isn't a constant.
        string[] styles = [.. new[] { typeof(PartStyles), typeof(WidgetStyles) }
            .SelectMany(names => names.GetFields(BindingFlags.Public | BindingFlags.Static))
            .Select(field => (string)field.GetRawConstantValue()!)];
        (string Style, string Detail)[] jobs = [.. styles.SelectMany(style => DetailsOf(style).Select(detail => (style, detail)))];

        byte[][] alone = [.. jobs.Select(job => Paint(job.Style, job.Detail))];
        var together = new byte[jobs.Length][];
        // Each job writes only its own slot, so no lock is needed.
        Parallel.For(0, jobs.Length, i => together[i] = Paint(jobs[i].Style, jobs[i].Detail));
        for (int i = 0; i < jobs.Length; i++) Assert.True(alone[i].AsSpan().SequenceEqual(together[i]), $"{jobs[i]} differs");
    }

    [Theory]
    [InlineData("HERO_TESSALY", true)]
    [InlineData("NOBODY", false)]
    public void A_face_that_nobody_drew_leaves_its_place_empty(string id, bool isSeen) =>
        Assert.Equal(isSeen, Paint(PartStyles.Token, id).Any(part => part != 0));

    /// <summary>What belongs to lands and cities refuses a name that they don't know, so that the builder reports it.</summary>
    private static string[] DetailsOf(string style) => style switch
    {
        PartStyles.Map => ["Valley"],
        PartStyles.CityHouse => ["Shop"],
        PartStyles.MapMark => ["Pin Ember", "Flag"],
        PartStyles.MapPatch => ["Fog 1", "Burnt 2"],
        _ => ["", "HERO_OSTRA", "MAT_CORD 1"],
    };

    private static byte[] Paint(string style, string detail)
    {
        using var surface = SKSurface.Create(new SKImageInfo(160, 90, SKColorType.Rgba8888, SKAlphaType.Premul));
        Painters.Find(style)!.Paint(surface.Canvas, new PaintJob(style, new(160, 90), 1, "", detail));
        // ToArray copies the pixels before the surface that owns them is disposed.
        return surface.PeekPixels().GetPixelSpan().ToArray();
    }
}
