namespace Orvik.Qelm;

/// <summary>
/// On a hero's page: leads to the inventory, where whoever has just eaten or used one of the party's consumables says so. A party
/// that has none left doesn't see it, and takes a mark back in the inventory.
/// </summary>
public sealed class UIUseConsumable : Component
{
    public Button ButtonUse = null!;

    private static ConsumableModel[] KindsLeft => [.. GameData.Game.GetOwnedConsumables().Concat(GameData.Game.QuestConsumables)
        .Select(held => held.Model).OfType<ConsumableModel>().Distinct().Where(kind => GameData.Game.CountLeft(kind) > 0)];

    /// <summary>Chooses only where there is no choice, or players would mark what happened to be chosen.</summary>
    public void OnClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.HeroMenu.Hide();
        if (KindsLeft is [var only]) UIGame.Instance.InventoryDialog.OpenAt(only);
        else UIGame.Instance.InventoryDialog.OpenAtConsumables();
    }

    protected override void OnEnabled() => ButtonUse.Object.IsSwitchedOn = KindsLeft.Length > 0;
}
