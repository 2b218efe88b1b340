namespace Orvik.Qelm;

/// <summary>The line of all enemies in play, as small figures.</summary>
public sealed partial class EnemyView : SingletonBehaviour<EnemyView>
{
    private readonly Dictionary<SerializedEnemy, EnemyPreview> _previews = [];

    public EnemyPreview? GetPreview(SerializedEnemy enemy) => _previews.GetValueOrDefault(enemy);
}
