namespace Orvik.Qelm;

/// <summary>The menu behind the party's sign: inventory, feats and skills.</summary>
public sealed class UIPartyMenu : UISubmenu
{
    public Button ButtonFeats = null!;

    /// <summary>Glows while a hero can choose a new feat.</summary>
    public UIGlowGroup FeatsGlowGroup = null!;

    public void OnInventoryButtonClicked()
    {
        if (!TakePress()) return;
        Hub.InventoryDialog.Reset(resetPosition: true);
        Hub.InventoryDialog.SyncTo();
        ShowScreen(Hub.InventoryDialog);
    }

    public void OnFeatsButtonClicked()
    {
        if (!TakePress()) return;
        Hub.FeatsDialog.SyncTo(GameData.Game.FeatProgresses, completedTab: false);
        ShowScreen(Hub.FeatsDialog);
    }

    public void OnSkillsButtonClicked()
    {
        if (!TakePress()) return;
        Hub.HeroDialog.SyncTo(GameData.Game.AllPlayers, HeroEnum.Tessaly);
        Hub.HeroMenu.SetContentVisibility(false);
    }

    protected override void RefreshEntries() =>
        ButtonFeats.Interactable = GameData.Game.FeatProgresses.Count > 0 || GameData.Game.RealCompletedFeats.Count > 0;
}
