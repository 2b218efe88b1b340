using System.Globalization;

namespace Orvik.Qelm.Tasks;

/// <summary>Changes a number of the campaign. The two fields that are sets of traits take the bit operation.</summary>
public sealed class SetGameIntField : ActionTask
{
    [Saved] private SerializedGame.IntFields _field = SerializedGame.IntFields.EncounterIndex;
    [Saved] private ArithmeticOperation _operation = ArithmeticOperation.Set;
    [Saved] private BitOperation _binaryOperation = BitOperation.Or;
    [Saved] private Parameter<int> _value = new();

    public override string Info => $"Game {_field} {_operation.Symbol()} {_value}";

    private bool IsSetOfTraits =>
        _field is SerializedGame.IntFields.ExcludedEnemyMechanicalTraits or SerializedGame.IntFields.ExcludedEnemyThemeTraits;

    protected override void OnExecute()
    {
        if (!_value.IsNone) SetField(GameData.Game);
        EndAction();
    }

    private void SetField(SerializedGame game)
    {
        int current = SerializedGame.GetIntField(game, _field);
        int result = IsSetOfTraits ? _binaryOperation.Apply(current, _value.Value) : _operation.Apply(current, _value.Value);
        if (result == current) return;
        GameData.Instance.SetDirty();
        SerializedGame.SetIntField(game, _field, result);
        if (_field == SerializedGame.IntFields.Gold && GameSceneController.IsInitialized) TellGold(game, game.Gold - current);
    }

    /// <summary>The board doesn't show the purse.</summary>
    private static void TellGold(SerializedGame game, int change)
    {
        int held = game.Gold;
        string news = OrvikLocalization.Format("UI_GOLD_CHANGED", change.ToString("+0;−0", CultureInfo.InvariantCulture), held);
        // Beside the board, it is told with the payment. Later, it would seem to belong to what came next.
        bool isBesideBoard = UIGame.Instance is { StoryMessageDialog.IsVisible: false, HeroAttackDialog.IsVisible: false };
        NewsTiming timing = isBesideBoard ? NewsTiming.AtOnce : NewsTiming.AfterStory;
        UIGame.Instance.ShowNotification(news, timing, () => game.Gold == held);
    }
}
