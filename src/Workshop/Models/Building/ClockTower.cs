/*
 * Stacks masonry, a cornice, a dial on the front and a two-stage spire, all measured from Eaves
 * and Dial. The masonry starts at x = 0, so it is shifted by Half to centre it.
 */
namespace Rendmark.Workshop;

/// <summary>A square tower under a copper spire. Its dial, for <see cref="ClockHands"/>, is 2.1 up and 0.5 to the front.</summary>
public sealed class ClockTower : Model
{
    private const float Half = 0.48f, Dial = 2.1f, Eaves = 2.62f;

    public override void Build(MeshBuilder b)
    {
        using (b.At(new Vector3(-Half, 0, 0))) Masonry.Courses(b, Half * 2, Half * 1.8f, 0, _ => Eaves, Palette.Limestone);
        b.Paint = Palette.Chalk;
        b.Block(new(-0.55f, Eaves, -0.52f), new(0.55f, Eaves + 0.08f, 0.52f));
        // The disc starts inside the tower at -0.42 and ends at -0.5, the plane that rim, hour
        // marks and separate hands rely on.
        using (b.Along(new(0, Dial, -0.42f), -Vector3.UnitZ)) b.Loft(Outline.Round(20), [new(0.42f, 0), new(0.42f, 0.08f)], 0.005f);
        b.Paint = Palette.Brass;
        b.Ring(new(0, Dial, -0.5f), 0.42f, 0.03f, Vector3.UnitZ, 20);
        b.Paint = Palette.Iron;
        for (int hour = 0; hour < 12; hour++)
        {
            (float sin, float cos) = MathF.SinCos(hour * MathF.Tau / 12);
            b.BlockAt(new(sin * 0.34f, Dial + cos * 0.34f, -0.5f), new(0.04f), 0.005f);
        }
        b.Paint = Palette.Teal;
        b.Loft(Outline.Round(8), [new(0.54f, Eaves + 0.08f), new(0.2f, Eaves + 0.32f), new(0.01f, Eaves + 0.7f)]);
    }
}
