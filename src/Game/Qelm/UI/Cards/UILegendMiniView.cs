namespace Orvik.Qelm.UI;

/// <summary>The card of a legend, which names both its sides.</summary>
public sealed class UILegendMiniView : UIXPCardMiniView
{
    public override void SyncTo(XPCardModel card, Color heroColor, bool isUnlocked)
    {
        base.SyncTo(card, heroColor, isUnlocked);
        SetName(GetLegendName((LegendModel)card, isUnlocked));
    }

    /// <summary>Side A comes first. Once one side is unlocked, the other is struck out.</summary>
    public static string GetLegendName(LegendModel legend, bool isUnlocked)
    {
        string own = OrvikLocalization.Get(legend.KeyName);
        if (UserCollectionManager.GetLegend(legend.FlipId, true) is not { } flip) return own;
        string other = OrvikLocalization.Get(flip.KeyName);
        if (isUnlocked) other = $"<s><color=grey>{other}</color></s>";
        return legend.Id.EndsWith('A') ? $"{own} / {other}" : $"{other} / {own}";
    }

    /// <summary>Takes the finished name, not a key.</summary>
    public override void SetName(string key) => TextName?.Text = key;
}
