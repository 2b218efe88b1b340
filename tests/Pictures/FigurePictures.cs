/*
 * Photographs the figures in five groups, each in a row on a stage of its own. The private Take
 * builds light and camera, lets the caller's function stand each figure at its x, and takes one
 * low and one high picture. SampleQuest must be open, since figures and textures come from its
 * packs.
 */
using Orvik.Qelm;

namespace Rendmark.Pictures;

/// <summary>Figures side by side, from the front and as players see them on the board.</summary>
internal static class FigurePictures
{
    public static void Take(Photographer camera)
    {
        Take(camera, "heroes", ["Tessaly", "Dorrin", "Meruvel", "Ostra", "Pellam", "Quillon", "Odo"],
            (figure, x) => SampleQuest.StandHero(figure, x, 0, 0, 0));
        // The golem stands half a unit further right than its place in the row.
        Take(camera, "foes", ["LateHand", "HiredMourner", "Stickthief", "BailiffWolf", "SittingTenant", "Halfsaid", "UnpaidGolem"],
            (figure, x) => SampleQuest.StandEnemy(figure, PlasticIds.Orange, figure == "UnpaidGolem" ? x + 0.5f : x, 0, 0));
        Take(camera, "road", ["Sliver", "NoticeServer", "Barearm", "StrictKeeper", "Hedgeward", "DayHire", "WaxNewt"], StandEnemy);
        // Wider figures get 1.65 units each instead of 1.1.
        Take(camera, "large", ["HundredYearGuard", "LongGuest", "Forkman", "Witness"], (figure, x) => StandEnemy(figure, x * 1.5f));
        Take(camera, "villains", ["MotherQuickset", "SergeantLast", "BerritSallow", "ManWithTheReceipt", "AumeryLisle"],
            (figure, x) => SampleQuest.Load<SceneObject>($"{figure}_Boss").Copy(new Vector3(x, 0, 0), Quaternion.Identity));
    }

    private static void StandEnemy(string figure, float x) => SampleQuest.StandEnemy(figure, PlasticIds.Orange, x, 0, 0);

    private static void Take(Photographer camera, string name, string[] figures, Action<string, float> stand)
    {
        var light = new SceneObject("Light");
        light.Transform.LocalPosition = new Vector3(-4, 7, -7);
        light.Add(new Surroundings
        {
            Target = new Vector3(0, 0.4f, 0),
            Pool = new(3.5f, 8),
            ShadowAngle = 50,
            Grain = SampleQuest.Load<Texture>("Grain.png"),
        });
        // The photographer moves Camera.Main, hence the tag.
        var eye = new SceneObject("Eye") { Tag = "MainCamera" };
        eye.Add(new Camera { FieldOfView = 20, NearClip = 2 });
        Stage.Replace(name, [light, eye]);
        // Centres the row on zero: seven figures run from -3.3 to 3.3, four from -1.65 to 1.65.
        for (int i = 0; i < figures.Length; i++) stand(figures[i], (i - (figures.Length - 1) / 2f) * 1.1f);
        camera.Take($"{name}-front", new(0.35f, 0.55f, 0), 10, 0, 15.5f);
        camera.Take($"{name}-above", new(0.35f, 0.55f, 0), 50, 0, 15.5f);
    }
}
