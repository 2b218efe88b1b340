/*
 * Shows a set of inventory changes as tiles on a bar that widens and fades in, and shrinks again
 * on closing. SyncTo gets each tile from the callback it is given and only appends to the list, so
 * Reset or Close must have emptied the row before it is filled again. Close hands back the bar's
 * tween, so that the caller can act when it ends.
 */
namespace Orvik.Qelm;

/// <summary>One row of the callout: a bar with a sign and a few tiles.</summary>
public sealed class UICalloutRow : Component
{
    private const int MostTiles = 5;
    private const float BarSeconds = 0.3f;
    private const float NarrowestBar = 0.2f;
    private const float PopSeconds = 0.5f;
    private const float PopPause = 0.2f;
    private const float PopDepth = 100;

    public Graphic BarImage = null!;
    public Label TextGainRemoveSymbol = null!;
    public SceneObject OverflowEllipses = null!;

    /// <summary>How much the bar covers once it has grown.</summary>
    public float BarAlpha = 0.5f;

    private readonly List<UIItemMiniView> _tiles = [];

    public IReadOnlyList<UIItemMiniView> ItemMiniViews => _tiles;

    /// <summary>The tiles' pools take them away.</summary>
    public void Reset()
    {
        Tween.CancelAll(Object);
        _tiles.Clear();
        OverflowEllipses.IsSwitchedOn = Object.IsSwitchedOn = false;
    }

    public void SyncTo(InventoryChange[] changes, bool isGain, Func<InventoryChange, UIItemMiniView?> makeTile)
    {
        Object.IsSwitchedOn = changes.Length > 0;
        TextGainRemoveSymbol.Text = isGain ? "+" : "-";
        TextGainRemoveSymbol.Color = isGain ? DataConstants.COLOR_GAINED_ITEM : DataConstants.COLOR_REMOVED_ITEM;
        AnimateBar(reverse: false);
        // The cut comes before makeTile, so a sixth change takes no tile from a pool. A null from
        // makeTile is dropped and not made up for by a later change.
        foreach (UIItemMiniView tile in changes.Take(MostTiles).Select(makeTile).OfType<UIItemMiniView>())
        {
            _tiles.Add(tile);
            tile.Object.SetParent(Object, keepWorldPlace: false);
            tile.Object.IsSwitchedOn = true;
            // The tile is already counted here: the first waits 0.2 s, the fifth 1 s.
            AnimateMiniView(tile, PopPause * _tiles.Count);
        }
        // Goes by the changes, not by the tiles made: five leave it off, six switch it on.
        OverflowEllipses.IsSwitchedOn = changes.Length > MostTiles;
        OverflowEllipses.MoveToLast();
    }

    /// <summary>Lets the bar shrink without its tiles, which keep their room meanwhile.</summary>
    public Tween Close()
    {
        foreach (UIItemMiniView tile in _tiles)
        {
            // A fade still waiting for its delay would otherwise bring the tile back into sight.
            Tween.CancelAll(tile.Object);
            tile.Reset();
            tile.Get<OpacityGroup>()!.Alpha = 0;
        }
        _tiles.Clear();
        return AnimateBar(reverse: true);
    }

    private Tween AnimateBar(bool reverse)
    {
        Tween.CancelAll(Object);
        ShowBar(reverse ? 1 : 0);
        return Tween.Number(this, reverse ? 1 : 0, reverse ? 0 : 1, BarSeconds, ShowBar).Ease(Curve.OutSine);
    }

    private void ShowBar(float part)
    {
        // Halfway, the bar has 0.6 of its width and half of BarAlpha.
        Transform.LocalScale = new Vector3(float.Lerp(NarrowestBar, 1, part), 1, 1);
        BarImage.Alpha = BarAlpha * part;
    }

    private static void AnimateMiniView(UIItemMiniView tile, float delay)
    {
        LayoutRect picture = tile.ItemImage.Rect;
        Tween.CancelAll(picture.Object);
        // The start state is set at once, because the tweens wait for their delay and the finished
        // picture would show until then.
        picture.LocalScale = new Vector3(1, 0, 1);
        picture.AnchoredPosition = new Vector2(0, -PopDepth);
        Tween.Scale(picture, Vector3.One, PopSeconds).Delay(delay).Ease(Curve.OutBack);
        Tween.MoveAnchored(picture, Vector2.Zero, PopSeconds).Delay(delay).Ease(Curve.OutBack);
        OpacityGroup whole = tile.Get<OpacityGroup>()!;
        whole.Alpha = 0;
        Tween.Alpha(whole, 1, PopSeconds).Delay(delay);
    }
}
