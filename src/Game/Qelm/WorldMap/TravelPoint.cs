namespace Orvik.Qelm.WorldMap;

/// <summary>A place on the world map where the party can stand. Its dot shows once the party has come by.</summary>
public sealed class TravelPoint : Component
{
    private const float ShowDuration = 0.45f;

    /// <summary>Nothing ever happens here by chance.</summary>
    public bool IgnoreTravelEvents;

    /// <summary>What an event must have to happen here.</summary>
    public TravelEventTraits Required;

    /// <summary>What an event must not have to happen here.</summary>
    public TravelEventTraits Excluded;

    /// <summary>Runs whenever the party comes here.</summary>
    public DialogueTreeController? DtOnVisit;

    public Graphic? ImagePoint;

    /// <summary>Where one can go from here. The way back is the other point's to name.</summary>
    public TravelPoint?[] ConnectedPoints = [];

    public bool IsVisible { get; private set; }

    public void SetVisibility(bool isVisible, bool animate)
    {
        IsVisible = isVisible;
        Object.IsSwitchedOn = isVisible;
        if (!ImagePoint.Exists()) return;
        Tween.CancelAll(ImagePoint.Object);
        bool fades = isVisible && animate && !Settings.SkipAnimations;
        ImagePoint.Color = ImagePoint.Color with { A = fades ? 0 : 1 };
        if (fades) Tween.Alpha(ImagePoint, 1, ShowDuration);
    }

    public void SetColor(Color color)
    {
        if (ImagePoint.Exists()) ImagePoint.Color = color;
    }
}
