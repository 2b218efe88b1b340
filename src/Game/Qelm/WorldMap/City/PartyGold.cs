namespace Orvik.Qelm.WorldMap;

/// <summary>Shows what the party has to spend, whatever changes it: the shop, a feat or an event in the street.</summary>
public sealed class PartyGold : Component
{
    public Label Text = null!;

    private int _shown = -1;

    protected override void OnUpdate()
    {
        if (GameData.Current is not { } game || game.Gold == _shown) return;
        _shown = game.Gold;
        Text.Text = OrvikTools.GetNumeralString(_shown);
    }
}
