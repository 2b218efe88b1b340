namespace Orvik.Qelm;

/// <summary>
/// On a hero's page: leads to the inventory, where whoever has just eaten or used one of the party's consumables says so, or takes
/// it back. A party without any doesn't see it.
/// </summary>
public sealed class UIUseConsumable : Component
{
    public Button ButtonUse = null!;

    /// <summary>Of which most are left, since that is most likely what was used.</summary>
    private static ConsumableModel? Next => GameData.Game.GetOwnedConsumables().Concat(GameData.Game.QuestConsumables)
        .Select(held => held.Model).OfType<ConsumableModel>().MaxBy(GameData.Game.CountLeft);

    public void OnClicked()
    {
        if (Next is not { } consumable) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.HeroMenu.Hide();
        UIGame.Instance.InventoryDialog.OpenAt(consumable);
    }

    protected override void OnEnabled() => ButtonUse.Object.IsSwitchedOn = Next != null;
}
