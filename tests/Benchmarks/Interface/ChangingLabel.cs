/*
 * Compares a frame after one label has changed with painting each different picture of the screen
 * anew. The constructor picks the label and collects the paintings from the screen that the base
 * class has built.
 */
namespace Rendmark.Benchmarks.Interface;

public sealed class ChangingLabel : WindowBenchmark
{
    private readonly Label _label;
    private readonly Painting[] _all;

    private int _count;

    public ChangingLabel()
    {
        _label = Graphics.OfType<Label>().First();
        // Graphics may share a painting; each counts once.
        _all = [.. Graphics.Select(graphic => ((PaintedPicture)graphic.GetShape(1).Texture!).Painting).Distinct()];
    }

    protected override string Name => "a frame in which one label changes";

    protected override string YardstickName => "painting all parts of the screen";

    protected override double Goal => 1 / 20.0;

    protected override void Work()
    {
        // The counter gives the label a different text each time.
        _label.Text = $"Gold {_count++}";
        Window.RunFrame();
    }

    protected override void Yardstick()
    {
        foreach (Painting painting in _all)
            using (((Texture)new PaintedPicture(painting)).Pixels) { }
    }
}
