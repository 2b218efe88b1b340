using System.Text.RegularExpressions;

namespace Orvik.Qelm.Glossary;

/// <summary>
/// The gist of a rule, beside the link that was tapped. A link in it leads on to the next gist; any other press closes it, and
/// so does its text when it moves.
/// </summary>
public sealed partial class UIGlossaryTip : Component
{
    private const float Gap = 28;

    [Saved] private Label _title = null!;
    [Saved] private Label _text = null!;
    [Saved] private Label _wayOn = null!;

    private Label _link = null!;
    private Vector3 _linkPlace;
    private Area _place;
    private bool _isNew;

    /// <param name="term">Whose beginning is shown.</param>
    /// <param name="link">The text that was tapped; the tip goes with it. A text of the tip itself leaves the tip where it is.</param>
    /// <param name="place">What the tip should stand beside, on the screen.</param>
    public void Show(GlossaryTermModel term, Label link, Area place) =>
        // The word that led on is gone, so nobody could hold it.
        Show(OrvikLocalization.Get(term.TitleKey), Describe(term), link, place, canHold: link != _text);

    /// <summary>Also tells of what has no entry in the glossary.</summary>
    public void Show(string title, string text, Label link, Area place, bool canHold = false)
    {
        if (link != _text) (_link, _linkPlace, _place) = (link, link.Transform.Position, place);
        _isNew = true;
        bool isByKeys = EventSystem.Current is { ShowsSelection: true };
        _title.Text = title;
        _text.Text = isByKeys ? Link().Replace(text, "<b>${text}</b>") : text;
        _wayOn.Term = isByKeys ? "UI_GLOSSARY_RETURN" : "UI_GLOSSARY_HOLD";
        _wayOn.Object.IsSwitchedOn = canHold;
        Object.IsSwitchedOn = true;
        PlaceBeside(_place);
    }

    /// <summary>Escape presses the tip, so that the screen below stays.</summary>
    public void OnClicked() => Hide();

    public void Hide() => Object.IsSwitchedOn = false;

    /// <summary>A quick tap goes down and up within the frame in which the tip appears.</summary>
    protected override void OnLateUpdate()
    {
        if (!_isNew && (Pointer.AnyWentDown && !IsOnOwnLink || Keyboard.AnyWentDown || !_link.Exists() || !_link.Object.IsActive
            || _link.Transform.Position != _linkPlace))
            Hide();
        _isNew = false;
    }

    private bool IsOnOwnLink => _text.LinkIdAt(Pointer.Position) != null;

    /// <summary>With the list that the description opens, if it does.</summary>
    private static string Describe(GlossaryTermModel term)
    {
        string gist = OrvikLocalization.Get(term.DescriptionKey);
        return gist.EndsWith(':')
            ? string.Join("\n• ", term.OptionalInfos.Where(info => info.IsTermKey)
                .Select(info => OrvikLocalization.Get(info.TermKeyOrImagePath)).Prepend(gist))
            : gist;
    }

    /// <summary>Keys can't follow a link that goes with the next stroke.</summary>
    [GeneratedRegex("<style=Term><link=[^>]*>(?<text>.*?)</link></style>")]
    private static partial Regex Link();

    /// <summary>On the side that has more room. A long text keeps off the edge there, and rather covers its link.</summary>
    private void PlaceBeside(Area place)
    {
        var rect = (LayoutRect)Transform;
        var screen = (LayoutRect)Object.Parent!.Transform;
        bool isBelow = ScreenSpace.ToLocalPoint(screen, place.Center).Y > screen.Area.Center.Y;
        Vector2 point = ScreenSpace.ToLocalPoint(screen, new Vector2(place.Center.X, isBelow ? place.Y : place.Top));
        float reach = (screen.Size.X - rect.Size.X) / 2 - Gap, middle = screen.Area.Center.X;
        float height = rect.GetNeed(1).Preferred + Gap;
        float y = isBelow ? MathF.Max(point.Y - Gap, screen.Area.Y + height) : MathF.Min(point.Y + Gap, screen.Area.Top - height);
        rect.Pivot = new Vector2(0.5f, isBelow ? 1 : 0);
        rect.LocalPosition = new Vector3(Numbers.Clamp(point.X, middle - reach, middle + reach), y, 0);
    }
}
