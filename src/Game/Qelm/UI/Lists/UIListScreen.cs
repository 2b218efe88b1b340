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

    /// <summary>
    /// The arrows have a long way from a tile to the buttons beside the list, so Return on the chosen tile leads there.
    /// </summary>
    protected static bool LeadKeysTo(Button button)
    {
        if (EventSystem.Current is not { HasPressedByKey: true } keys || !button.IsUsable) return false;
        // Quick presses must not buy what nobody has read about.
        keys.Offer(button.Object);
        return true;
    }

    /// <summary>When the panel closes, whoever was in it by key goes on in the list.</summary>
    protected void TakeKeysBackTo(UIItemMiniView tile)
    {
        if (EventSystem.Current is { ShowsSelection: true, Selected: { } selected } keys
            && selected.FindAbove<UIDetailPanel>() == PanelItemDetails) keys.Offer(tile.Object);
    }

    /// <summary>Ends a visit to one of the city's places.</summary>
    protected void ReturnToTown()
    {
        if (UIGame.Instance.IsMessageOpen) return;
        PersistentGameObject.Instance.Audio.PlayTownMusicByAct();
        AudioController.Post(AudioConstants.UI_CLICK);
        Hide(tween: true);
        AutoSave.SaveInPassing();
    }
}
