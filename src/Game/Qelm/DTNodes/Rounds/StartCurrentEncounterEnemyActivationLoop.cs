namespace Orvik.Qelm;

/// <summary>Lets the enemies act, in the order of their initiative.</summary>
public sealed class StartCurrentEncounterEnemyActivationLoop : StartCurrentEncounterTree
{
    protected override string TreeName => "enemy activation loop";

    protected override DialogueTreeController? GetTree(GameEncounter encounter) => encounter.EnemyAttackLoop;

    protected override void Prepare(SerializedGame game) => game.SortEnemies();
}
