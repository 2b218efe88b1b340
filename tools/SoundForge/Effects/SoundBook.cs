using Rendmark.SoundForge.Rendering;
using static Rendmark.SoundForge.Effects.Canvas;

namespace Rendmark.SoundForge.Effects;

/// <summary>
/// Every effect of the game by its file name. Loudness: interface about -20 LUFS, play -16, combat -13, the great moments -11.
/// </summary>
public static class SoundBook
{
    public static readonly Dictionary<string, Func<int, Signal>> Effects = new()
    {
        // Interface: wood, parchment and a little glass; short, dry and quiet, since they are heard a thousand times.
        ["ui_click"] = s =>
            new Canvas(0.4, s).Strike(0, 1, 620, Material.Wood, 0.5).Noise(0, 0.35, Fall(0.0005, 0.02), _ => 3200).Finish(0.03, -22),
        ["ui_open"] = s =>
            new Canvas(0.9, s).Noise(0, 0.25, Swell(0.09, 0.24), Slide(900, 3600, 0.2))
                .Strike(0.13, 0.35, 440, Material.Wood, 0.5).Strike(0.14, 0.16, 1318, Material.Glass, 0.5, fade: 0.7).Finish(0.08, -21),
        ["ui_close"] = s =>
            new Canvas(0.8, s).Noise(0, 0.25, Swell(0.05, 0.2), Slide(3400, 800, 0.2))
                .Strike(0.13, 0.6, 330, Material.Wood, 0.45).Finish(0.06, -22),
        ["ui_confirm"] = s =>
            new Canvas(1.8, s).Strike(0, 0.5, 520, Material.Wood, 0.5).Play(0.01, 0.55, Orchestra.Harp, 74, 0.3, 0.6)
                .Play(0.09, 0.7, Orchestra.Harp, 81, 0.5, 0.65).Strike(0.09, 0.1, 1760, Material.Glass, 0.5).Finish(0.14, -19),
        ["ui_cancel"] = s =>
            new Canvas(1.4, s).Play(0, 0.6, Orchestra.Harp, 69, 0.2, 0.5).Play(0.09, 0.6, Orchestra.Harp, 62, 0.3, 0.5)
                .Strike(0, 0.4, 300, Material.Wood, 0.4).Finish(0.1, -20),
        ["ui_error"] = s =>
            new Canvas(0.9, s).Strike(0, 1, 233, Material.Plank, 0.8, fade: 0.7)
                .Strike(0.11, 0.9, 220, Material.Plank, 0.75, fade: 0.7).Play(0, 0.5, Orchestra.CellosPlucked, 55, 0.2, 0.6)
                .Play(0.11, 0.5, Orchestra.CellosPlucked, 54, 0.2, 0.6).Finish(0.08, -19),

        // Things.
        ["coin"] = s =>
        {
            var c = new Canvas(1.6, s);
            double at = 0;
            for (int i = 0; i < 5; i++, at += 0.045 + 0.05 * c.Chance.NextDouble())
                c.Strike(at, 0.9 - 0.13 * i, 2300 + 900 * c.Chance.NextDouble(), Material.Coin, 0.85, c.Chance.NextDouble() - 0.5)
                    .Noise(at, 0.12, Fall(0.0004, 0.015), _ => 7000);
            return c.Finish(0.08, -17);
        },
        ["craft_hammer"] = s =>
        {
            var c = new Canvas(3, s);
            foreach (var (at, force) in new[] { (0.0, 0.75), (0.34, 0.7), (0.68, 1.0) })
                c.Strike(at, force, 610, Material.Iron, 0.6 + 0.3 * force, fade: 0.8)
                    .Strike(at, 0.8 * force, 120, Material.Plank, 0.5).Noise(at, 0.5 * force, Fall(0.0004, 0.03), _ => 4500, 0.6)
                    .Noise(at + 0.01, 0.08 * force, Fall(0.002, 0.25), _ => 9000, 2);
            return c.Finish(0.16, -14);
        },
        ["potion"] = s =>
        {
            // the cork
            var c = new Canvas(2.4, s).Tone(0, 0.7, Slide(420, 160, 0.03), Fall(0.001, 0.09)).Noise(0, 0.4, Fall(0.0005, 0.03), _ => 1400);
            double at = 0.16;
            for (int i = 0; i < 15; i++, at += 0.028 + 0.05 * c.Chance.NextDouble())
            {
                // bubbles climb as the flask fills
                double f = 380 + 45 * i + 260 * c.Chance.NextDouble();
                c.Tone(at, 0.25 + 0.3 * c.Chance.NextDouble(), t => f * (1 + 7 * t), Fall(0.004, 0.07),
                    pan: 0.6 * (c.Chance.NextDouble() - 0.5), length: 0.1);
            }
            return c.Strike(0.9, 0.16, 1480, Material.Glass).Strike(1.0, 0.16, 2217, Material.Glass)
                .Strike(1.1, 0.14, 2960, Material.Glass).Finish(0.2, -17);
        },
        ["door"] = s =>
        {
            // the latch
            var c = new Canvas(3, s).Strike(0, 0.5, 900, Material.Iron, 0.5, fade: 0.2)
                .Strike(0.06, 0.4, 700, Material.Iron, 0.4, fade: 0.15);
            Filter body = Filter.Band(620, 3), chest = Filter.Band(1450, 4);
            double phase = 0;
            // the hinge sticks and slips
            c.Paint(0.2, 1.4, 0.1, 0.95, t =>
            {
                phase += (55 + 70 * Math.Sin(2.4 * t) + 14 * Math.Sin(19 * t)) / Signal.Rate;
                double slip = phase >= 1 ? 1 : 0;
                phase -= slip;
                return (body.Next(slip) + 0.7 * chest.Next(slip)) * 9 * Swell(0.5, 0.95)(t);
            });
            return c.Strike(1.25, 1, 78, Material.Plank, 0.6, fade: 1.6).Strike(1.25, 0.5, 190, Material.Plank, 0.6)
                .Noise(1.25, 0.5, Fall(0.001, 0.12), _ => 420, 0.6).Finish(0.25, -16);
        },
        ["chest"] = s =>
        {
            var c = new Canvas(3.2, s).Strike(0, 0.6, 1150, Material.Iron, 0.6, fade: 0.18)
                .Strike(0.09, 0.7, 820, Material.Iron, 0.6, fade: 0.2).Strike(0.22, 0.8, 130, Material.Plank, 0.5)
                .Noise(0.22, 0.25, Swell(0.15, 0.4), Slide(500, 1300, 0.4), 2);
            int[] gleam = [74, 78, 81, 86, 90];
            for (int i = 0; i < gleam.Length; i++)
                c.Play(0.5 + 0.07 * i, 0.3 + 0.05 * i, Orchestra.Celesta, gleam[i], 0.4, 0.6)
                    .Play(0.5 + 0.07 * i, 0.25, Orchestra.Harp, gleam[i] - 12, 0.4, 0.6);
            return c.Finish(0.25, -15);
        },
        ["page_turn"] = s =>
            new Canvas(0.9, s).Noise(0, 0.5, Swell(0.06, 0.2), Slide(2200, 5200, 0.2), 0.7, -0.3)
                .Noise(0.13, 0.8, Swell(0.05, 0.26), Slide(5600, 1700, 0.22), 0.6, 0.2)
                .Noise(0.3, 0.5, Fall(0.002, 0.06), _ => 1100, 0.7, 0.3).Finish(0.03, -21),

        // Combat.
        ["sword_hit"] = s => new Canvas(2, s).Noise(0, 0.3, Swell(0.1, 0.15), Slide(700, 4200, 0.12), 1.2, -0.3)
            .Strike(0.12, 0.7, 830, Material.Blade, 0.85, 0.1, 0.7).Noise(0.12, 1.2, Fall(0.0005, 0.05), _ => 2600, 0.5)
            .Noise(0.125, 0.9, Fall(0.002, 0.14), _ => 480, 0.7)
            .Tone(0.12, 1.1, Slide(170, 52, 0.08), Fall(0.001, 0.22)).Finish(0.12, -12, 1.8),
        ["blocked_hit"] = s => new Canvas(2.2, s).Noise(0, 0.25, Swell(0.08, 0.12), Slide(600, 2600, 0.1), 1.2, -0.3)
            .Strike(0.1, 1, 340, Material.Iron, 0.8, 0.1, 0.9).Strike(0.1, 0.8, 105, Material.Plank, 0.6, fade: 1.3)
            .Noise(0.1, 0.7, Fall(0.0005, 0.04), _ => 3300, 0.6).Finish(0.16, -13, 1.6),
        ["bow"] = s =>
            new Canvas(1.7, s).Noise(0, 0.16, Swell(0.22, 0.3), Slide(500, 900, 0.3), 4)
                .Play(0.3, 0.6, Orchestra.CellosPlucked, 45, 0.08, 0.9)
                .Tone(0.3, 0.5, Slide(240, 140, 0.05), Fall(0.001, 0.16), [1, 0.4, 0.2])
                .Noise(0.31, 1, Swell(0.05, 0.34), Slide(5200, 1500, 0.3), 2, 0.2).Strike(0.66, 0.8, 210, Material.Plank, 0.7, 0.5)
                .Noise(0.66, 0.5, Fall(0.0005, 0.03), _ => 2400, 0.7, 0.5).Finish(0.1, -14),
        ["fire"] = s =>
        {
            var c = new Canvas(3, s).Noise(0, 1.3, Swell(0.22, 1.5), Slide(260, 900, 0.5), 0.5, -0.2)
                .Noise(0.05, 0.8, Swell(0.16, 1.2), Slide(3800, 900, 1), 0.6, 0.25).Tone(0, 0.9, Slide(95, 42, 0.4), Swell(0.12, 0.9));
            for (int i = 0; i < 60; i++)
                c.Noise(0.15 + 1.7 * Math.Pow(c.Chance.NextDouble(), 1.6), 0.2 + 0.9 * Math.Pow(c.Chance.NextDouble(), 3),
                    Fall(0.0004, 0.008 + 0.02 * c.Chance.NextDouble()), _ => 1800 + 3000 * c.Chance.NextDouble(),
                    0.8, 1.4 * (c.Chance.NextDouble() - 0.5), 0.05);
            return c.Finish(0.14, -13, 1.5);
        },
        ["heal"] = s =>
        {
            var c = new Canvas(4, s);
            int[] rise = [62, 66, 69, 74, 78, 81, 86];
            for (int i = 0; i < rise.Length; i++) c.Play(0.075 * i, 0.4, Orchestra.Harp, rise[i], 0.6, 0.5 + 0.03 * i);
            c.Play(0.1, 0.3, Orchestra.Voices, 74, 1.3, 0.6).Play(0.1, 0.25, Orchestra.Voices, 69, 1.3, 0.6)
                .Strike(0.52, 0.18, 1174.7, Material.Bell, 0.5, 0.2, 0.8);
            return c.Noise(0, 0.1, Swell(0.5, 1.6), Slide(3000, 8000, 1), 1.5).Finish(0.45, -15);
        },
        ["enemy_appears"] = s =>
            new Canvas(5, s).Noise(0, 0.5, Swell(0.75, 0.85), t => 180 + 900 * t * t, 0.8, -0.2)
                .Tone(0.8, 1.9, Slide(110, 41, 0.15), Fall(0.002, 1)).Play(0.8, 1.6, Orchestra.WarDrum, 41, 0.8, 1)
                .Play(0.8, 0.55, Orchestra.Trombones, 38, 1.1, 0.95).Play(0.8, 0.5, Orchestra.Trombones, 44, 1.1, 0.95)
                .Play(0.8, 0.4, Orchestra.Horns, 51, 1.1, 0.95).Play(0.8, 0.4, Orchestra.BassesLively, 26, 1.2, 0.95)
                .Tone(0.86, 0.28, t => 74 + 10 * Math.Sin(4 * t) + 5 * Math.Sin(41 * t), Swell(0.25, 1.2),
                    [1, 0.8, 0.7, 0.6, 0.5, 0.4, 0.35, 0.3, 0.2]).Finish(0.35, -11, 1.6),
        ["enemy_defeated"] = s =>
            new Canvas(4.5, s).Noise(0, 1, Fall(0.001, 0.16), _ => 900, 0.5).Tone(0, 1, Slide(190, 38, 0.25), Fall(0.001, 0.7))
                .Strike(0.02, 0.5, 88, Material.Plank, 0.6, fade: 1.5)
                .Tone(0.04, 0.3, Slide(210, 58, 0.9), Swell(0.1, 0.95), [1, 0.8, 0.6, 0.5, 0.4, 0.3, 0.2])
                .Noise(0.3, 0.35, Swell(0.2, 1.7), Slide(5200, 500, 1.2), 0.7, 0.2)
                .Play(0.42, 0.4, Orchestra.Horns, 62, 0.3, 0.8).Play(0.6, 0.5, Orchestra.Horns, 69, 0.9, 0.85)
                .Play(0.6, 0.35, Orchestra.Horns, 66, 0.9, 0.8).Finish(0.32, -12, 1.4),
        ["weakness_found"] = s =>
            new Canvas(3.4, s).Strike(0, 0.35, 2093, Material.Glass, 0.9, -0.3).Noise(0, 0.6, Fall(0.0004, 0.05), _ => 6500, 0.7)
                .Strike(0.05, 0.5, 660, Material.Blade, 0.8, 0.2)
                .Play(0.05, 0.55, Orchestra.ViolinsPlucked, 74, 0.2, 0.9).Play(0.16, 0.6, Orchestra.ViolinsPlucked, 81, 0.2, 0.9)
                .Play(0.27, 0.5, Orchestra.Bells, 86, 0.5, 0.75).Strike(0.27, 0.35, 1174.7, Material.Bell, 0.6).Finish(0.25, -14),
        ["round_end"] = s =>
            new Canvas(5.5, s).Strike(0, 0.9, 293.7, Material.Bell, 0.6, -0.1, 1.2).Strike(0.62, 0.6, 220, Material.Bell, 0.5, 0.15, 1.2)
                .Play(0, 0.5, Orchestra.Timpani, 38, 1, 0.5).Play(0, 0.25, Orchestra.Voices, 62, 1.6, 0.5).Finish(0.4, -15),

        // The great moments and the world.
        ["map_travel"] = s =>
        {
            var c = new Canvas(3.6, s);
            // hooves, three beats to a stride
            foreach (double start in new[] { 0.0, 0.52, 1.04 })
                foreach (var (at, force) in new[] { (0.0, 0.7), (0.12, 0.55), (0.25, 1.0) })
                    c.Tone(start + at, 0.8 * force, Slide(150 + 40 * c.Chance.NextDouble(), 70, 0.05),
                        Fall(0.002, 0.09), pan: -0.5 + 0.6 * start).Noise(start + at, 0.45 * force,
                        Fall(0.001, 0.05), _ => 650 + 500 * c.Chance.NextDouble(), 0.8, -0.5 + 0.6 * start);
            return c.Noise(0, 0.22, Swell(0.9, 2.2), t => 500 + 500 * Math.Sin(1.4 * t), 0.8, 0.1)
                .Play(0.9, 0.3, Orchestra.Horns, 62, 0.2, 0.6).Play(1.15, 0.4, Orchestra.Horns, 69, 0.9, 0.65).Finish(0.22, -17);
        },
        ["level_up"] = s =>
        {
            var c = new Canvas(5, s);
            int[] rise = [62, 69, 74, 78, 81, 86];
            for (int i = 0; i < rise.Length; i++)
                c.Play(0.085 * i, 0.35, Orchestra.Harp, rise[i], 0.5, 0.75)
                    .Play(0.085 * i, 0.12, Orchestra.Bells, Math.Max(74, rise[i] + 12), 0.4, 0.6);
            foreach (int key in new[] { 62, 69, 74, 78 })
                c.Play(0.5, 0.3, Orchestra.Trumpets, key, 1, 0.75).Play(0.5, 0.28, Orchestra.Choir, key, 1.2, 0.8);
            return c.Play(0.5, 0.5, Orchestra.Timpani, 38, 1, 0.8).Play(0.5, 0.25, Orchestra.Cymbals, 49, 1.5, 0.6).Finish(0.3, -12);
        },
        ["thunder"] = s =>
        {
            var c = new Canvas(6.5, s).Noise(0, 1.6, Fall(0.002, 0.35), Slide(3600, 500, 0.3), 0.4, -0.2)
                .Noise(0.07, 1.2, Fall(0.002, 0.3), Slide(2200, 400, 0.3), 0.4, 0.3);
            for (int i = 0; i < 12; i++)
                c.Noise(0.1 + 0.33 * i + 0.2 * c.Chance.NextDouble(), (1.5 + c.Chance.NextDouble()) * Math.Exp(-0.19 * i),
                    Swell(0.08 + 0.1 * c.Chance.NextDouble(), 1.1), _ =>
                    70 + 110 * c.Chance.NextDouble() * Math.Exp(-0.1 * i), 0.6, 1.2 * (c.Chance.NextDouble() - 0.5), 1.2);
            return c.Finish(0.45, -11, 1.8);
        },
        ["wind_loop"] = Wind,
    };

    /// <summary>Twenty seconds of wind that run into themselves: every gust is made of whole waves over that time.</summary>
    private static Signal Wind(int seed)
    {
        const double seconds = 20;
        var chance = new Random(seed);
        var air = new Signal(Signal.Samples(seconds));
        (double Frequency, double Width, double Level, int Waves)[] streams =
            [(210, 0.6, 1, 2), (430, 2.5, 0.5, 3), (760, 5, 0.28, 5), (1250, 7, 0.14, 7), (2600, 0.6, 0.09, 3)];
        foreach (var stream in streams)
            foreach (float[] side in new[] { air.Left, air.Right })
            {
                double turn = 6.28 * chance.NextDouble(), second = 6.28 * chance.NextDouble();
                Filter one = new(), two = new();
                var noise = new float[air.Length];
                for (int i = 0; i < noise.Length; i++) noise[i] = (float)(chance.NextDouble() * 2 - 1);
                // a second of run-up, so that the filters are swinging at the start
                for (int i = -Signal.Rate; i < air.Length; i++)
                {
                    double at = 2 * Math.PI * i / air.Length, gust = 0.55 + 0.3 * Math.Sin(stream.Waves * at + turn)
                        + 0.15 * Math.Sin((2 * stream.Waves + 1) * at + second);
                    if (i % 32 == 0)
                    {
                        double frequency = stream.Frequency * (0.75 + 0.5 * gust);
                        one.MoveBand(frequency, stream.Width);
                        two.MoveBand(frequency, stream.Width);
                    }
                    double v = two.Next(one.Next(noise[(i + air.Length) % air.Length])) * gust * gust * stream.Level;
                    if (i >= 0) side[i] += (float)v;
                }
            }
        return air.Scale(Math.Pow(10, -11.0 / 20) / air.Peak());
    }
}
