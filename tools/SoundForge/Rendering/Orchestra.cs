namespace Rendmark.SoundForge.Rendering;

/// <summary>The players and where they sit.</summary>
public static class Orchestra
{
    private static Sampled Bowed(string name, int bank, int program, int low, int high, double pan, double depth = 0.45) =>
        new(name, bank, program, low, high) { Pan = pan, Depth = depth, Sustains = true, Looseness = 0.009 };
    private static Sampled Blown(string name, int program, int low, int high, double pan, double depth, double cents = 0) =>
        new(name, 0, program, low, high) { Pan = pan, Depth = depth, Sustains = true, Cents = cents, Release = 1.5 };
    private static Sampled Plucked(string name, int bank, int program, int low, int high, double pan,
        double depth = 0.3, double roll = 0.012) =>
        new(name, bank, program, low, high) { Pan = pan, Depth = depth, Roll = roll, Release = 3 };

    public static readonly Instrument
        Violins = Bowed("violins", 20, 49, 55, 93, -0.45), ViolinsLively = Bowed("lively violins", 20, 48, 55, 93, -0.45),
        SecondViolins = Bowed("second violins", 25, 49, 55, 88, -0.2), SecondsLively = Bowed("lively seconds", 25, 48, 55, 88, -0.2),
        Violas = Bowed("violas", 30, 49, 48, 79, 0.15), ViolasLively = Bowed("lively violas", 30, 48, 48, 79, 0.15),
        Cellos = Bowed("cellos", 40, 49, 36, 72, 0.35), CellosLively = Bowed("lively cellos", 40, 48, 36, 72, 0.35),
        Basses = Bowed("basses", 50, 49, 28, 55, 0.5, 0.5), BassesLively = Bowed("lively basses", 50, 48, 28, 55, 0.5, 0.5),
        ViolinsTrembling = Bowed("trembling violins", 20, 44, 55, 93, -0.4),
        ViolasTrembling = Bowed("trembling violas", 30, 44, 48, 79, 0.1),
        ViolinsPlucked = Plucked("plucked violins", 20, 45, 55, 88, -0.4, 0.4),
        ViolasPlucked = Plucked("plucked violas", 30, 45, 48, 79, 0.15, 0.4),
        CellosPlucked = Plucked("plucked cellos", 40, 45, 36, 67, 0.35, 0.4),
        BassesPlucked = Plucked("plucked basses", 50, 45, 28, 55, 0.45, 0.4),
        Cello = Bowed("cello", 0, 42, 36, 74, 0.2, 0.25), Fiddle = Bowed("fiddle", 0, 40, 55, 91, -0.25, 0.25),
        Flute = Blown("flute", 73, 60, 93, -0.1, 0.35, -4), Recorder = Blown("recorder", 74, 60, 91, -0.15, 0.25, -4),
        Oboe = Blown("oboe", 68, 58, 88, 0.1, 0.4),
        Clarinet = Blown("clarinet", 71, 50, 86, 0.15, 0.4), Bassoon = Blown("bassoon", 70, 34, 70, 0.2, 0.45),
        Horns = Blown("horns", 60, 36, 77, -0.3, 0.65, -5), Trumpets = Blown("trumpets", 56, 55, 82, 0.25, 0.65),
        Trombones = Blown("trombones", 57, 36, 70, 0.35, 0.65),
        Tuba = Blown("tuba", 58, 29, 58, 0.45, 0.65),
        Choir = new Sampled("choir", 0, 52, 43, 84) { Depth = 0.8, Sustains = true, Looseness = 0.015, Release = 2 },
        Voices = new Sampled("humming voices", 0, 53, 43, 84) { Depth = 0.75, Sustains = true, Looseness = 0.015, Release = 2 },
        Harp = Plucked("harp", 0, 46, 31, 98, -0.35, 0.3, 0.028), Lute = Plucked("lute", 0, 24, 40, 84, 0.25, 0.2, 0.02),
        Mandolin = Plucked("mandolin", 16, 25, 55, 88, -0.3, 0.25),
        Celesta = Plucked("celesta", 0, 8, 60, 100, 0.3, 0.45), Bells = Plucked("bells", 0, 9, 72, 105, 0.35, 0.5),
        Dulcimer = Plucked("dulcimer", 0, 15, 48, 88, 0.3, 0.3),
        Glass = new Sampled("bowed glass", 0, 92, 48, 90) { Depth = 0.7, Sustains = true, Release = 2 },
        Drum = new FrameDrum("frame drum", 92) { Pan = 0.1, Depth = 0.3, Looseness = 0.005 },
        DeepDrum = new FrameDrum("deep frame drum", 73.4) { Pan = 0.1, Depth = 0.35, Looseness = 0.005 },
        SmallDrum = new FrameDrum("small drum", 168) { Pan = -0.2, Depth = 0.3, Looseness = 0.005 },
        Timpani = new Sampled("timpani", 0, 47, 36, 60) { Pan = 0.2, Depth = 0.7, Cents = 18 },
        WarDrum = new Sampled("war drum", 0, 116, 36, 72) { Pan = -0.1, Depth = 0.6, Strokes = "dt", StrokeKeys = [43, 52] },
        BigDrum = new Sampled("big drum", 8, 116, 36, 72) { Pan = 0.1, Depth = 0.7, Strokes = "d", StrokeKeys = [48] },
        Rattles = new Sampled("tambourine and shaker", 0, 0, 27, 87)
        {
            Channel = 9,
            Pan = 0.3,
            Depth = 0.35,
            Strokes = "tsc",
            StrokeKeys = [54, 82, 70],
            Release = 1
        },
        Cymbals = new Sampled("cymbals", 0, 48, 27, 87)
        {
            Channel = 9,
            Pan = 0.15,
            Depth = 0.7,
            Strokes = "cr",
            StrokeKeys = [49, 51],
            Release = 4
        };
}
