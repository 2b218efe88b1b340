/*
 * Lists gains and losses in up to two rows of clickable tiles, and on closing animates copies of
 * them while the bars shrink. SyncTo clears everything and lets the rows call MakeTile, which
 * draws on the item pool or the recipe pool. CloseCallout starts the copies and the bars together,
 * then resets and switches off once a bar has shrunk. The copies have a pool of their own that
 * Reset leaves alone, so they can finish their flight afterwards.
 */
namespace Orvik.Qelm;

/// <summary>Tells what a reward has changed in the party's bags. When it closes, the things fly there.</summary>
public sealed class UIInventoryChangedCallout : Component, IHubPart
{
    private const float FlightSeconds = 0.3f;
    private const float FlightPause = 0.1f;

    /// <summary>What was gained; or what was removed, when nothing is said of gains.</summary>
    public UICalloutRow ParentItemMiniViews0 = null!;

    public UICalloutRow ParentItemMiniViews1 = null!;
    public PrefabPool PoolItemMiniViews = null!;
    public PrefabPool PoolRecipeMiniViews = null!;

    [Saved] private PrefabPool _animationPool = null!;

    /// <summary>The button that leads to the bags.</summary>
    public static Transform InventoryTransform => UIGame.Instance.PartyMenu.Button.Transform;

    public void ResetForScene(UIScene scene)
    {
        Reset();
        Object.IsSwitchedOn = false;
    }

    /// <summary>Fills the rows. The caller switches the callout on.</summary>
    public void SyncTo(InventoryChange[]? gained, InventoryChange[]? removed)
    {
        Reset();
        // Null and empty differ: an empty gained array still claims this row, which stays off, and
        // removals go to the second one. With gained null, removals stand here with a minus sign.
        if ((gained ?? removed) is { } first) ParentItemMiniViews0.SyncTo(first, isGain: gained != null, MakeTile);
        if (gained != null && removed != null) ParentItemMiniViews1.SyncTo(removed, isGain: false, MakeTile);
    }

    public void CloseCallout()
    {
        // Both rows begin to close in this statement. Their bars take equally long, so the end of
        // one tween serves for both.
        Tween? first = Close(ParentItemMiniViews0, AnimateAddLoot), second = Close(ParentItemMiniViews1, AnimateRemoveLoot);
        (first ?? second)?.Then(() =>
        {
            Reset();
            Object.IsSwitchedOn = false;
        });
    }

    public void Reset()
    {
        PoolItemMiniViews.ReturnTiles();
        PoolRecipeMiniViews.ReturnTiles();
        ParentItemMiniViews0.Reset();
        ParentItemMiniViews1.Reset();
    }

    private UIItemMiniView? MakeTile(InventoryChange change)
    {
        PrefabPool pool = change.Item is RecipeModel ? PoolRecipeMiniViews : PoolItemMiniViews;
        if (pool.Spawn<UIItemMiniView>(active: false) is not { } tile) return null;
        tile.SyncTo(change.Item, change.Qty, showCheckmark: false, showSellPrice: false, disableButton: false);
        // ReturnTiles has to drop this listener again, or a reused tile would report one click
        // several times.
        tile.Clicked += OnItemSelected;
        return tile;
    }

    private Tween? Close(UICalloutRow row, Func<UIFlyingItem, float, Tween> animate)
    {
        if (row.ItemMiniViews.Count == 0) return null;
        // The copies must be lifted before row.Close, which resets the tiles and empties the list.
        // The third starts after 0.2 s. With five, the last lands after 0.7 s, well after the
        // bar's 0.3 s.
        foreach ((int index, UIItemMiniView tile) in row.ItemMiniViews.Index())
            if (InstantiateCopy(tile) is { } copy) animate(copy, FlightPause * index).Then(() => _animationPool.Return(copy.Object));
        return row.Close();
    }

    /// <summary>The copy lies beside the callout, which is switched off before the last flight ends.</summary>
    private UIFlyingItem? InstantiateCopy(UIItemMiniView tile)
    {
        if (_animationPool.Spawn<UIFlyingItem>(active: false) is not { } copy) return null;
        copy.Object.SetParent(Object.Parent, keepWorldPlace: false);
        copy.LiftFrom(tile);
        return copy;
    }

    private static Tween AnimateAddLoot(UIFlyingItem copy, float delay) =>
        copy.FlyTo(InventoryTransform.Position, endScale: 0, FlightSeconds, delay);

    private static Tween AnimateRemoveLoot(UIFlyingItem copy, float delay) => copy.SpinAway(FlightSeconds, delay);

    private void OnItemSelected(IItemDetails details, Vector3 position)
    {
        // An experience card leads to its hero's dialog, everything else to the bags with that
        // entry chosen if it has a tile there.
        if (details is XPCardDetails card)
        {
            UIGame.Instance.HeroDialog.SyncTo(GameData.Game.PartyFirst, card.Hero);
            return;
        }
        UIGame.Instance.InventoryDialog.OpenAt(details);
    }
}
