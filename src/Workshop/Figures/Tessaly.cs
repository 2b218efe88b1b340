/*
 * Builds a broad figure on a Body whose shoulders, belly and limbs are all thicker than the
 * Stature defaults. Clothes come first, then the oversized mitten, the head, the collar and the
 * sword. The mitten, the collar and the sword take their places from the Body's hands and neck, so
 * they need it to be built first.
 */
namespace Rendmark.Workshop;

/// <summary>The barge pilot: broad, cropped grey hair, an oilskin cut off at the hip and one red mitten.</summary>
internal sealed class Tessaly : Character
{
    private static readonly Paint Skin = new("95633F", Grain.Cloth, 0.15f, 0.35f);
    private static readonly Paint Oilskin = new("94690F", Grain.Cloth, 0.2f, 0.6f) { Gloss = 0.5f };
    private static readonly Paint Mitten = new("A32420", Grain.Cloth, 0.4f, 0.5f);

    public override Pose[] Poses { get; } =
    [
        new() { RightHand = new(-0.31f, 0.92f, -0.1f), LeftHand = new(0.3f, 0.4f, -0.14f), RightFoot = new(-0.13f, 0, -0.06f),
            LeftFoot = new(0.14f, 0, 0.04f), Look = -10 },
        new() { RightHand = new(-0.2f, 0.52f, -0.22f), LeftHand = new(0.31f, 0.62f, -0.2f), RightFoot = new(-0.13f, 0, 0.05f),
            LeftFoot = new(0.14f, 0, -0.08f), Look = 14 },
    ];

    public override void Sculpt(MeshBuilder b, Pose pose)
    {
        var body = new Body(b, new Stature { Shoulders = 0.195f, Belly = 0.15f, Limbs = 0.06f, Head = new(0.112f, 0.118f, 0.11f) }, pose);
        body.Legs(Palette.Cloth("4A4238"), Palette.Leather);
        body.Torso(Oilskin);
        // The hem is as high as 0.36, so the legs stay in view and have to be built.
        body.Coat(Oilskin, 0.36f, 0.22f, 6, 0.06f);
        body.Belt(Palette.Rope, Palette.Brass);
        body.Buttons(Palette.Bone, 4, 0.015f);
        // The arms are made one by one because the hands differ: the right one gets the mitten's
        // paint, so no skin shows where the carved mitten joins it.
        body.RightArm(Oilskin, Mitten);
        body.LeftArm(Oilskin, Skin);
        // The mitten is as large as the face.
        Vector3 hand = body.RightHand;
        // The palm reaches from 0.025 below the hand to 0.175 above it and stands upright
        // whichever way the arm points. The thumb goes towards +x, which is the body's side, since
        // the right hand is at negative x.
        b.Carve(Solid.Melt(0.03f, Solid.Ellipsoid(hand + new Vector3(0, 0.075f, 0), new(0.08f, 0.1f, 0.062f)),
            Solid.Limb(hand + new Vector3(0.05f, 0.03f, -0.01f), hand + new Vector3(0.105f, 0.085f, -0.02f), 0.036f, 0.028f)),
                Mitten, 0.014f);
        b.Carve(Solid.Ring(hand + new Vector3(0, -0.018f, 0), 0.05f, 0.022f), Palette.Chalk, 0.013f);
        body.Face(Skin, EyeKind.Living, new(0.027f, 0.027f, 0.028f));
        body.Hair(new Paint("747878", Grain.Cloth, 0.5f, 0.5f));
        Collar(b, body);
        Gear.Sword(b, body.LeftHand, new(0.18f, -0.75f, -0.55f), 0.4f);
    }

    private static void Collar(MeshBuilder b, Body body) =>
        b.Carve(Solid.Ring(body.Neck + new Vector3(0, -0.005f, 0), 0.085f, 0.03f, new(-10, 0, 0), 0.9f), Oilskin, 0.015f);
}
