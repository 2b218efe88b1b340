/*
 * Goes once through the enemies in play, keeps the best one so far, and stores its GUID and its
 * value.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Finds the enemy that has the most or the least of something; the first of equals.</summary>
public sealed class GetEnemyWithMinMaxIntField : ActionTask
{
    [Saved] private SerializedEnemy.IntFields _field = SerializedEnemy.IntFields.Health;
    [Saved] private MinMaxChoice _minMax = MinMaxChoice.Max;
    [Saved, Output] private Parameter<int> _resultInt = new();
    [Saved, Output] private Parameter<string> _resultGUID = new();

    public override string Info => $"Find enemy with the <b>{(_minMax == MinMaxChoice.Max ? "Highest" : "Lowest")}</b> <b>{_field}</b>";

    protected override void OnExecute()
    {
        SerializedEnemy? best = null;
        // Starts at the worst possible number, so that any value better than this extreme takes
        // the lead.
        int bestValue = _minMax == MinMaxChoice.Max ? int.MinValue : int.MaxValue;
        foreach (SerializedEnemy enemy in GameData.Game.Enemies)
        {
            int value = SerializedEnemy.GetIntField(enemy, _field);
            // The strict comparison keeps the first of equals: for Max with 4, 7 and 7, the second
            // enemy stays the best.
            if (_minMax == MinMaxChoice.Max ? value > bestValue : value < bestValue) (best, bestValue) = (enemy, value);
        }
        _resultGUID.Value = best?.GUID;
        // With no enemies the GUID is null and this is still the starting number, int.MinValue for
        // Max.
        _resultInt.Value = bestValue;
        EndAction();
    }

    public enum MinMaxChoice
    {
        Max = 0,
        Min = 1
    }
}
