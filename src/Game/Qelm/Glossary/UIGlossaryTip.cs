using System.Text.RegularExpressions;

namespace Orvik.Qelm.Glossary;

/// <summary>
/// The gist of a rule, beside the link that was tapped and clear of what is read next. A link in it leads on to the next gist; any
/// other press closes it, and so does its text when it moves.
/// </summary>
public sealed partial class UIGlossaryTip : Component
{
    /// <summary>To the word, and to the edges of the screen.</summary>
    private const float Gap = 12, Edge = 28;

    private const float LeastWidth = 480, Width = 760, GreatestWidth = 1240;

    [Saved] private Label _title = null!;
    [Saved] private Label _text = null!;
    [Saved] private Label _wayOn = null!;

    private Label _link = null!;
    private Vector3 _linkPlace;
    private Area _place;
    private bool _isWord, _isNew;

    /// <param name="term">Whose beginning is shown.</param>
    /// <param name="link">The text that was tapped; the tip goes with it. A text of the tip itself leaves the tip where it is.</param>
    /// <param name="word">Where it stands on the screen.</param>
    public void Show(GlossaryTermModel term, Label link, Area word)
    {
        bool isInText = link != _text;
        if (isInText) Follow(link, word, isWord: true);
        // The word that led on is gone, so nobody could hold it.
        Tell(OrvikLocalization.Get(term.TitleKey), Describe(term), canHold: isInText);
    }

    /// <summary>Tells of something that has no entry in the glossary, if it can below its place on the screen.</summary>
    public void Show(string title, string text, Label link, Area place)
    {
        Follow(link, place, isWord: false);
        Tell(title, text, canHold: false);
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

    private void Follow(Label link, Area place, bool isWord) =>
        (_link, _linkPlace, _place, _isWord) = (link, link.Transform.Position, place, isWord);

    private void Tell(string title, string text, bool canHold)
    {
        _isNew = true;
        bool isByKeys = EventSystem.Current is { ShowsSelection: true };
        _title.Text = title;
        _text.Text = isByKeys ? Link().Replace(text, "<b>${text}</b>") : text;
        _wayOn.Term = isByKeys ? "UI_GLOSSARY_RETURN" : "UI_GLOSSARY_HOLD";
        _wayOn.Object.IsSwitchedOn = canHold;
        Object.IsSwitchedOn = true;
        FindRoom();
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

    /// <summary>
    /// Above a word lie only lines that have been read; a long text becomes wider to fit there, or narrower to stand beside them. Where
    /// nothing fits, it lies at the foot of the screen, far from what is read next.
    /// </summary>
    private void FindRoom()
    {
        Area place = ToLocal(_place), text = ToLocal(ScreenSpace.Cover(_link.Rect)), screen = ((LayoutRect)Object.Parent!.Transform).Area;
        Area unread = _isWord ? text with { Height = place.Top - text.Y } : place;
        (float Width, Func<Vector2, Vector2> Wish)[] tries = _isWord
            ?
            [
                (Width, Above), (GreatestWidth, Above),
                (screen.Right - Edge - Gap - unread.Right, RightOf), (unread.X - Gap - Edge - screen.X, LeftOf), (GreatestWidth, Foot),
            ]
            : [(Width, Below), (Width, Above), (Width, Foot)];
        foreach ((float width, Func<Vector2, Vector2> wish) in tries)
            if (Stand(width, wish) is var tip && tip.Top <= screen.Top - Edge && !tip.Touches(unread)) return;

        Vector2 Above(Vector2 size) => new(place.Center.X - size.X / 2, unread.Top + Gap);
        Vector2 Below(Vector2 size) => new(place.Center.X - size.X / 2, unread.Y - Gap - size.Y);
        Vector2 Foot(Vector2 size) => new(place.Center.X - size.X / 2, screen.Y);
        Vector2 RightOf(Vector2 size) => new(unread.Right + Gap, place.Center.Y - size.Y / 2);
        Vector2 LeftOf(Vector2 size) => new(unread.X - Gap - size.X, place.Center.Y - size.Y / 2);
    }

    /// <summary>Stands where it shall, as far as the screen allows, and tells where that is.</summary>
    /// <param name="width">Its own, if it can be read so.</param>
    /// <param name="wish">Finds its lower left corner from its size.</param>
    private Area Stand(float width, Func<Vector2, Vector2> wish)
    {
        var rect = (LayoutRect)Transform;
        Area screen = ((LayoutRect)Object.Parent!.Transform).Area;
        rect.Size = new(Numbers.Clamp(width, LeastWidth, MathF.Min(GreatestWidth, screen.Width - 2 * Edge)), rect.Size.Y);
        rect.LayOutNow();
        Vector2 size = rect.Size, least = new(screen.X + Edge, screen.Y + Edge);
        Vector2 corner = Vector2.Max(least, Vector2.Min(wish(size), new Vector2(screen.Right - Edge, screen.Top - Edge) - size));
        rect.Pivot = Vector2.Zero;
        rect.LocalPosition = new Vector3(corner, 0);
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    private Area ToLocal(Area onScreen)
    {
        var screen = (LayoutRect)Object.Parent!.Transform;
        Vector2 from = ScreenSpace.ToLocalPoint(screen, new(onScreen.X, onScreen.Y));
        Vector2 to = ScreenSpace.ToLocalPoint(screen, new(onScreen.Right, onScreen.Top));
        return new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }
}
