namespace Orvik.Qelm;

/// <summary>The line of all enemies in play, as small figures.</summary>
public sealed partial class EnemyView : SingletonBehaviour<EnemyView>
{
    public SceneObject? PreviewPoolsParent;

    private readonly Dictionary<SerializedEnemy, EnemyPreview> _previews = [];

    /// <summary>The figures for the line, by kind.</summary>
    public Dictionary<EnemyTypes, PrefabPool> EnemyPreviewPools { get; } = [];

    public EnemyPreview? GetPreview(SerializedEnemy enemy) => _previews.GetValueOrDefault(enemy);

    public void SyncTo(List<SerializedEnemy>? enemies) { }

    public void AddPreview(SerializedEnemy enemy) { }

    public void RemovePreview(SerializedEnemy enemy) { }
}
