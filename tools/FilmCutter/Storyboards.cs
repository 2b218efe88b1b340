using Rendmark.Look;
using SkiaSharp;

namespace Rendmark.FilmCutter;

/// <summary>The films, shot by shot. Their subtitles stand in content/qelm/data.pack/Cutscenes, one for each shot.</summary>
internal static class Storyboards
{
    private static readonly Layer Sky = new(PartStyles.TitleSky), Hazel = new(PartStyles.TitleHazel), Hills = new(PartStyles.TitleHills);
    private static readonly Layer[] City = [new(PartStyles.TitleFarCity), Mist(560, 220), new(PartStyles.TitleNearCity)];
    private static readonly Layer Supper = new(PartStyles.TitleSupper);

    public static Film[] All => [ActOne, ActTwo];

    private static Film ActOne => new("qelm/cutscenes/box_01/act1intro.pack/Qelm/Cutscenes/Act1Intro",
    [
        new(new(1370, 250, 2.3f), new(1300, 400, 1.6f), [Sky, Hazel, Hills, .. City]),
        new(new(900, 760, 1.75f), new(1180, 790, 1.95f), [Sky, Hazel, Hills, .. City]),
        new(new(1000, 520, 1.3f), new(960, 540, 1.05f), [new(nameof(FloodedRoad)), Mist(420, 500, 0), Mist(600, -600, 0.2f)]),
        new(new(900, 560, 1.08f), new(1000, 540, 1.16f), [Sky, Hills, .. City, Face("ENEMY_VILLAIN_SALLOW", 1030, 170, 640, -50, 0.1f)]),
        new(new(960, 520, 1.16f), new(960, 540, 1.03f),
        [
            new(nameof(UpperLock)), Face("Gravecrier", 1230, 420, 420, -30, 0.45f), Face("Centurion", 310, 420, 420, 30, 0.3f),
            Face("Reanimate", 735, 340, 500, 0, 0.1f)
        ]),
        new(new(1400, 760, 1.9f), new(960, 540, 1), [Sky, Hazel, Hills, .. City, new(PartStyles.TitleCompany), Logo])
    ]);

    private static Film ActTwo => new("qelm/cutscenes/box_02/act2intro/shared_resources.pack/Qelm/Cutscenes/Act2Intro",
    [
        new(new(1150, 760, 1.8f), new(1000, 620, 1.2f), [Sky, Hills, .. City, Mist(660, 420, 0.1f), Mist(780, -420, 0.35f)]),
        new(new(900, 540, 1.1f), new(1060, 500, 1.25f),
            [new(nameof(FloodedRoad)), Mist(400, 600), Mist(560, 800, 0), Mist(700, 900, 0.3f)]),
        new(new(960, 540, 1.02f), new(960, 440, 1.25f), [new(PartStyles.Citadel)]),
        new(new(1000, 500, 1.15f), new(1230, 430, 1.7f), [new(nameof(QuietHouse))]),
        new(new(1000, 560, 1.1f), new(900, 540, 1.18f),
            [Sky, Hills, .. City, Supper, Face("ENEMY_VILLAIN_LISLE", 300, 170, 640, 50, 0.1f)]),
        new(new(1400, 780, 1.9f), new(960, 540, 1), [Sky, Hazel, Hills, .. City, Supper, Logo])
    ]);

    private static Layer Logo => new(PartStyles.Logo) { Place = SKRect.Create(110, 120, 902, 286), ComesAt = 0.82f };

    private static Layer Mist(float top, float drift, float? comesAt = null) =>
        new(PartStyles.TitleMist) { Place = SKRect.Create(-500, top, 2920, 260), Drift = new(drift, 0), ComesAt = comesAt };

    private static Layer Face(string who, float left, float top, float height, float drift, float comesAt) =>
        new(PartStyles.Portrait, who) { Place = SKRect.Create(left, top, height * 0.9f, height), Drift = new(drift, 0), ComesAt = comesAt };
}
