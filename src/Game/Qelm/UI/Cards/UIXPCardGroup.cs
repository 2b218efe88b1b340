namespace Orvik.Qelm.UI;

/// <summary>A hero's cards of one kind below their heading; nothing while there are none.</summary>
public sealed class UIXPCardGroup : Component
{
    public Label Header = null!;
    public PrefabPool Pool = null!;
    public string UnlockedKey = "";
    public string LockedKey = "";
    public Color LockedColor;

    public void SyncTo(IEnumerable<XPCardModel> cards, Color heroColor, bool areUnlocked)
    {
        Pool.ReturnAll();
        foreach (XPCardModel card in cards) Pool.SpawnLast<UIXPCardMiniView>().SyncTo(card, heroColor, areUnlocked);
        Object.IsSwitchedOn = Pool.Count > 0;
        Header.Term = areUnlocked ? UnlockedKey : LockedKey;
        Header.Color = areUnlocked ? Color.White : LockedColor;
    }
}
