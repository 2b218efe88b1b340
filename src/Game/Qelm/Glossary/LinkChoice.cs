using Rendmark.Look;

namespace Orvik.Qelm.Glossary;

/// <summary>The link of a text that the keys have chosen. It is lit, and Return means it.</summary>
public sealed class LinkChoice(Label text)
{
    private const int CornersOfLetter = 4;

    private int _index;

    /// <summary>Null in a text without links.</summary>
    public string? Id => _index < text.Layout.Links.Count ? text.Layout.Links[_index].Id : null;

    /// <summary>Where the chosen link stands on the screen.</summary>
    public Area Place => text.CoverOfLink(_index);

    /// <summary>False for other keys than left and right, and where there is no further link: there the keys leave the text.</summary>
    public bool Move(Key key) => key is Key.Left or Key.Right && TryChoose(_index + (key == Key.Left ? -1 : 1));

    public void Begin() => TryChoose(0);

    public void End()
    {
        _index = 0;
        text.ResetCorners();
    }

    private bool TryChoose(int index)
    {
        if (index < 0 || index >= text.Layout.Links.Count) return false;
        _index = index;
        TextLink link = text.Layout.Links[index];
        text.ResetCorners();
        text.Corners.AsSpan(link.First * CornersOfLetter, link.Count * CornersOfLetter).Fill(Palette.Ember.ToColor());
        text.ShowCorners();
        return true;
    }
}
