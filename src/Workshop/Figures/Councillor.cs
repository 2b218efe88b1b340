namespace Rendmark.Workshop;

/// <summary>One of the nine who speak for Ysketh, in a gown and a chain. From above they are told apart by colour and hat.</summary>
public sealed class Councillor : Model
{
    private static readonly Pose Waiting = new() { RightHand = new(-0.05f, 0.5f, -0.19f), LeftHand = new(0.05f, 0.52f, -0.19f) };

    public Office Office;

    public override bool Moves => true;

    /// <summary>The hat is turned like a pot: the radius of its brim, and the radius and height of its crown.</summary>
    private (string Gown, string Hat, Vector3 Cut, float Height, float Belly) Dress => Office switch
    {
        Office.Miller => ("B4AC98", "D0C8B4", new(0.12f, 0.14f, 0.07f), 0.94f, 0.16f),
        Office.Tenant => ("5A6E3A", "B0924A", new(0.22f, 0.08f, 0.07f), 1, 0.11f),
        Office.Squire => ("A07424", "2A2622", new(0.15f, 0.09f, 0.2f), 1.04f, 0.14f),
        Office.Judge => ("8A2A26", "C8C4BA", new(0.13f, 0.125f, 0.1f), 1, 0.14f),
        Office.Notary => ("34343E", "34343E", new(0.11f, 0.03f, 0.22f), 1.06f, 0.1f),
        Office.Carter => ("6E4A2C", "3E5A66", new(0.17f, 0.1f, 0.06f), 1, 0.15f),
        Office.Bursar => ("2C6A6C", "1E4648", new(0.11f, 0.11f, 0.12f), 0.98f, 0.11f),
        Office.Heir => ("3E62A0", "C8C4BA", new(0.13f, 0.1f, 0.05f), 0.72f, 0.1f),
        _ => ("62346E", "2A2622", new(0.2f, 0.11f, 0.11f), 1, 0.17f),
    };

    public override void Build(MeshBuilder b)
    {
        (string gown, string hat, Vector3 cut, float height, float belly) = Dress;
        Paint cloth = Palette.Cloth(gown), skin = new((int)Office % 3 == 1 ? "7E5638" : "B08662", Grain.Cloth, 0.15f);
        b.GrainSize = 0.9f;
        var body = new Body(b, new Stature { Height = height, Belly = belly }, Waiting with { Look = (int)Office % 3 * 14 - 14 });
        body.Coat(cloth, 0.02f, belly + 0.1f);
        body.Arms(cloth, skin);
        body.Face(skin, EyeKind.Living);
        b.Paint = Palette.Brass;
        b.Tube([body.OnCoat(-0.09f, body.Chest.Y + 0.04f), body.OnCoat(0, body.Chest.Y - 0.06f), body.OnCoat(0.09f, body.Chest.Y + 0.04f)],
            [Office == Office.Mayor ? 0.026f : 0.014f], 5);
        b.Paint = Palette.Cloth(hat);
        using (body.OnHead())
            b.Loft(Outline.Round(16),
                [new(cut.X, 0.06f), new(cut.X, 0.08f), new(0.1f, 0.09f), new(cut.Y, 0.09f + cut.Z), new(cut.Y / 2, 0.105f + cut.Z)], 0.01f);
    }
}
