/*
 * Paints one die for each word of the detail by handing DiePainter a narrowed copy of the job, and
 * stops at the first empty word.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A roll for the rule book: dice side by side, lit from 4 up.</summary>
public sealed class DiceExamplePainter : IPainter
{
    private const int LowestHit = 4;
    private const float Gap = 0.1f;

    private readonly DiePainter _die = new();

    public float Bleed => _die.Bleed;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        float room = job.Size.Y;
        for (int i = 0; job.Word(i) != ""; i++)
        {
            canvas.Save();
            // With a height of 100 the dice are 80 wide and start at 10, 110, 210.
            canvas.Translate(room * (i + Gap), room * Gap);
            string state = job.Number(i) >= LowestHit ? WidgetStates.On : WidgetStates.Normal;
            // DiePainter reads only the first number, so each die gets its own word as the whole
            // detail.
            _die.Paint(canvas, job with { Size = new(room * (1 - 2 * Gap)), State = state, Detail = job.Word(i) });
            canvas.Restore();
        }
    }
}
