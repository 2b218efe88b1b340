namespace Orvik.Qelm;

/// <summary>
/// On a hero's page: leads to the inventory, where whoever has just eaten or used one of the party's consumables says so, or takes
/// it back. A party without any doesn't see it.
/// </summary>
public sealed class UIUseConsumable : Component
{
    public Button ButtonUse = null!;

    private static ConsumableModel[] Kinds => [.. GameData.Game.GetOwnedConsumables().Concat(GameData.Game.QuestConsumables)
        .Select(held => held.Model).OfType<ConsumableModel>().Distinct()];

    /// <summary>Chooses only where there is no choice, or players would mark what happened to be chosen.</summary>
    public void OnClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.HeroMenu.Hide();
        ConsumableModel[] left = Array.FindAll(Kinds, kind => GameData.Game.CountLeft(kind) > 0);
        if ((left.Length > 0 ? left : Kinds) is [var only]) UIGame.Instance.InventoryDialog.OpenAt(only);
        else UIGame.Instance.InventoryDialog.OpenAtConsumables();
    }

    protected override void OnEnabled() => ButtonUse.Object.IsSwitchedOn = Kinds.Length > 0;
}
