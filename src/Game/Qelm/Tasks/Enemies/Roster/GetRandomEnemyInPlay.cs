/*
 * Stores the GUID of a randomly drawn enemy of the current game, or null when the game has no
 * enemies.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Draws an enemy, another one than the excluded if there is any.</summary>
public sealed class GetRandomEnemyInPlay : ActionTask
{
    [Saved] private Parameter<string> _excludeEnemy = new();
    [Saved, Output] private Parameter<string> _result = new();

    public override string Info => $"Store random enemy in <b>{_result}</b>";

    protected override void OnExecute()
    {
        _result.Value = Draw(GameData.Game.Enemies, _excludeEnemy.Value);
        EndAction();
    }

    private static string? Draw(List<SerializedEnemy> enemies, string? excluded)
    {
        if (enemies.Count == 0) return null;
        // A lone enemy that is excluded has to leave here, with its own GUID as the result: the
        // loop below would draw it again without end.
        if (enemies.Count == 1 && enemies[0].GUID == excluded)
        {
            OrvikDebug.LogError("GetRandomEnemyInPlay - Only enemy is play is the excluded one");
            return excluded;
        }
        string drawn;
        do drawn = OrvikTools.GetRandomElement(enemies)!.GUID;
        while (drawn == excluded);
        return drawn;
    }
}
