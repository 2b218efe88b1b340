namespace Rendmark.Workshop;

/// <summary>
/// Dravmir at table: only her head fits indoors, on two cells, with a napkin under the chin. Her neck comes in from behind.
/// </summary>
public sealed class DravmirsHead : Model
{
    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.At(new Vector3(0.5f, 0, 0), 0, 0.72f);
        SleepingDragon.Neck(b);
        SleepingDragon.Head(b);
        b.Paint = Palette.Chalk with { Thin = 0.3f };
        b.Block(new(-0.5f, -0.02f, -1.32f), new(0.5f, 0.03f, -0.3f), 0.02f, 0.01f, 6);
    }
}
