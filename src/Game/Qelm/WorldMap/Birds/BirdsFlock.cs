/*
 * Carries a group of birds across a band and calls back at the end of the way. Init draws speed,
 * direction, height and birds; OnUpdate then advances _currentPosition, from which
 * SetNormalizedPosition works out the place. Despawn moves the birds into the flock's own pool,
 * where the next Init looks before it copies a template. While the flock is hidden, _isPlaying
 * halts the flight, and Show resumes it from the same position.
 */
namespace Orvik.Qelm.WorldMap.Birds;

/// <summary>A few birds on their way across the map.</summary>
public sealed class BirdsFlock : Component
{
    private const float FadeSeconds = 0.5f;

    /// <summary>So much faster the nearest flocks seem than the farthest.</summary>
    private const float NearSpeed = 1.5f;

    [Saved] private List<SceneObject> _birdPrefabs = [];
    [Saved] private List<SceneObject> _birdSpawnPoints = [];
    [Saved] private int _minNumberOfBirds = 1;

    /// <summary>One more than there ever are.</summary>
    [Saved] private int _maxNumberOfBirds = 5;

    private readonly List<BirdController> _birds = [];
    private readonly List<BirdController> _birdsPool = [];
    private FlockConfig _configs = new();
    private float _currentSpeed, _currentPosition, _positionY, _currentHeight;
    private bool _isPlaying;
    private Action<BirdsFlock>? _onCompleteCallback;

    /// <summary>The template that it was made from.</summary>
    public int Index { get; set; }

    /// <summary>1 to the right, -1 to the left.</summary>
    public float Direction { get; private set; } = 1;

    public IReadOnlyList<BirdController> Birds => _birds;

    /// <param name="normalizedPosition">How much of the way lies behind it, from 0 to 1.</param>
    public void Init(FlockConfig config, float posY, float normalizedPosition, Action<BirdsFlock> onComplete)
    {
        (_configs, _positionY, _onCompleteCallback) = (config, posY, onComplete);
        // 0 at the lower edge and 1 at the upper; a band without height counts as 0, which avoids
        // dividing by zero. With Y from -60 to 60, posY 30 gives 90 / 120 = 0.75, hence a speed
        // factor of 1.125 and, for sizes from 1.2 to 0.5, a size of 0.675.
        float band = config.MaxRect.Y - config.MinRect.Y, far = band == 0 ? 0 : Numbers.Clamp((posY - config.MinRect.Y) / band, 0, 1);
        _currentSpeed = Weather.Random.Float(config.MinSpeed, config.MaxSpeed) * float.Lerp(NearSpeed, 1, far);
        Direction = Weather.Random.Float(-1, 1) >= 0 ? 1 : -1;
        _currentHeight = Weather.Random.Float(config.MinHeight, config.MaxHeight);
        float size = float.Lerp(config.MaxParallaxSizeMultiplier, config.MinParallaxSizeMultiplier, far);
        // A negative X scale mirrors the flock when it flies left.
        Transform.LocalScale = new Vector3(size * Direction, size, size);
        SetNormalizedPosition(normalizedPosition);
        Object.IsSwitchedOn = true;
        SpawnBirds();
        _isPlaying = true;
    }

    public void SetNormalizedPosition(float position)
    {
        _currentPosition = Numbers.Clamp(position, 0, 1);
        // Leftward flight mirrors the way about x = 0: for -80 to 80 at 0.25, a flock bound right
        // is at -40, one bound left at 40.
        float x = Direction * float.Lerp(_configs.MinRect.X, _configs.MaxRect.X, _currentPosition);
        Transform.LocalPosition = new Vector3(x, _positionY, _currentHeight);
    }

    public void Show() => Fade(isShown: true);

    public void Hide() => Fade(isShown: false);

    public void Despawn()
    {
        foreach (BirdController bird in _birds) bird.Object.IsSwitchedOn = false;
        _birdsPool.AddRange(_birds);
        _birds.Clear();
        Object.IsSwitchedOn = false;
    }

    protected override void OnUpdate()
    {
        float width = _configs.MaxRect.X - _configs.MinRect.X;
        if (!_isPlaying || width <= 0) return;
        // Speed is in map units a second, position a share of the width: speed 4 over a width of
        // 160 adds 0.025 a second.
        SetNormalizedPosition(_currentPosition + _currentSpeed * Clock.AmbientFrameTime / width);
        // The callback may despawn this flock and start it anew from the pool before it returns,
        // so nothing after it may rely on the old flight.
        if (_currentPosition >= 1) _onCompleteCallback?.Invoke(this);
    }

    private void Fade(bool isShown)
    {
        _isPlaying = isShown;
        foreach (BirdController bird in _birds) Tween.Alpha(bird.Body, isShown ? 1 : 0, FadeSeconds);
    }

    /// <summary>The points that have been drawn move to the front, so none is drawn twice.</summary>
    private void SpawnBirds()
    {
        // Capped at the number of points, since each bird needs one to itself.
        int count = Math.Min(Weather.Random.Int(_minNumberOfBirds, _maxNumberOfBirds), _birdSpawnPoints.Count);
        for (int i = 0; i < count; i++)
        {
            int drawn = Weather.Random.Int(i, _birdSpawnPoints.Count);
            (_birdSpawnPoints[i], _birdSpawnPoints[drawn]) = (_birdSpawnPoints[drawn], _birdSpawnPoints[i]);
            BirdController bird = GetBird(Weather.Random.Int(0, _birdPrefabs.Count));
            bird.Object.SetParent(_birdSpawnPoints[i], keepWorldPlace: false);
            bird.Init();
            _birds.Add(bird);
        }
    }

    private BirdController GetBird(int index)
    {
        // Removing inside the loop works only because the method returns at once, before the
        // enumerator moves on.
        foreach (BirdController idle in _birdsPool)
            if (idle.Index == index && _birdsPool.Remove(idle)) return idle;
        BirdController made = _birdPrefabs[index].Copy(Object).Get<BirdController>()!;
        made.Index = index;
        return made;
    }
}
