namespace Rendmark.Workshop;

/// <summary>A quarried face of pale stone in beds. It runs along x from the origin, and reaches back along z.</summary>
public sealed class Cliff : Model
{
    private const float Bed = 0.4f, CrackWidth = 0.5f;

    public float Length = 4;
    public float Depth = 1;
    public float Height = 1;

    /// <summary>How far it reaches below the floor: down to the table, unless it stands on a tile.</summary>
    public float Foot = Tile.Thickness;

    /// <summary>Where along its length it is split from top to bottom; 0 for nowhere.</summary>
    public float Crack;

    public bool HasTurf;

    public override void Build(MeshBuilder b)
    {
        int beds = Math.Max(1, (int)MathF.Round((Height + Foot) / Bed));
        float thickness = (Height + Foot) / beds;
        for (int bed = 0; bed < beds; bed++)
        {
            Paint paint = Palette.Limestone.Towards(bed % 3 == 1 ? Palette.Ochre : Palette.Chalk, 0.25f + 0.35f * b.Random.NextSingle());
            float bottom = bed * thickness - Foot, split = Crack + (bed % 2 - 0.5f) * 0.22f;
            bool isTop = bed == beds - 1;
            if (Crack > 0) Stretch(b, new(0, bottom), new(split - CrackWidth / 2, bottom + thickness), paint, isTop);
            Stretch(b, new(Crack > 0 ? split + CrackWidth / 2 : 0, bottom), new(Length, bottom + thickness), paint, isTop);
        }
        if (Crack <= 0) return;
        b.Paint = Palette.Shadow;
        b.Block(new(Crack - CrackWidth, -Foot, 0.05f), new(Crack + CrackWidth, Height - 0.04f, Depth - 0.05f), 0.01f);
    }

    /// <summary>A part of one bed, between two corners of its face.</summary>
    private void Stretch(MeshBuilder b, Vector2 from, Vector2 to, Paint paint, bool isTop)
    {
        for (float x = from.X; x < to.X - 0.01f;)
        {
            float width = 0.55f + 1.2f * b.Random.NextSingle();
            if (to.X - x - width < 0.35f) width = to.X - x;
            float front = b.Jitter(0.06f), top = to.Y + (isTop && HasTurf ? b.Jitter(0.1f) : 0);
            b.Paint = paint.Vary(b.Random, 0.09f);
            b.Block(new(x + 0.004f, from.Y, front), new(x + width - 0.004f, top, Depth), 0.035f, 0.022f, 3, Sides.NoBottom);
            if (isTop && HasTurf) Turf(b, x, width, front, top);
            else if (b.Chance(0.12f)) Plants.Tuft(b, new Vector3(x, from.Y, front - 0.02f), 0.8f);
            x += width;
        }
    }

    private void Turf(MeshBuilder b, float x, float width, float front, float top)
    {
        b.Paint = Palette.Grass.Vary(b.Random, 0.12f);
        b.Block(new(x - 0.02f, top - 0.04f, front + 0.1f + b.Jitter(0.1f)), new(x + width + 0.02f, top + 0.05f, Depth + 0.02f),
            0.04f, 0.02f, 3);
        Vector3 Spot() => new(x + width * b.Random.NextSingle(), top + 0.04f, Depth * (0.2f + 0.6f * b.Random.NextSingle()));
        for (int i = 0; i < 4; i++) Plants.Tuft(b, Spot());
        Plants.Flowers(b, Spot());
    }
}
