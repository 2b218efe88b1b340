/*
 * Adds the GUIDs of the enemies in play whose chosen field equals the wanted value to the list in
 * the variable, and stores the new length. The field type decides which pair of field and value is
 * read, and the other pairs have no effect.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Collects the enemies with a certain value. Those that the list held before stay in it.</summary>
public sealed class FilterEnemies : ActionTask
{
    [Saved] private Parameter<SerializedEnemy.SeralizeEnemyFieldTypes> _fieldType = new();
    [Saved] private Parameter<SerializedEnemy.IntFields> _intField = new();
    [Saved] private Parameter<SerializedEnemy.BoolFields> _boolField = new();
    [Saved] private Parameter<SerializedEnemy.StringFields> _stringField = new();
    [Saved] private Parameter<int> _integerFilterValue = new();
    [Saved] private Parameter<bool> _boolFilterValue = new();
    [Saved] private Parameter<string> _stringFilterValue = new();
    [Saved, Output] private Parameter<List<string>> _matchingEnemies = new();
    [Saved, Output] private Parameter<int> _matchingEnemyCount = new();

    protected override void OnExecute()
    {
        // A null list counts as empty. Old entries aren't compared with new ones, so a GUID that
        // is already listed and matches again is listed twice.
        List<string> matching = [.. _matchingEnemies.Value ?? []];
        matching.AddRange(GameData.Game.Enemies.Where(Matches).Select(enemy => enemy.GUID));
        // A new list, so that a step back finds the old one as it was.
        _matchingEnemies.Value = matching;
        // Counts the whole list, old entries included: 2 held before and 3 matches give 5.
        _matchingEnemyCount.Value = matching.Count;
        EndAction();
    }

    /// <summary>
    /// A field type other than these three matches nobody, so the list keeps its entries and gains
    /// none.
    /// </summary>
    private bool Matches(SerializedEnemy enemy) => _fieldType.Value switch
    {
        SerializedEnemy.SeralizeEnemyFieldTypes.Integer =>
            SerializedEnemy.GetIntField(enemy, _intField.Value) == _integerFilterValue.Value,
        SerializedEnemy.SeralizeEnemyFieldTypes.Boolean =>
            SerializedEnemy.GetBoolField(enemy, _boolField.Value) == _boolFilterValue.Value,
        SerializedEnemy.SeralizeEnemyFieldTypes.String =>
            SerializedEnemy.GetStringField(enemy, _stringField.Value) == _stringFilterValue.Value,
        _ => false
    };
}
