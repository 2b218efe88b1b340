/*
 * Dresses a default Body in one fixed pose, with the hands together in front, and places the whole
 * of it either upright or lying. The public fields choose cloth, cut and position, and Build reads
 * them, so they must be set before it runs.
 */
namespace Rendmark.Workshop;

/// <summary>Somebody in their best clothes and a wreath, standing or asleep in the grass.</summary>
public sealed class WeddingGuest : Model
{
    private static readonly Paint Skin = new("B98A68", Grain.Cloth, 0.2f, 0.35f);

    /// <summary>The colour of the clothes, as six digits.</summary>
    public string Cloth = "E0D8C8";

    public bool HasGown;
    public bool IsAsleep;

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 0.9f;
        // Turning by 1.4, about 80 degrees, lays the figure on its back with its head towards +z;
        // the shift by -0.5 then brings its middle near the origin. The scale is applied last and
        // shrinks the shift too, to -0.4.
        Matrix4x4 lying = Matrix4x4.CreateRotationX(1.4f) * Matrix4x4.CreateTranslation(0, 0.07f, -0.5f);
        using IDisposable place = b.At((IsAsleep ? lying : Matrix4x4.Identity) * Matrix4x4.CreateScale(0.8f));
        var body = new Body(b, new Stature(), new Pose { RightHand = new(-0.05f, 0.52f, -0.17f), LeftHand = new(0.05f, 0.5f, -0.17f) });
        Paint cloth = Palette.Cloth(Cloth);
        body.Legs(Palette.Cloth("3A3634"), Palette.Leather);
        body.Torso(cloth);
        body.Coat(cloth, HasGown ? 0.05f : 0.32f, HasGown ? 0.25f : 0.18f);
        body.Arms(cloth, Skin);
        body.Face(Skin, EyeKind.Living);
        body.Hair(Palette.Leather.Vary(b.Random, 0.4f));
        using (body.OnHead())
            for (int i = 0; i < 9; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 9);
                // Nine is odd, so the colours do not close evenly: stones 8 and 0 are neighbours
                // and both are blossom.
                b.Paint = i % 2 == 0 ? Hedgerow.Blossom : Hedgerow.Green;
                b.Rock(new Vector3(cos * 0.1f, 0.09f, sin * 0.1f), new Vector3(0.035f), 6, 4, 1);
            }
    }
}
