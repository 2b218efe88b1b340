namespace Rendmark.Workshop;

/// <summary>The hands of a tower's clock in the hour before noon. They turn about the origin.</summary>
public sealed class ClockHands : Model
{
    public int Minute;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Shadow;
        Hand(Minute / 60f, 0.34f);
        Hand((11 + Minute / 60f) / 12, 0.22f);

        void Hand(float turns, float length) =>
            b.Beam(Vector3.Zero, new Vector3(MathF.Sin(turns * MathF.Tau), MathF.Cos(turns * MathF.Tau), 0) * length, 0.05f);
    }
}
