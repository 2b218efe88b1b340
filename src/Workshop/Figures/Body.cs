namespace Rendmark.Workshop;

/// <summary>
/// Sculpts the parts that people share, each in one colour, so that the borders between colours are real edges. What
/// makes somebody known is up to the figure.
/// </summary>
internal sealed class Body(MeshBuilder b, Stature stature, Pose pose)
{
    private const float Fine = 0.013f, Coarse = 0.021f;

    private static readonly Paint Spark = new("B6F06A", Grain.Cloth, 0) { Glow = 0.9f };

    private Func<float, Solid>? _coat;

    public Vector3 Hips { get; } = new(0, (0.44f - pose.Crouch) * stature.Height, 0);

    public Vector3 Chest { get; } = new(pose.Lean.X, (0.66f - pose.Crouch) * stature.Height, pose.Lean.Y);

    public Vector3 Neck => Chest + new Vector3(0, 0.11f * stature.Height, -0.005f);

    /// <summary>The middle of the head.</summary>
    public Vector3 Head => Neck + new Vector3(pose.Lean.X * 0.3f, stature.Head.Y * 0.95f, pose.Lean.Y * 0.3f - 0.01f);

    public Vector3 RightHand => pose.RightHand * stature.Height;

    public Vector3 LeftHand => pose.LeftHand * stature.Height;

    private Vector3 RightShoulder => Chest + new Vector3(-stature.Shoulders, 0.045f * stature.Height, 0);

    private Vector3 LeftShoulder => Chest + new Vector3(stature.Shoulders, 0.045f * stature.Height, 0);

    /// <summary>Parts built until the handle is disposed turn with the head; its middle is the origin.</summary>
    public IDisposable OnHead() => b.At(Head, pose.Look);

    public void Legs(Paint trousers, Paint boots)
    {
        foreach ((float side, Vector3 foot) in ((float, Vector3)[])[(-1, pose.RightFoot), (1, pose.LeftFoot)])
        {
            Vector3 hip = Hips + new Vector3(side * stature.Limbs * 1.3f, 0, 0), ankle = foot + new Vector3(0, 0.055f, 0.01f);
            // Nearly straight, or the knees would push through a coat.
            Vector3 knee = Bend(hip, ankle, Vector3.Distance(hip, ankle) * 0.505f + pose.Crouch, new Vector3(side * 0.25f, 0, -1));
            b.Carve(Solid.Melt(0.03f, Solid.Limb(hip, knee, stature.Limbs * 1.35f, stature.Limbs * 1.02f),
                Solid.Limb(knee, ankle, stature.Limbs * 1.02f, stature.Limbs * 0.85f)), trousers, Coarse);
            b.Carve(Solid.Melt(0.03f,
                Solid.Ellipsoid(foot + new Vector3(side * 0.012f, 0.035f, -0.035f),
                new(stature.Limbs * 1.05f, 0.038f, stature.Limbs * 1.9f)),
                Solid.Limb(ankle, Vector3.Lerp(ankle, knee, 0.45f), stature.Limbs * 1.02f, stature.Limbs * 1.12f)), boots, Coarse * 0.85f);
        }
    }

    public void Torso(Paint cloth) => b.Carve(Solid.Melt(0.05f,
        Solid.Ellipsoid(Chest, new(stature.Shoulders * 0.93f, 0.125f * stature.Height, stature.Belly * 0.88f)),
        Solid.Ellipsoid(Vector3.Lerp(Hips, Chest, 0.4f), new(stature.Belly, 0.13f * stature.Height, stature.Belly * 0.84f))),
            cloth, Coarse);

    /// <summary>A coat or robe from the shoulders down to a height, with a hem of some width and a darker border.</summary>
    public void Coat(Paint cloth, float hem, float width, int folds = 8, float fold = 0.11f, float ragged = 0, float seed = 0)
    {
        Vector3 lean = new(pose.Lean.X, 0, pose.Lean.Y);
        Vector2[] cut =
        [
            new(hem, width), new(float.Lerp(hem, Chest.Y, 0.55f), float.Lerp(width, stature.Belly * 1.12f, 0.75f)),
            new(Chest.Y - 0.02f, stature.Shoulders * 0.93f), new(Neck.Y + 0.005f, 0.075f),
        ];
        _coat = thicker => Solid.Drape(Vector3.Zero, lean, Array.ConvertAll(cut, point => point + new Vector2(0, thicker)), 0.8f,
            folds, fold, ragged, seed);
        b.Carve(_coat(0), cloth, Coarse);
        if (ragged == 0) Patch(cloth.Towards(Palette.Shadow, 0.45f), new(0, hem + 0.01f, 0), new(0.5f, 0.026f, 0.5f));
    }

    /// <summary>Cloth of another colour that lies on the coat wherever a block reaches: an apron, a lapel, a border.</summary>
    /// <param name="turn">Degrees by which the block leans to the side.</param>
    public void Patch(Paint cloth, Vector3 center, Vector3 half, float turn = 0, float thickness = 0.007f) =>
        b.Carve(_coat!(thickness).Within(Solid.Block(center, half, 0.004f, new(0, 0, turn))), cloth, Coarse * 0.65f);

    public void Belt(Paint leather, Paint buckle)
    {
        Vector3 at = Vector3.Lerp(Hips, Chest, 0.22f);
        b.Carve(Solid.Ring(at, stature.Belly * 1.03f, 0.019f, squash: 0.84f), leather, Fine);
        b.Carve(Solid.Block(at + new Vector3(0, 0, -stature.Belly * 0.9f), new(0.026f, 0.023f, 0.012f), 0.006f), buckle, 0.009f);
    }

    /// <summary>A belt over a wide coat, which would hide <see cref="Belt"/>.</summary>
    public void Girdle(Paint leather) => Patch(leather, Hips + new Vector3(0, 0.05f, 0), new(0.4f, 0.024f, 0.4f), thickness: 0.014f);

    public void Arms(Paint sleeves, Paint hands)
    {
        RightArm(sleeves, hands);
        LeftArm(sleeves, hands);
    }

    public void RightArm(Paint sleeve, Paint hand) => Arm(RightShoulder, RightHand, -1, sleeve, hand);

    public void LeftArm(Paint sleeve, Paint hand) => Arm(LeftShoulder, LeftHand, 1, sleeve, hand);

    /// <summary>A face like a hammered mask: brow and nose in one piece, eyes below, ears.</summary>
    public void Face(Paint skin, EyeKind eyes, Vector3? nose = null)
    {
        Vector3 size = stature.Head, tip = nose ?? new Vector3(0.021f, 0.032f, 0.03f);
        using IDisposable place = OnHead();
        float front = -size.Z;
        Solid head = Solid.Melt(0.016f,
            Solid.Ellipsoid(Vector3.Zero, size),
            Solid.Ellipsoid(new(0, -size.Y * 0.5f, -size.Z * 0.16f), new(size.X * 0.78f, size.Y * 0.5f, size.Z * 0.78f)),
            Solid.Limb(new(-size.X * 0.62f, size.Y * 0.26f, front * 0.84f), new(size.X * 0.62f, size.Y * 0.26f, front * 0.84f),
                0.015f, 0.015f),
            Solid.Ellipsoid(new(0, -size.Y * 0.08f, front - tip.Z * 0.25f), tip),
            Solid.Ellipsoid(new(-size.X, -0.01f, 0), new(0.017f, 0.03f, 0.02f)),
            Solid.Ellipsoid(new(size.X, -0.01f, 0), new(0.017f, 0.03f, 0.02f)));
        head = head.Without(Solid.Block(new(0, -size.Y * 0.52f, front * 0.98f), new(size.X * 0.33f, 0.005f, 0.022f), 0.004f), 0.008f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            head = head.Without(Solid.Ellipsoid(EyeAt(side) - new Vector3(0, 0, 0.006f), new(0.021f, 0.016f, 0.018f)), 0.01f);
        // Small features would be all edge.
        b.Carve(head, skin with { Edge = Vector3.Lerp(skin.Color, skin.Edge, 0.45f) }, Fine);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Eye(EyeAt(side), eyes);
    }

    /// <summary>Hair that leaves the face free under a rounded line.</summary>
    public void Hair(Paint paint, float volume = 0.014f)
    {
        using IDisposable place = OnHead();
        Vector3 size = stature.Head + new Vector3(volume);
        b.Carve(Solid.Ellipsoid(new(0, 0.008f, 0.006f), size)
            .Without(Solid.Ellipsoid(new(0, -size.Y * 0.42f, -size.Z * 1.02f), new(size.X * 0.88f, size.Y * 0.98f, size.Z * 0.75f)), 0.02f)
            .Without(Solid.Block(new(0, -size.Y * 1.22f, 0), new(size.X * 1.4f, size.Y * 0.72f, size.Z * 1.4f), 0.02f), 0.015f),
                paint, Fine);
    }

    /// <param name="reach">How far each half stands out to the side.</param>
    public void Moustache(Paint paint, float reach)
    {
        using IDisposable place = OnHead();
        float front = -stature.Head.Z, thick = MathF.Min(0.01f + reach * 0.2f, 0.03f);
        Solid Half(int side) =>
            Solid.Limb(new(side * 0.01f, -0.042f, front - 0.018f), new(side * reach, -0.062f, front + 0.019f), thick, 0.012f);
        b.Carve(Solid.Melt(0.02f, Half(-1), Half(1)), paint, 0.011f);
    }

    public void Eyelids(Paint skin)
    {
        using IDisposable place = OnHead();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.Carve(Solid.Ellipsoid(EyeAt(side) + new Vector3(0, 0.005f, 0), new(0.021f, 0.014f, 0.017f)), skin, 0.006f);
    }

    /// <summary>A row of buttons down the front.</summary>
    public void Buttons(Paint paint, int count, float size = 0.013f)
    {
        b.Paint = paint;
        for (int i = 0; i < count; i++)
            using (b.Along(OnCoat(0, float.Lerp(Chest.Y + 0.05f, Hips.Y, i / (float)count)), -Vector3.UnitZ))
                b.Loft(Outline.Round(8), [new(size, 0), new(size * 0.9f, size * 0.7f), new(size * 0.4f, size)], 0.02f);
    }

    /// <summary>The place on the front of the coat, seen from ahead.</summary>
    public Vector3 OnCoat(float x, float y)
    {
        Solid coat = _coat!(0);
        var at = new Vector3(x, y, -0.5f);
        for (int i = 0; i < 24; i++) at.Z += MathF.Max(coat.Distance(at), 0);
        return at;
    }

    private Vector3 EyeAt(int side) => new(side * stature.Head.X * 0.43f, stature.Head.Y * 0.06f, -stature.Head.Z * 0.87f);

    private void Eye(Vector3 at, EyeKind kind)
    {
        Solid hole = kind == EyeKind.Made ? Solid.Block(at, new(0.016f, 0.012f, 0.01f), 0.003f)
            : Solid.Ellipsoid(at, new(0.015f, kind == EyeKind.Owing ? 0.015f : 0.011f, 0.01f));
        b.Carve(hole, Palette.Shadow with { Gloss = 0.8f }, 0.006f);
        b.Carve(Solid.Ball(at + new Vector3(0.003f, 0.003f, -0.009f), kind == EyeKind.Owing ? 0.0075f : 0.0035f),
            kind == EyeKind.Owing ? Spark : Palette.Chalk, 0.0045f);
    }

    private void Arm(Vector3 shoulder, Vector3 hand, int side, Paint sleeve, Paint skin)
    {
        Vector3 elbow = Bend(shoulder, hand, 0.165f * stature.Height, new Vector3(side * 0.8f, -0.5f, 0.45f));
        Vector3 wrist = hand + Vector3.Normalize(elbow - hand) * stature.Limbs * 0.75f;
        b.Carve(Solid.Melt(0.025f, Solid.Limb(shoulder, elbow, stature.Limbs * 1.12f, stature.Limbs * 0.9f),
            Solid.Limb(elbow, wrist, stature.Limbs * 0.9f, stature.Limbs * 0.78f)), sleeve, Coarse * 0.9f);
        b.Carve(Solid.Ellipsoid(hand, new(stature.Limbs * 0.86f)), skin, Fine);
    }

    /// <summary>The joint between two bones of equal length, pushed out along a direction.</summary>
    private static Vector3 Bend(Vector3 from, Vector3 to, float bone, Vector3 towards)
    {
        Vector3 line = to - from, middle = (from + to) / 2;
        float free = bone * bone - line.LengthSquared() / 4;
        Vector3 along = Vector3.Normalize(line), across = towards - along * Vector3.Dot(towards, along);
        return middle + Vector3.Normalize(across) * MathF.Sqrt(MathF.Max(free, 0.0004f));
    }
}
