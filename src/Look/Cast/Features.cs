using SkiaSharp;
using static Rendmark.Look.Outlines;
using static Rendmark.Look.Palette;

namespace Rendmark.Look;

/// <summary>
/// What faces are put together from. Eyes tell the side: the living have almond cuts with a lamp's glint, those who
/// still owe a promise round holes with a green spark in them, made things square ones.
/// </summary>
internal static class Features
{
    // Left halves of faces
    public const string Broad = "M256 92 C190 92 136 124 130 190 L126 276 C126 334 148 384 190 420 L224 442 L256 446 Z";
    public const string Thin = "M256 84 C206 84 178 112 174 176 L172 284 C176 342 194 396 226 430 L256 444 Z";
    public const string Long = "M256 76 C202 76 166 108 162 174 L160 276 C162 344 190 404 228 440 L256 450 Z";
    public const string Square = "M256 116 C188 114 146 128 142 180 L138 320 C142 366 162 400 196 420 L256 430 Z";
    public const string Round = "M256 100 C186 100 142 144 138 214 C134 306 166 376 214 412 L256 424 Z";
    public const string Almond = "M148 252 C168 228 214 232 232 262 C208 282 170 280 148 252 Z";
    public const string Brow =
        "M256 200 L232 206 C204 188 168 186 136 210 L132 232 C164 216 204 218 226 244 L228 306 L208 336 L220 354 L256 360 Z";
    public const string FineBrow =
        "M256 208 L236 212 C210 196 176 196 146 214 L144 230 C174 216 208 220 230 244 L234 304 L218 332 L228 346 L256 350 Z";
    public const string Lips =
        "M202 382 C222 380 242 376 256 382 C270 376 290 380 310 380 C298 406 276 412 256 412 C234 412 212 406 202 382 Z";
    public const string Hollow = "M256 94 C188 94 144 130 140 198 L144 262 L166 304 L166 352 L194 412 L226 436 L256 438 Z";
    public const string OldBrow =
        "M256 196 L232 202 C206 184 170 184 142 206 L138 228 C168 214 204 216 226 240 L230 304 L214 332 L224 346 L256 350 Z";
    public const string Stern = "M256 222 L238 222 L142 182 L130 206 L220 254 L228 306 L208 334 L220 352 L256 358 Z";
    public const string Sad =
        "M256 188 L232 194 C206 204 168 222 138 250 L146 268 C178 246 206 234 226 236 L230 306 L210 334 L222 350 L256 356 Z";

    public static readonly SKColor Steel = Rgb(0xC3CED4);
    public static readonly SKColor Brass = Rgb(0xF0BE58);
    public static readonly SKColor Grey = Rgb(0xC9CCC9);
    public static readonly SKColor Wood = Rgb(0xB87F48);
    public static readonly SKColor Paper = Rgb(0xF3E7CC);
    public static readonly SKColor Red = Rgb(0xE0452F);
    public static readonly SKColor Leaf = Rgb(0xA5D45C);

    public static readonly SKPath Smile = Line("M207 384 C230 397 282 397 305 383", 7);
    public static readonly SKPath Sockets = Disc(196, 254, 31).With(Disc(316, 254, 31));
    public static readonly SKPath Grip = Shape("M-34 -30 C-34 -44 34 -44 34 -30 L36 30 C36 44 -36 44 -36 30 Z")
        .Less(Line("M-34 -10 L34 -10 M-35 10 L35 10", 6));
    public static readonly SKPath GolemHead = Half("M256 70 L168 66 L110 110 L84 200 L92 330 L130 424 L196 462 L256 464 Z");
    public static readonly SKPath SlabBrow = Half("M256 196 L130 188 L122 234 L214 246 L220 318 L198 350 L212 372 L256 374 Z");
    public static readonly SKPath Wren = Shape(
        "M-60 6 L-44 -4 C-36 -34 -4 -44 20 -30 L62 -62 L48 -16 C40 20 4 36 -24 26 C-40 20 -46 12 -60 6 Z");

    private static readonly SKPath HedgeLeaf = Shape("M0 -78 C38 -50 44 0 0 64 C-44 0 -38 -50 0 -78 Z").Less(Line("M0 -44 L0 44", 6));

    public static SKColor Rgb(uint color) => new(0xFF000000 | color);

    public static SKColor Pale(SKColor color, float part = 0.38f) => Mix(color, Rgb(0xF2E6D2), part);

    public static SKColor Deep(SKColor color, float part = 0.45f) => Mix(color, Rgb(0x182024), part);

    /// <summary>Living faces are copper with a breath of the figure's pigment; cool pigments tell sooner.</summary>
    public static SKColor Skin(SKColor pigment, uint tone = 0xE8B48C) =>
        Mix(Rgb(tone), pigment, pigment.Blue > pigment.Red ? 0.07f : 0.16f);

    /// <summary>The light in living eyes: the same lamp in both.</summary>
    public static Plate Glints(float x = 184, float y = 250, float radius = 6.5f) =>
        new(Disc(x - 4, y - 1, radius).With(Disc(504 - x, y - 1, radius)), Rgb(0xFFF6E4), Make.Paint);

    /// <summary>The light in the eyes of those who still owe something.</summary>
    public static Plate Promises(float x = 196, float y = 256, float radius = 10) =>
        new(Disc(x, y, radius).With(Disc(512 - x, y, radius)), Promise, Make.Light);

    /// <summary>Every second leaf of a ring, so that two rings lie over each other like shingles.</summary>
    public static SKPath Wreath(float x, float y, float across, float down, int leaves, float from, float to, float size, int first = 0)
    {
        var wreath = new SKPath();
        for (int i = first; i < leaves; i += 2)
        {
            float degrees = from + (to - from) * i / (leaves - 1), angle = degrees * MathF.PI / 180;
            float leafSize = size * (1 + 0.12f * (i % 3));
            wreath = wreath.With(HedgeLeaf.At(x + MathF.Cos(angle) * across, y + MathF.Sin(angle) * down, leafSize, degrees + 90));
        }
        return wreath;
    }

    /// <summary>The face and coat of people who are paid by the day.</summary>
    public static Plate[] Hireling(SKColor c) =>
    [
        new(Half("M256 512 L256 410 L160 396 L90 424 L44 512 Z").Less(Both(Line("M110 440 L150 512", 8))), c),
        new(Both("M134 232 C106 226 100 262 110 294 L132 310 Z"), Skin(c, 0xD8A07A)),
        new(Half(Broad).Less(Both(Almond)), Skin(c, 0xD8A07A)),
        Glints(),
        new(Half("M256 340 C220 330 176 340 140 330 L150 380 L196 424 L256 446 Z"), Deep(Skin(c, 0xD8A07A), 0.5f)),
    ];
}
