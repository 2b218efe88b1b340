namespace Orvik.Qelm;

/// <summary>Moves parts of a card to other places while only a part of the card can be seen.</summary>
public sealed class UIShortForm : Component
{
    [Saved] private LayoutRect[] _parts = [];

    /// <summary>Where each of them goes.</summary>
    [Saved] private LayoutRect[] _places = [];

    private RectPlace[]? _usualPlaces;

    public bool IsOn
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            _usualPlaces ??= Array.ConvertAll(_parts, part => part.Place);
            for (int i = 0; i < _parts.Length; i++) _parts[i].Place = value ? _places[i].Place : _usualPlaces[i];
        }
    }
}
