namespace Rendmark.Workshop;

/// <summary>A row of half sticks in a frame, hung close enough for the wind to talk in them.</summary>
public sealed class StickChime : Model
{
    private const float Top = 0.85f, Half = 0.36f;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Oak;
        foreach (float x in (ReadOnlySpan<float>)[-Half, Half]) b.Rod(new(x, 0, 0), new(x, Top + 0.08f, 0), 0.04f);
        b.Rod(new(-Half - 0.1f, Top, 0), new(Half + 0.1f, Top, 0), 0.035f);
        for (int i = 0; i < 14; i++) HangingTree.Hang(b, new Vector3((i - 6.5f) * 0.044f, Top, -0.03f), 0.1f + i % 2 * 0.27f);
    }
}
