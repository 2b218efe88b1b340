namespace Rendmark.SoundForge.Rendering;

/// <summary>
/// A hand-beaten frame drum, made from the tones of a round skin: d the middle, t the rim, k a light finger.
/// </summary>
public sealed class FrameDrum(string name, double pitch) : Instrument(name, 0, 2)
{
    private static readonly double[] Modes = [1, 1.593, 2.136, 2.296, 2.653, 2.917, 3.156, 3.5, 3.6, 4.06];

    public override int Stroke(char letter) => "dtk".IndexOf(char.ToLowerInvariant(letter)) is >= 0 and var at ? at : base.Stroke(letter);

    public override Signal Play(int key, double seconds, double force, Random chance)
    {
        var sound = new Signal(Signal.Samples(1.4));
        double tune = pitch * (1 + 0.012 * (chance.NextDouble() - 0.5)) * (key == 0 ? 1 : 1.04);
        for (int m = 0; m < Modes.Length; m++)
        {
            double rim = key == 0 ? Math.Exp(-0.75 * m) : 0.28 * Math.Exp(-0.12 * m);
            double level = rim * (0.8 + 0.4 * chance.NextDouble()) * (m == 0 ? 1 : 0.4 + 0.9 * force);
            double fade = (key == 0 ? 0.34 : 0.16) / (1 + 0.55 * m), phase = 0;
            for (int i = 0; i < sound.Length; i++)
            {
                double t = (double)i / Signal.Rate;
                phase += 2 * Math.PI * tune * Modes[m] * (1 + 0.05 * force * Math.Exp(-t / 0.03)) / Signal.Rate;   // the skin slackens
                float v = (float)(level * Math.Sin(phase) * Math.Exp(-t / fade) * Math.Min(1, t / 0.0012));
                sound.Left[i] += v;
                sound.Right[i] += v;
            }
        }
        Filter slap = Filter.Band(key == 0 ? 900 : 2600 + 500 * chance.NextDouble(), 0.7);
        for (int i = 0; i < Signal.Samples(0.08); i++)
        {
            double t = (double)i / Signal.Rate;
            float v = (float)(slap.Next(chance.NextDouble() * 2 - 1) * Math.Exp(-t / (key == 0 ? 0.006 : 0.012)) * (0.5 + force));
            sound.Left[i] += v;
            sound.Right[i] += v;
        }
        return sound.Scale((key == 2 ? 0.25 : 0.5) * force * force);
    }
}
