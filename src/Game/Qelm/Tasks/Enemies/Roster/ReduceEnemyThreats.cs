namespace Orvik.Qelm.Tasks;

/// <summary>Lets every enemy forget half of what it holds against the heroes.</summary>
public sealed class ReduceEnemyThreats : ForEachEnemyTaskBase
{
    protected override void PerformTask(SerializedEnemy enemy)
    {
        for (int i = 0; i < GameData.Game.ActivePlayerCount; i++) enemy.ThreatValues[i] /= 2;
    }
}
