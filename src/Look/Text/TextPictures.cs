using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The pictures that texts show between their letters.</summary>
internal static class TextPictures
{
    /// <summary>The characters of the private area that content is written with, and our signs for them.</summary>
    private static readonly (char Character, string Sign)[] Icons =
    [
        ('\uF5D0', "hearts"),           // health
        ('\uF5DE', "Wonder"),            // advantage
        ('\uF5E1', "Zephyl"),           // surge
        ('\uF5E2', "upgrade"),          // upgrade
        ('\uF5E3', "hourglass"),        // fatigue
        ('\uF5E4', "walking-boot"),     // action
        ('\uF5E5', "Crush"),            // damage
        ('\uF5E8', "check-mark"),       // success
        ('\uF604', "MAT_HAZEL"),        // our own mark
    ];

    public static void Register()
    {
        foreach ((char character, string sign) in Icons)
            InlinePictures.Add(character, new InlinePicture(PainterOf(sign), TakesColor: true));
        for (int i = 0; i < Chip.Count; i++)
        {
            int chip = i;
            void Paint(SKCanvas canvas, SKRect place) => Chip.Paint(canvas, place.MidX, place.MidY, place.Width * 0.9f, chip);
            InlinePictures.AddSprite(i, new InlinePicture(Paint, TakesColor: false));
        }
        InlinePictures.AddSprite(Palette.Bases.Length, new InlinePicture(PainterOf("Unique"), TakesColor: true));
    }

    private static Action<SKCanvas, SKRect> PainterOf(string sign) => (canvas, place) =>
        canvas.Fill(Signs.Find(sign).OutlineAt(place.MidX, place.MidY, place.Width), SKColors.White);
}
