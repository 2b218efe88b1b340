namespace Orvik.Qelm;

/// <summary>The line-up of all enemies in play, as small figures in two rows.</summary>
public sealed class EnemyView : SingletonBehaviour<EnemyView>
{
    private const int RowLength = 3;
    private const int SlotsOfBothRows = 2 * RowLength;
    private const float LabelsInFront = 2.1f, Tallest = 1.4f, TallestLarge = 2.1f, CloseUpSide = 1.6f, CloseUpFront = 2.4f;

    public SceneObject? PreviewPoolsParent;
    public int RowSpacing = 2;
    public int ColumnSpacing = 2;

    private readonly List<EnemyPreview> _curPreviews = new(8);

    /// <summary>The figures for the line-up, by kind.</summary>
    public Dictionary<EnemyTypes, PrefabPool> EnemyPreviewPools { get; } = [];

    /// <summary>The one enemy that the players look at; null while they look at all.</summary>
    public SerializedEnemy? CloseUp
    {
        get;
        set
        {
            field = value;
            ShowFigures();
        }
    }

    /// <summary>
    /// The room that the figures and their labels take in the world, that of a full row at least; in a close-up, that of one figure.
    /// </summary>
    public Box Bounds
    {
        get
        {
            if (FigureInCloseUp is { } figure)
            {
                Vector3 place = figure.Transform.Position;
                return new Box(place - new Vector3(CloseUpSide, 0, CloseUpFront), place + new Vector3(CloseUpSide, HeightOf(figure), 0));
            }
            Vector3 last = new(RowSpacing * (RowLength - 1), 0, 0);
            foreach (EnemyPreview preview in _curPreviews) last = Vector3.Max(last, preview.Transform.LocalPosition);
            float side = last.X / 2 + RowSpacing / 2f, height = Tallest;
            // Whoever stands in front reaches no higher in the picture.
            foreach (EnemyPreview preview in _curPreviews)
                if (preview.Transform.LocalPosition.Z == last.Z) height = MathF.Max(height, HeightOf(preview));
            return new Box(Transform.Position - new Vector3(side, 0, LabelsInFront),
                Transform.Position + new Vector3(side, height, last.Z));
        }
    }

    /// <summary>Undo replaces the records of enemies, but not their ids.</summary>
    private EnemyPreview? FigureInCloseUp =>
        CloseUp is { } enemy ? _curPreviews.Find(preview => preview.Enemy?.GUID == enemy.GUID) : null;

    private static float HeightOf(EnemyPreview figure) => figure.Size == EnemySize.OneByOne ? Tallest : TallestLarge;

    /// <summary>Shows these enemies; without a list, all of the game.</summary>
    public void SyncTo(List<SerializedEnemy>? enemies)
    {
        enemies ??= GameData.Current?.Enemies ?? [];
        RemoveAll();
        foreach (SerializedEnemy enemy in enemies) AddPreview(enemy);
    }

    public void RemoveAll()
    {
        foreach (EnemyPreview preview in _curPreviews) preview.Reset();
        _curPreviews.Clear();
        foreach (PrefabPool pool in EnemyPreviewPools.Values) pool.ReturnAll();
    }

    public void AddPreview(SerializedEnemy enemy)
    {
        if (enemy.Model is not { } model) return;
        if (!EnemyPreviewPools.TryGetValue(model.Type, out PrefabPool? pool))
        {
            OrvikDebug.Log($"No Enemy Preview Pool for {model.Type}");
            return;
        }
        if (pool.Spawn<EnemyPreview>(active: false) is not { } preview) return;
        preview.Transform.LocalPosition = GetLocalPosition(_curPreviews.Count);
        preview.SyncTo(enemy);
        preview.SetColor(enemy.PlasticId);
        if (preview.Collider.Exists())
            preview.Collider.Enabled = GameSceneController.IsInitialized && GameSceneController.Instance.View == GameView.Enemy;
        _curPreviews.Add(preview);
        Arrange();
    }

    public void RemovePreview(SerializedEnemy enemy)
    {
        int index = IndexOf(enemy);
        if (index < 0) return;
        for (int later = _curPreviews.Count - 1; later > index; later--)
            _curPreviews[later].Transform.LocalPosition = _curPreviews[later - 1].Transform.LocalPosition;
        EnemyPreview preview = _curPreviews[index];
        if (enemy.Model is { } model && EnemyPreviewPools.TryGetValue(model.Type, out PrefabPool? pool)) pool.Return(preview.Object);
        _curPreviews.RemoveAt(index);
        Arrange();
    }

    private void Arrange()
    {
        ShowFigures();
        CenterPreviewsPosition();
        SwapBigPreviewPositions();
        CenterSecondRow();
        if (FigureInCloseUp is { } figure && GameSceneController.IsInitialized && GameSceneController.Instance.View == GameView.Enemy)
            GameSceneController.Instance.CameraEncounter.FocusOn(figure.Transform.Position, duration: 0);
    }

    /// <summary>In a close-up the others would stand half behind the panels, and some look just like the one that is meant.</summary>
    private void ShowFigures()
    {
        EnemyPreview? only = FigureInCloseUp;
        foreach (EnemyPreview preview in _curPreviews) preview.Object.IsSwitchedOn = only == null || preview == only;
    }

    /// <summary>Three in front, three behind them, and so on to the right.</summary>
    public Vector3 GetLocalPosition(int index) => new(
        RowSpacing * (index % RowLength + index / SlotsOfBothRows * RowLength),
        Transform.Position.Y,
        ColumnSpacing * (index / RowLength % 2));

    public void CenterPreviewsPosition()
    {
        if (!PreviewPoolsParent.Exists()) return;
        float width = _curPreviews.Select(preview => preview.Transform.LocalPosition.X).Append(0).Max();
        PreviewPoolsParent.Transform.LocalPosition = new Vector3(-width / 2, 0, 0);
    }

    /// <summary>Lets large ones stand behind the small ones that they would hide.</summary>
    public void SwapBigPreviewPositions()
    {
        for (int slot = 0; slot + RowLength < _curPreviews.Count; slot++)
        {
            EnemyPreview big = _curPreviews[slot], behind = _curPreviews[slot + RowLength];
            if (big.Size == EnemySize.OneByOne || slot % SlotsOfBothRows >= RowLength) continue;
            if (big.Size < behind.Size) return;
            (_curPreviews[slot], _curPreviews[slot + RowLength]) = (behind, big);
            (big.Transform.LocalPosition, behind.Transform.LocalPosition) = (behind.Transform.LocalPosition, big.Transform.LocalPosition);
        }
    }

    /// <summary>One or two behind a full row stand in its middle. In a corner, they would seem to have been forgotten.</summary>
    private void CenterSecondRow()
    {
        int behind = _curPreviews.Count - RowLength;
        float shift = behind is > 0 and < RowLength ? RowSpacing * (RowLength - behind) / 2f : 0;
        // One alone would stand right behind the middle, where a large one hides it.
        if (behind == 1 && _curPreviews[RowLength / 2].Size != EnemySize.OneByOne) shift = 0;
        for (int slot = 0; slot < _curPreviews.Count; slot++)
        {
            Transform place = _curPreviews[slot].Transform;
            place.LocalPosition = place.LocalPosition with { X = GetLocalPosition(slot).X + (slot < RowLength ? 0 : shift) };
        }
    }

    public int IndexOf(SerializedEnemy enemy) => _curPreviews.FindIndex(preview => preview.Enemy == enemy);

    public EnemyPreview? GetPreview(SerializedEnemy enemy) => _curPreviews.Find(preview => preview.Enemy == enemy);

    public void OnDropOnEnemyPreview(EnemyPreview preview) => preview.AttackWithSelectedHero();

    public void SetPreviewColliders(bool enabled)
    {
        foreach (EnemyPreview preview in _curPreviews)
            if (preview.Collider.Exists()) preview.Collider.Enabled = enabled;
    }
}
