namespace Orvik.Qelm.Tasks;

/// <summary>Finds the hero who threatens an enemy the most. Chance decides among equals.</summary>
public sealed class GetEnemyTargetFromThreat : GetEnemyField
{
    /// <summary>For authors; it is always the greatest threat that counts.</summary>
    [Saved] private ThreatMetric _metric = ThreatMetric.Most;

    /// <summary>Whether chance spares those for whom other enemies go, or for whom this one went last.</summary>
    [Saved] private bool _differsFromOthers;

    [Saved, Output] private Parameter<int> _storeResult = new();

    public override string Info => $"Store player with <b>{_metric}</b> threat in {_storeResult}";

    protected override void GetField(SerializedEnemy enemy)
    {
        List<int> candidates = OrvikTools.RandomIndexCollection;
        candidates.Clear();
        int greatest = int.MinValue;
        for (int i = 0; i < GameData.Game.ActivePlayerCount; i++)
        {
            int threat = enemy.ThreatValues[i];
            if (threat > greatest) candidates.Clear();
            if (threat >= greatest) candidates.Add(i);
            greatest = Math.Max(greatest, threat);
        }
        _storeResult.Value = _differsFromOthers
            ? OrvikTools.GetRandomElement(enemy.FindLeastSought(candidates, []))
            : OrvikTools.GetRandomElement(candidates);
    }
}
