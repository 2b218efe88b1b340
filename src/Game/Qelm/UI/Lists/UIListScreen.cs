namespace Orvik.Qelm;

/// <summary>A screen with the party's purse, a list of tiles, and a panel for the chosen one.</summary>
public abstract class UIListScreen : UIDialogAlpha
{
    public UIPurse Purse = null!;
    public UIDetailPanel PanelItemDetails = null!;

    /// <summary>The light around the chosen tile. It lies inside that tile, so that it scrolls along.</summary>
    public Panel ItemHighlight = null!;

    public void SetItemDescriptionVisibility(bool visible, bool tween) => PanelItemDetails.SetVisibility(visible, tween);

    /// <summary>Builds the list anew, with nothing chosen.</summary>
    public abstract void Rebuild();

    protected override void OnEnabled() => PersistentGameObject.Instance.LanguageSwitched += Rebuild;

    protected override void OnDisabled()
    {
        if (PersistentGameObject.IsInitialized) PersistentGameObject.Instance.LanguageSwitched -= Rebuild;
    }

    protected void MoveHighlight(UIItemMiniView tile)
    {
        ItemHighlight.Object.SetParent(tile.Object, keepWorldPlace: false);
        ItemHighlight.Object.MoveToFirst();
        ItemHighlight.Detail = tile.ViewButton?.Style ?? "";
        ItemHighlight.Object.IsSwitchedOn = true;
        tile.Object.FindAbove<ScrollView>()?.BringIntoView(tile.RectTransform);
    }

    protected void ResetHighlight()
    {
        ItemHighlight.Object.IsSwitchedOn = false;
        ItemHighlight.Object.SetParent(Object, keepWorldPlace: false);
    }

    /// <summary>Ends a visit to one of the city's places.</summary>
    protected void ReturnToTown()
    {
        if (UIGame.Instance.IsMessageOpen) return;
        PersistentGameObject.Instance.Audio.PlayTownMusicByAct();
        AudioController.Post(AudioConstants.UI_CLICK);
        Hide(tween: true);
    }
}
