/*
 * Holds outlines as ready paths for other drawings to use. Drop, Heart, Flame and Bell fill the
 * 512 box, while Knife and Mitten are drawn around 0,0 and need At to be placed. Each is one
 * shared object, so derive new paths with At, With or Less and do not change it in place.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Outlines that several signs share.</summary>
internal static class Motifs
{
    public static readonly SKPath Drop = Shape(
        "M256 30 C310 140 410 220 410 330 C410 430 340 486 256 486 C172 486 102 430 102 330 C102 220 202 140 256 30 Z");

    public static readonly SKPath Heart = Shape(
        "M256 470 C40 320 20 220 40 150 C62 70 180 40 256 140 C332 40 450 70 472 150 C492 220 472 320 256 470 Z");

    /// <summary>
    /// The inner flame is cut out as a hole that ends at 470, which leaves a rim of 22 above the
    /// foot at 492.
    /// </summary>
    public static readonly SKPath Flame = Shape(
        "M262 20 C300 110 420 190 414 330 C410 430 340 492 256 492 C170 492 98 430 98 330 C98 260 150 220 160 150 C190 170 206 196 208 226 C250 180 268 100 262 20 Z")
        .Less(Shape("M256 470 C204 470 182 430 188 392 C194 350 236 330 250 280 C284 320 322 350 322 400 C322 440 300 470 256 470 Z"));

    /// <summary>
    /// The mouth is flat at y 420 and has no clapper; the Bell sign adds its own disc below.
    /// </summary>
    public static readonly SKPath Bell = Shape(
        "M256 96 C350 96 376 180 384 280 C388 330 410 360 446 384 L446 420 L66 420 L66 384 C102 360 124 330 128 280 C136 180 162 96 256 96 Z");

    /// <summary>
    /// Reaches from -220 to 210 in height, so placing it at 256,256 unscaled covers 36 to 466.
    /// </summary>
    public static readonly SKPath Knife = Shape("M-20 210 L-20 10 L-34 0 L-34 -120 C-30 -180 0 -214 36 -220 L36 0 L20 10 L20 210 Z");

    public static readonly SKPath Mitten = Shape(
        "M-44 74 L-52 -18 C-56 -78 -24 -108 8 -106 C44 -102 58 -68 54 -22 L52 0 C66 -26 92 -30 100 -10 C106 12 80 40 54 60 L48 74 Z");
}
