/*
 * Renders a film frame by frame with Skia. WriteStills saves one picture for each shot and the
 * asset description; WriteMovie pipes raw frames into ffmpeg. Both draw into a single bitmap that
 * is reused, through a canvas scaled to the 1920 by 1080 units of the shots.
 */
using System.Diagnostics;
using SkiaSharp;

namespace Rendmark.FilmCutter;

/// <summary>Shots of equal length that fade into each other. It has no words and no sound: the game adds those.</summary>
/// <param name="Folder">Its place below content/.</param>
/// <param name="Shots">Each also gives a still, for players without LibVLC.</param>
internal sealed record Film(string Folder, Shot[] Shots)
{
    private const int Width = 1280, Height = 720, FramesPerSecond = 24;
    private const float ShotSeconds = 7.5f, FadeSeconds = 1;

    private float Seconds => Shots.Length * ShotSeconds;

    public void WriteStills(string folder)
    {
        Directory.CreateDirectory(Path.Combine(folder, "Stills"));
        using SKBitmap frame = CreateFrame();
        using SKCanvas canvas = CreateCanvas(frame);
        for (int i = 0; i < Shots.Length; i++)
        {
            // At 0.7 a layer that comes in by about 0.53 is fully visible, as its fade takes a
            // sixth of the shot. The last shot is shown as it ends.
            Shots[i].Draw(canvas, i == Shots.Length - 1 ? 1 : 0.7f);
            using SKData still = frame.Encode(SKEncodedImageFormat.Jpeg, 85);
            File.WriteAllBytes(Path.Combine(folder, "Stills", $"{i + 1}.jpg"), still.ToArray());
        }
        // The invariant culture keeps the point in a length such as 37.5.
        File.WriteAllText(Path.Combine(folder, "Film.asset.xml"), string.Create(CultureInfo.InvariantCulture,
            $"<!-- Made by tools/FilmCutter. -->\n<VideoClip film=\"Film.mp4\" stills=\"Stills/*\" seconds=\"{Seconds}\"/>\n"));
    }

    public void WriteMovie(string folder)
    {
        using SKBitmap frame = CreateFrame();
        using SKCanvas canvas = CreateCanvas(frame);
        string file = Path.Combine(folder, "Film.mp4");
        // Raw video has no header, so format, size and rate must match the frames written below.
        // The options are split at spaces and none may contain one; the file is passed separately
        // for that reason.
        string options = $"-v error -y -f rawvideo -pix_fmt rgba -s {Width}x{Height} -r {FramesPerSecond} -i - -an "
            + "-vf scale=out_color_matrix=bt709,format=yuv420p -colorspace bt709 -c:v libx264 -crf 29 -g 240 -movflags +faststart";
        using Process ffmpeg = Process.Start(
            new ProcessStartInfo("ffmpeg", [.. options.Split(' '), file]) { RedirectStandardInput = true })!;
        for (int i = 0; i < Seconds * FramesPerSecond; i++)
        {
            Draw(canvas, (float)i / FramesPerSecond);
            // The base stream takes the bytes as they are, without the text encoding of the
            // writer.
            ffmpeg.StandardInput.BaseStream.Write(frame.GetPixelSpan());
        }
        // Tells ffmpeg that no more frames follow; without it the wait below would not end.
        ffmpeg.StandardInput.Close();
        ffmpeg.WaitForExit();
        if (ffmpeg.ExitCode != 0) throw new IOException($"ffmpeg could not write {file}.");
    }

    private static SKBitmap CreateFrame() => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);

    private static SKCanvas CreateCanvas(SKBitmap frame)
    {
        var canvas = new SKCanvas(frame);
        canvas.Scale(Width / 1920f);
        return canvas;
    }

    /// <summary>A shot begins while the one before it fades.</summary>
    private void Draw(SKCanvas canvas, float time)
    {
        // At second 7, shot 0 is opaque with since = 8, shot 1 lies over it at half strength with
        // since = 0.5, and shot 2 has not begun, which ends the loop. The first shot starts at
        // since = 1 and so needs no fade.
        for (int i = (int)(time / ShotSeconds); i < Shots.Length; i++)
        {
            float since = time - i * ShotSeconds + FadeSeconds;
            if (since <= 0) return;
            using var fade = new SKPaint { ColorF = new SKColorF(1, 1, 1, Math.Min(since / FadeSeconds, 1)) };
            // Blends the shot as a whole; fading its layers one by one would let those behind
            // shine through.
            canvas.SaveLayer(fade);
            Shots[i].Draw(canvas, since / (ShotSeconds + FadeSeconds));
            canvas.Restore();
        }
    }
}
