/*
 * Builds a screen of discs and a masked image, alters it in small steps with frames in between,
 * and writes window.png and canvas.png for a comparison. The first shows what the window has
 * gathered through partial drawing, the second the same final state drawn afresh. BuildScreen
 * fills the list of discs, and Changes picks from it by index.
 */
using SkiaSharp;

namespace Rendmark.Engine.Tests.Platform;

/// <summary>
/// Changes a screen piece by piece in a window, which draws only what changed, and saves it beside a picture that was
/// drawn in one go without a window.
/// </summary>
internal static class PresenterComparison
{
    public const int Width = 800, Height = 600;

    /// <summary>
    /// In the order of creation: disc i stands in column i % 6 and row i / 6. A destroyed disc
    /// stays in the list, so the later indexes still hold.
    /// </summary>
    private static readonly List<Panel> Discs = [];

    public static void Run(string folder)
    {
        Application.Start();
        Display.IsSynced = false;
        if (!Window.Open("Comparison", Width, Height)) Environment.Exit(1);
        BuildScreen();
        // The empty first action gets the untouched screen drawn, so that the real changes meet a
        // finished picture.
        foreach (Action change in (Action[])[() => { }, .. Changes()])
        {
            change();
            // Painting takes a moment, and what is ready is shown in the frame after.
            do Window.RunFrame();
            while (PaintShop.Finish());
        }
        // Taken after the last change has been painted to the end, so both pictures show the same
        // state.
        Screenshot.Save(Path.Combine(folder, "window.png"), Width, Height);

        using SKImage canvas = Screenshot.Take(Width, Height);
        using SKData file = canvas.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(Path.Combine(folder, "canvas.png"), file.ToArray());
        Window.Close();
    }

    /// <summary>
    /// The actions are only created here and run one by one in the loop of Run, each followed by
    /// its own frames. Switching disc 16 off and on again therefore takes it off the screen and has
    /// it drawn anew.
    /// </summary>
    private static IEnumerable<Action> Changes() =>
    [
        () => Discs[0].Rect.AnchoredPosition += new Vector2(13, 17),
        () => Discs[5].Alpha = 0.3f,
        () => Discs[7].Object.Destroy(),
        () => Discs[14].Object.MoveToLast(),
        () => (Discs[1].Rect.Size, Discs[22].Color) = (new(60), Color.White),
        () => Discs[16].Object.IsSwitchedOn = false,
        () => Discs[16].Object.IsSwitchedOn = true,
    ];

    /// <summary>Everything that the presenters treat in a way of their own.</summary>
    private static void BuildScreen()
    {
        // The discs name this painter in their Style.
        Painters.Register("Disc", new DiscPainter());
        LayoutRect root = LayoutRect.Create("Root");
        root.Object.Add<Canvas>();
        for (int i = 0; i < 24; i++)
        {
            // Steps of 110 around the middle put the columns at -275 to 275 and the rows at -165
            // to 165, with gaps of 20 between discs of 90.
            LayoutRect disc = Add<Panel>(root, new(i % 6 * 110 - 275, i / 6 * 110 - 165), 90, out Panel panel);
            Discs.Add(panel);
            panel.Style = "Disc";
            // Opacity falls from 1 in the first column to 0.25 in the last.
            panel.Color = new Color(1 - i * 0.04f, 1, i * 0.04f, 1 - i % 6 * 0.15f);
            // The first row stays plain. The second is turned by 60 to 110 degrees, the third
            // scaled by 0.7 to 1.2, and the fourth has its texture moved by 0 to 1.
            if (i / 6 == 1) disc.LocalAngles = new(0, 0, i * 10);
            if (i / 6 == 2) disc.LocalScale = new(0.7f + i % 6 * 0.1f);
            if (i / 6 == 3) panel.Material = new Material { TextureOffset = new(i % 6 * 0.2f, 0) };
        }
        // Spans x = 280 to 380 and so lies over part of the last column of discs, which shows
        // through its half-transparent ground.
        LayoutRect mask = Add<Image>(root, new(330, 100), 100, out Image ground);
        ground.Color = new(0.2f, 0.1f, 0.4f, 0.5f);
        mask.Object.Add<ClippingMask>();
        // Placed 40 to the right and 30 up in a mask of the same size, so the mask has to cut off
        // its right and upper edges.
        Add<Image>(mask, new(40, 30), 100, out Image cut);
        cut.FillWay = FillWay.Clockwise;
        cut.FillAmount = 0.6f;
    }

    private static LayoutRect Add<T>(LayoutRect parent, Vector2 place, float size, out T graphic) where T : Graphic, new()
    {
        LayoutRect rect = LayoutRect.Create(typeof(T).Name, parent.Object);
        rect.AnchoredPosition = place;
        rect.Size = new(size);
        graphic = rect.Object.Add<T>();
        return rect;
    }

    /// <summary>
    /// Draws a disc with a shadow and an off-centre square, which makes a turn of the panel
    /// visible.
    /// </summary>
    private sealed class DiscPainter : IPainter
    {
        /// <summary>
        /// The disc touches the edge of its size, so the shadow needs room outside: an offset of 2
        /// and three times the blur of 2 make 8.
        /// </summary>
        public float Bleed => 8;

        public void Paint(SKCanvas canvas, PaintJob job)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            paint.ImageFilter = SKImageFilter.CreateDropShadow(2, 2, 2, 2, SKColors.Black);
            canvas.DrawCircle(job.Size.X / 2, job.Size.Y / 2, job.Size.X / 2, paint);
            // The paint keeps its shadow filter, so the half-transparent square casts a shadow
            // onto the disc too.
            paint.Color = new SKColor(200, 100, 50, 128);
            canvas.DrawRect(20, 20, 30, 30, paint);
        }
    }
}
