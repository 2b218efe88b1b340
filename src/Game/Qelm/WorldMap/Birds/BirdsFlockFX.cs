/*
 * Fills the map with _flocksOnScreen flocks when enabled and keeps that number up. Each flock gets
 * Replace as its callback: at the end of its way it goes into the pool and another starts from
 * position 0. Disabling pools them all, so enabling again reuses flocks before it copies
 * templates. A flock is in _flocks or in _birdFlocksPool, not in both.
 */
namespace Orvik.Qelm.WorldMap.Birds;

/// <summary>Keeps a few flocks crossing the map: when one has left, the next comes in.</summary>
public sealed class BirdsFlockFX : Component
{
    [Saved] private int _flocksOnScreen = 4;
    [Saved] private FlockConfig _flockConfigs = new();
    [Saved] private List<SceneObject> _birdFlockPrefabs = [];

    private readonly List<BirdsFlock> _flocks = [];
    private readonly List<BirdsFlock> _birdFlocksPool = [];
    private Action<BirdsFlock>? _onFlockLeft;

    public IReadOnlyList<BirdsFlock> Flocks => _flocks;

    public void Show() => _flocks.ForEach(flock => flock.Show());

    public void Hide() => _flocks.ForEach(flock => flock.Hide());

    protected override void OnEnabled() => Prewarm();

    protected override void OnDisabled() => DespawnAllFlocks();

    private void Prewarm()
    {
        // Random positions spread the first flocks over the map, whereas Replace lets later ones
        // enter at the edge.
        for (int i = 0; i < _flocksOnScreen; i++) SpawnRandomBirds(Weather.Random.Float(0, 1));
    }

    private void DespawnAllFlocks()
    {
        while (_flocks.Count > 0) DespawnFlock(_flocks[^1]);
    }

    private void SpawnRandomBirds(float position)
    {
        BirdsFlock flock = GetFlock(Weather.Random.Int(0, _birdFlockPrefabs.Count));
        flock.Init(_flockConfigs, Weather.Random.Float(_flockConfigs.MinRect.Y, _flockConfigs.MaxRect.Y),
            position, _onFlockLeft ??= Replace);
        _flocks.Add(flock);
    }

    private BirdsFlock GetFlock(int index)
    {
        foreach (BirdsFlock idle in _birdFlocksPool)
            if (idle.Index == index && _birdFlocksPool.Remove(idle)) return idle;
        BirdsFlock made = _birdFlockPrefabs[index].Copy(Object).Get<BirdsFlock>()!;
        made.Index = index;
        return made;
    }

    private void Replace(BirdsFlock flock)
    {
        // Despawning first puts the flock into the pool, so the spawn that follows may hand out
        // the same one.
        DespawnFlock(flock);
        SpawnRandomBirds(0);
    }

    private void DespawnFlock(BirdsFlock flock)
    {
        flock.Despawn();
        _flocks.Remove(flock);
        _birdFlocksPool.Add(flock);
    }
}
