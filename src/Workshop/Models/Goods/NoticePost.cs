namespace Rendmark.Workshop;

/// <summary>An order of the Works, nailed to a board on a post, and sealed.</summary>
public sealed class NoticePost : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Oak;
        b.Beam(new(0, 0, 0.04f), new(0, 0.9f, 0.04f), 0.07f);
        b.BlockAt(new(0, 0.62f, 0), new(0.46f, 0.5f, 0.04f), 0.01f);
        b.Paint = Palette.Cloth("E4DCC4");
        b.BlockAt(new(0, 0.62f, -0.024f), new(0.36f, 0.42f, 0.01f), 0.002f);
        b.Paint = Palette.Char;
        for (int line = 0; line < 4; line++) b.BlockAt(new(0, 0.76f - line * 0.06f, -0.03f), new(0.26f, 0.016f, 0.006f), 0.001f);
        b.Paint = Palette.Oxblood;
        b.Rod(new(0.09f, 0.48f, -0.045f), new(0.09f, 0.48f, -0.02f), 0.045f);
    }
}
