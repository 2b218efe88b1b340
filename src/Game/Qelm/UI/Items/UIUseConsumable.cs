using Orvik.Qelm.UI;

namespace Orvik.Qelm;

/// <summary>
/// Beside a hero's page: leads to the inventory, where whoever has just eaten or used one of the party's consumables says so.
/// A party without any doesn't see it.
/// </summary>
public sealed class UIUseConsumable : Component
{
    public Button ButtonUse = null!;

    private static ConsumableModel? FirstLeft =>
        ProvidedPages.ItemsOf((int)InventoryTabPage.Consumables).OfType<ConsumableModel>().FirstOrDefault();

    public void OnClicked()
    {
        if (FirstLeft is not { } consumable) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.HeroMenu.Hide();
        UIGame.Instance.InventoryDialog.OpenAt(consumable);
    }

    protected override void OnEnabled() => ButtonUse.Object.IsSwitchedOn = FirstLeft != null;
}
