namespace Orvik.Core;

/// <summary>Turns touches, mouse and keys into what happens on the board.</summary>
public sealed class InputController : Component
{
    private const float RAYCAST_MAX_DIST = 100;
    private const int NormalLayer = 1, EnemyLayer = 1 << 8;

    private static readonly RayHit[] s_hits = new RayHit[4];

    /// <summary>Offered every press before the board gets it; true keeps the press.</summary>
    public Func<Vector2, bool, bool>? ClickHandler;

    public GameCamera? InputCamera;

    /// <summary>What the ray meets in the present view, the nearest first. The next call uses the same list.</summary>
    public static int RaycastScreen(Ray ray, out RayHit[] results)
    {
        results = s_hits;
        bool isEnemyView = GameSceneController.IsInitialized && GameSceneController.Instance.View == GameView.Enemy;
        return Rays.Cast(ray, RAYCAST_MAX_DIST, isEnemyView ? EnemyLayer : NormalLayer, s_hits);
    }
}
