/*
 * Puts one piece of furniture and a roped bundle of cloth on a wagon, both picked by Seed.
 */
namespace Rendmark.Workshop;

/// <summary>A wagon with all that a household owns on it.</summary>
public sealed class FarmCart : Model
{
    private static readonly string[] Quilts = ["8E3A30", "35607A", "B08A3A", "5E7A48"];

    public override void Build(MeshBuilder b)
    {
        new Wagon().Build(b);
        Model[] goods = [new Clock(), new Cupboard(), new Barrel(), new Chair()];
        // Both arrays have four entries, so goods and quilt come in fixed pairs: Seed 6 gives the
        // barrel and the third quilt.
        using (b.At(new Vector3(-0.2f, 0.25f, 0.03f), b.Jitter(20), 0.52f)) goods[Seed % goods.Length].Build(b);
        b.Paint = Palette.Cloth(Quilts[Seed % Quilts.Length]);
        b.Rock(new(0.14f, 0.45f, 0), new(0.24f, 0.19f, 0.23f), 8, 5, 2);
        b.Paint = Palette.Rope;
        b.Ring(new(0.14f, 0.42f, 0), 0.235f, 0.012f, Vector3.UnitX);
    }
}
