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

    protected override void OnUpdate() => ProcessKeyboard();

    /// <summary>Keys that work wherever the selection is.</summary>
    private static void ProcessKeyboard()
    {
        if (!UIGame.IsInitialized || Keyboard.IsHeld(Key.Alt) || Keyboard.IsHeld(Key.Control) || Keyboard.IsHeld(Key.Meta)) return;
        UIGame hub = UIGame.Instance;
        bool continues = Keyboard.WentDown(Key.Return) || Keyboard.WentDown(Key.Space), leaves = Keyboard.WentDown(Key.Escape);
        if (hub.IsQuestUIOpen)
        {
            if (hub.StoryMessageDialog.IsVisible && continues) hub.StoryMessageDialog.OnContinue();
            else if (hub.SettingsDialog.IsVisible && leaves) hub.SettingsDialog.OnOptionsClose();
        }
        else if (continues) hub.MessageDialog.OnContinue();
        else if (leaves) hub.OnOpenGameSettings();
    }
}
