namespace Orvik.Qelm;

/// <summary>The party's gold and materials at the head of a screen.</summary>
public sealed class UIPurse : Component
{
    private const float CountSeconds = 0.5f;

    public Label TextGold = null!;
    public Transform CoinIcon = null!;

    /// <summary>Lies in a row, and has a small tile for each material.</summary>
    public PrefabPool PoolMaterials = null!;

    private int _shown;
    private Color? _ownColor;

    public void SyncTo()
    {
        StopCounting();
        SetGoldAmount(GameData.Game.Gold);
        SyncMaterials();
    }

    /// <summary>Counts up or down to what the party has now, so that players see what they gained or paid.</summary>
    public void CountToGold()
    {
        int gold = GameData.Game.Gold;
        Color own = StopCounting(), tint = gold > _shown ? DataConstants.COLOR_GAINED_ITEM : DataConstants.COLOR_REMOVED_ITEM;
        Tween.Number(TextGold, _shown, gold, CountSeconds, value => SetGoldAmount((int)MathF.Round(value))).Ease(Curve.OutSine);
        Tween.Color(TextGold, tint, own, CountSeconds, color => TextGold.Color = color);
        SyncMaterials();
    }

    private void SetGoldAmount(int gold)
    {
        _shown = gold;
        TextGold.Text = OrvikTools.GetNumeralString(gold);
    }

    /// <summary>Gives the label its own colour back, whatever tint a count had reached.</summary>
    private Color StopCounting()
    {
        Tween.CancelAll(TextGold.Object);
        return TextGold.Color = _ownColor ??= TextGold.Color;
    }

    /// <summary>Only what the party has: a row of zeros under signs that nobody knows yet says nothing.</summary>
    private void SyncMaterials()
    {
        PoolMaterials.ReturnAll();
        foreach (CraftingMaterialModel material in UserCollectionManager.GetCraftingMaterials(true).OrderBy(each => each.MaterialType))
        {
            int held = GameData.Game.GetCraftingMaterialAmount(material);
            if (held > 0) PoolMaterials.SpawnLast<UIItemCount>().SyncTo(material, held, isEnough: true);
        }
    }
}
