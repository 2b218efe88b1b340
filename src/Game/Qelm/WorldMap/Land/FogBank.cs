namespace Orvik.Qelm.WorldMap;

/// <summary>Fog that takes one place after the other, and goes on growing on those that it has.</summary>
public sealed class FogBank : Graphic
{
    private const float FirstSize = 0.6f;

    public Picture Patch = null!;

    /// <summary>In the order in which they are lost.</summary>
    public Vector2[] Places = [];

    /// <summary>Of a patch that has grown from the beginning to the end.</summary>
    public Vector2 Size;

    private float _fogAdvance;

    /// <summary>From 0 for none of the places to 1 for all.</summary>
    public float FogAdvance
    {
        get => _fogAdvance;
        set
        {
            _fogAdvance = value;
            Rebuild();
        }
    }

    protected override void Build(Shape shape)
    {
        if (GetReady(Patch) is not { } ready) return;
        shape.Texture = ready;
        for (int i = 0; i < Places.Length; i++)
        {
            float age = _fogAdvance - (float)i / Places.Length;
            if (age <= 0) break;
            Vector2 size = Size * float.Lerp(FirstSize, 1, age), corner = Places[i] - size / 2;
            // Mirrored in turn, so that no two neighbours look alike.
            var part = new Area(i % 2, i / 2 % 2, 1 - i % 2 * 2, 1 - i / 2 % 2 * 2);
            shape.Add(new Area(corner.X, corner.Y, size.X, size.Y), part, Color.White);
        }
    }
}
