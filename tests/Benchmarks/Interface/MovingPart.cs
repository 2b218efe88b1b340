/*
 * Compares a frame in which the last graphic has moved with drawing the same pictures straight
 * through Raylib. The base constructor has built and painted the screen before this one runs, so
 * AddPicture can note each texture and its place for the bare loop.
 */
using Raylib_cs;

namespace Rendmark.Benchmarks.Interface;

public sealed class MovingPart : WindowBenchmark
{
    private readonly List<(Texture2D Texture, Rectangle Place)> _pictures = [];

    private int _frame;

    public MovingPart()
    {
        foreach (Graphic graphic in Graphics) AddPicture(graphic);
    }

    protected override string Name => "a frame in which one part moves";

    protected override string YardstickName => "a bare loop over the same pictures";

    protected override double Goal => 1.3;

    protected override void Work()
    {
        // Goes from 0 to 49 and back to 0, so the position differs from that of the frame before.
        Graphics[^1].Rect.AnchoredPosition = new(_frame++ % 50, 0);
        Window.RunFrame();
    }

    protected override void Yardstick()
    {
        BeginEmptyFrame();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        foreach ((Texture2D texture, Rectangle place) in _pictures)
            Raylib.DrawTexturePro(texture, new(0, 0, place.Width, place.Height), place, Vector2.Zero, 0, Raylib_cs.Color.White);
        Raylib.EndBlendMode();
        NativeWindow.ShowDrawing();
    }

    private void AddPicture(Graphic graphic)
    {
        Texture picture = graphic.GetShape(1).Texture!;
        Vector2 middle = graphic.Rect.AnchoredPosition;
        // Turns a place measured from the middle of the 1920 x 1080 window, with y upwards, into a
        // top left corner with y downwards. A picture of 240 x 64 at (-800, -450) gets x = 960 -
        // 800 - 120 = 40 and y = 540 + 450 - 32 = 958.
        _pictures.Add((
            new Texture2D
            {
                Id = picture.GpuId,
                Width = picture.Width,
                Height = picture.Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8
            },
            new((int)(960 + middle.X - picture.Width / 2f), (int)(540 - middle.Y - picture.Height / 2f), picture.Width, picture.Height)));
    }
}
