namespace Orvik.Qelm;

/// <summary>
/// The cards of all heroes. Beside a message that takes their room they show the faces and names alone, since smaller cards could not
/// be read. One that leaves no room for the faces either lies on them.
/// </summary>
public sealed class UIHeroRow : Component
{
    /// <summary>Between the last card and the message.</summary>
    private const float Gap = 12;

    [Saved] private Grid _grid = null!;
    [Saved] private float _cardWidth;
    [Saved] private float _faceWidth;

    private bool _wasTight;
    private bool _showsFaces;

    /// <summary>How far whole cards reach, with the gap beside them.</summary>
    public float Width => FindWidth(_cardWidth);

    /// <summary>How far the faces alone reach, with the gap beside them.</summary>
    public float LeastWidth => FindWidth(_faceWidth);

    protected override void OnLateUpdate()
    {
        bool isTight = !Screen.IsPortrait && UIGame.Instance.MessageDialog.CoveredArea is { } box && LeavesOnlyFaces(box);
        // A message may move above the cards after its first frame.
        bool staysTight = isTight && _wasTight;
        _wasTight = isTight;
        // The next message may follow at once. When players reach for a card, all of them must lie still, or a hand takes the wrong one.
        _showsFaces = staysTight || (!Screen.IsPortrait && _showsFaces && !IsCardWanted);
        foreach (UIHeroMiniView card in UIGame.Instance.HeroMenu.MiniViews) card.ShowsOnlyFace = _showsFaces;
        if (!Screen.IsPortrait) _grid.CellSize = _grid.CellSize with { X = _showsFaces ? _faceWidth : _cardWidth };
    }

    /// <summary>The heroes act, or a question is answered outside its box.</summary>
    private static bool IsCardWanted => !PersistentGameObject.Instance.ProcessStack.IsProcessing
        || UIGame.Instance.MessageDialog is { CoveredArea: not null, AllowsSight: false };

    private bool LeavesOnlyFaces(Area box)
    {
        var row = (LayoutRect)Transform;
        Area place = ScreenSpace.Cover(row);
        float unit = place.Width / row.Size.X;
        // Half a unit may be lost in rounding.
        float room = (box.X - place.X) / unit + 0.5f;
        return box.Y < place.Top && room < Width && room >= LeastWidth;
    }

    private float FindWidth(float card)
    {
        int count = 0;
        foreach (UIHeroMiniView view in UIGame.Instance.HeroMenu.MiniViews)
            if (view.Object.IsActive) count++;
        return count * (card + _grid.Spacing.X) - _grid.Spacing.X + Gap;
    }
}
