namespace Orvik.Qelm;

/// <summary>
/// On a hero's page: leads to the inventory, where whoever has just eaten or used one of the party's consumables says so, or takes
/// it back. A party without any doesn't see it.
/// </summary>
public sealed class UIUseConsumable : Component
{
    public Button ButtonUse = null!;

    /// <summary>One that is left, if there is any.</summary>
    private static ConsumableModel? Next => GameData.Game.GetOwnedConsumables().Concat(GameData.Game.QuestConsumables)
        .Select(held => held.Model).OfType<ConsumableModel>().MaxBy(kind => GameData.Game.CountLeft(kind) > 0);

    public void OnClicked()
    {
        if (Next is not { } consumable) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.HeroMenu.Hide();
        UIGame.Instance.InventoryDialog.OpenAt(consumable);
    }

    protected override void OnEnabled() => ButtonUse.Object.IsSwitchedOn = Next != null;
}
