namespace Rendmark.Pictures;

/// <summary>Figures side by side, from the front and as players see them on the board.</summary>
internal static class FigurePictures
{
    private static readonly Color Rim = new(0.45f, 0.78f, 0.67f);

    public static void Take(Photographer camera)
    {
        Take(camera, "heroes", ["Tessaly", "Dorrin", "Meruvel", "Ostra", "Pellam", "Quillon", "Odo"]);
        Take(camera, "foes", ["LateHand", "HiredMourner", "Stickthief", "BailiffWolf", "SittingTenant", "Halfsaid", "UnpaidGolem"]);
    }

    private static void Take(Photographer camera, string name, string[] figures)
    {
        if (!camera.Wants(name)) return;
        var light = new SceneObject("Light");
        light.Transform.LocalPosition = new Vector3(-4, 7, -7);
        light.Add(new Surroundings
        {
            Target = new Vector3(0, 0.4f, 0), Pool = new(3.5f, 8), ShadowAngle = 50, Grain = SampleQuest.Load<Texture>("Grain.png"),
        });
        var eye = new SceneObject("Eye") { Tag = "MainCamera" };
        eye.Add(new Camera { FieldOfView = 20, NearClip = 2 });
        Stage.Replace(name, [light, eye]);
        for (int i = 0; i < figures.Length; i++)
        {
            float size = figures[i] == "UnpaidGolem" ? 1.95f : 1;
            SampleQuest.Stand(figures[i], (i - (figures.Length - 1) / 2f) * 1.06f + (size - 1) / 2, 0, 0, 0, Rim, size);
        }
        camera.Take($"{name}-front", new(0, 0.55f, 0), 10, 0, 14);
        camera.Take($"{name}-above", new(0, 0.55f, 0), 50, 0, 14);
    }
}
