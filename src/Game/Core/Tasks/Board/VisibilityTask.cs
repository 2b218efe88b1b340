namespace Orvik.Core.Tasks;

/// <summary>The base of tasks that let things on the board appear or vanish.</summary>
public abstract class VisibilityTask : ActionTask
{
    private const float AnimationTime = 0.3f;

    public Parameter<bool> visible = true;

    /// <summary>The tree goes on when the things have arrived.</summary>
    public bool waitActionFinish = true;

    protected override void OnUpdate()
    {
        if (ElapsedTime >= AnimationTime) EndAction();
    }

    /// <summary>What was there already, or gone, keeps nobody waiting.</summary>
    protected void GoOnUnless(bool isAnyOnItsWay)
    {
        if (!waitActionFinish || !isAnyOnItsWay) EndAction();
    }

    /// <summary>Shows the name of a tile, so that players find it in the box.</summary>
    protected static void NameTile(SceneObject thing)
    {
        if (thing.Get<GameTile>() is { } tile) GameSceneController.Instance.AddTextCallout(tile.TextTileId, alignWithView: true);
    }

    protected static void SetBlocked(GameVisibility thing, bool isBlocked)
    {
        if (isBlocked) GameSceneController.Instance.AddDynamicBlockingPositions(thing.BlockingPositions);
        else GameSceneController.Instance.RemoveDynamicBlockingPositions(thing.BlockingPositions);
    }

    protected static void PlaySound() => AudioController.Post(AudioConstants.PLACE_GENERIC);
}
