namespace Orvik.Qelm;

/// <summary>The figures that show the players where new enemies stand, until they have set up their own.</summary>
internal sealed class EnemyTokens
{
    private readonly List<(SceneObject Token, PrefabPool Pool)> _shown = [];
    private readonly List<Routine> _coming = [];

    /// <summary>Who stands where, also while the figures are still on their way.</summary>
    public List<(SerializedEnemy Enemy, string Cells)> Places { get; } = [];

    /// <param name="enemy">Whom the figure stands for.</param>
    /// <param name="positions">The spaces that the enemy covers. The figure stands in their middle.</param>
    /// <param name="isOneOfMany">Several come one after the other, and are outlined.</param>
    public void Add(SerializedEnemy enemy, List<Vector3> positions, bool isOneOfMany)
    {
        if (positions.Count == 0) return;
        Vector3 middle = positions.Aggregate(Vector3.Add) / positions.Count;
        AddUnseen(enemy, positions);
        _coming.Add(RoutineRunner.Start(ShowRoutine(enemy, middle, CellNames.SizeOf(positions), isOneOfMany)));
    }

    /// <summary>Only tells the place, for an enemy whose figure the board has already.</summary>
    public void AddUnseen(SerializedEnemy enemy, List<Vector3> positions) => Places.Add((enemy, CellNames.Of(positions)));

    public void Return(bool animate, float delay)
    {
        foreach (Routine coming in _coming) coming.Stop();
        foreach ((SceneObject token, PrefabPool pool) in _shown)
        {
            if (!token.Exists()) continue;
            if (GameSceneController.IsInitialized) GameSceneController.Instance.RemoveOutline(token);
            token.Get<GameVisibility>()?.SetVisibility(false, animate);
            pool.Return(token, delay);
        }
        Places.Clear();
        _coming.Clear();
        _shown.Clear();
    }

    private IEnumerator ShowRoutine(SerializedEnemy enemy, Vector3 position, Cell size, bool isOneOfMany)
    {
        PrefabPool? pool;
        while (!GameController.Instance.EnemyPlasticPools.TryGetValue(enemy.Model!.Type, out pool)) yield return Wait.Frame;
        while (UIGame.Instance.DialogEnemiesLoading.IsVisible) yield return Wait.Frame;
        if (pool.Spawn(position, active: false) is not { } token) yield break;
        _shown.Add((token, pool));
        token.Get<VillainFigure>()?.Show(enemy.Model);
        // A long figure is modelled from front to back, and lies along its cells.
        bool liesAcross = enemy.Model.Size == EnemySize.TwoByOne && size.X > size.Y;
        token.Transform.LocalAngles = new Vector3(0, liesAcross ? -90 : 0, 0);
        Dress(token, enemy.PlasticId);
        if (token.FindBelow<BoardCaption>(includeInactive: true) is { } caption) caption.Covers = size;
        token.FindBelow<FigureGround>(includeInactive: true)?.Cover(size);
        // How long each takes is no matter of the rules.
        if (isOneOfMany) yield return Wait.Seconds(Random.Shared.NextSingle());
        if (token.Get<GameVisibility>() is { } visibility) visibility.SetVisibility(true, animate: true);
        else token.IsSwitchedOn = true;
        PersistentGameObject.Instance.Audio.PostEvent(AudioConstants.PLACE_GENERIC, token);
        if (isOneOfMany) GameSceneController.Instance.AddOutline(token);
    }

    /// <summary>Gives the figure the colour of the base that it has on the table.</summary>
    private static void Dress(SceneObject token, PlasticIds plasticId)
    {
        if (GameSceneController.Instance.GetPlasticIdMaterial(plasticId) is not { } material) return;
        token.Get<GameDynamicColor>()?.SetColor(material.Color);
        if (token.Get<GameDynamicMaterials>() is { } parts)
        {
            parts.SetMaterial(material);
            // The notches of this colour come to the front, however the figure lies.
            if (parts.DynamicMaterialObjects.FirstOrDefault().OrNone()?.Parent is { } turned)
                turned.Transform.Rotation = Angles.ToRotation(new Vector3(0, -90 * (int)plasticId, 0));
        }
        // A tag may lie between two figures, so its colour says whose it is.
        if (token.FindBelow<WorldText>(includeInactive: true) is { } tag) tag.Plate = material.Color;
        if (token.Get<GameEnemiesOutline>() is not { } outline) return;
        outline.SetOutlineColor(material.Color);
        outline.SetOutline(GameOutlineType.Constant);
    }
}
