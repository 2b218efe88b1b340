namespace Orvik.Qelm.Titlescene;

/// <summary>Lets a part of a living picture breathe: it grows, moves or fades to and fro, without end.</summary>
public sealed class Swell : Component
{
    public float Seconds = 6;

    /// <summary>Where in its breath it begins, from 0 to 1.</summary>
    public float Phase;

    /// <summary>How far it moves, and by which part it grows.</summary>
    public Vector2 Way, Growth;

    /// <summary>How opaque it is at the least; 1 leaves that alone.</summary>
    public float Faintest = 1;

    private LivingPicture? _picture;
    private Vector2 _home;

    protected override void OnFirstFrame()
    {
        _picture = Object.FindAbove<LivingPicture>();
        _home = ((LayoutRect)Transform).AnchoredPosition;
    }

    protected override void OnUpdate()
    {
        if (_picture is not { IsResting: false } picture) return;
        float part = 0.5f - 0.5f * MathF.Cos((picture.Now / Seconds + Phase) * MathF.Tau);
        if (Way != Vector2.Zero) ((LayoutRect)Transform).AnchoredPosition = _home + Way * part;
        if (Growth != Vector2.Zero) Transform.LocalScale = new Vector3(Vector2.One + Growth * part, 1);
        if (Faintest < 1 && Get<Graphic>() is { } graphic) graphic.Opacity = float.Lerp(Faintest, 1, part);
    }
}
