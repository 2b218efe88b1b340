/*
 * Applies an arithmetic operation to one number of a hero and writes the result only when it
 * differs, which also spares the display a needless update.
 */
namespace Orvik.Qelm.Tasks;

public sealed class SetPlayerIntField : SetPlayerField
{
    [Saved] private SerializedPlayer.IntFields _field = SerializedPlayer.IntFields.HealthState;
    [Saved] private ArithmeticOperation _operation = ArithmeticOperation.Set;
    [Saved] private Parameter<int> _value = new();

    public override string Info => $"Player {_field} {_operation.Symbol()} {_value}";

    protected override bool SetField(SerializedPlayer player)
    {
        if (_value.IsNone) return false;
        int current = SerializedPlayer.GetIntField(player, _field);
        int result = _operation.Apply(current, _value.Value);
        if (result == current) return false;
        SerializedPlayer.SetIntField(player, _field, result);
        return true;
    }

    protected override void UpdateUI(SerializedPlayer player)
    {
        // Of the fields, only HealthState is passed on to the hero menu. Without an initialized
        // UIGame or a view at the hero's index, the number still changes, just unseen.
        if (_field == SerializedPlayer.IntFields.HealthState && UIGame.IsInitialized)
            UIGame.Instance.HeroMenu.MiniViews.ElementAtOrDefault(player.Index)?.SetHeroHealth(player.HealthState);
    }
}
