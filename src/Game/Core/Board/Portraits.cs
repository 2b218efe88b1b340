/*
 * Keeps one copied figure per key in Figures and reuses it whenever a dialog asks again. Both Show
 * methods find or load the figure, then ShowFigure switches it on, points the image at the texture
 * and fits the camera to it. Show switches no other figure off; Hide does that for all of them and
 * keeps the copies, while Clear destroys them, so that the next Show loads anew.
 */
namespace Orvik.Core;

/// <summary>The living figures that dialogs show. Each stands out of sight of the board, before a camera of its own.</summary>
internal sealed class Portraits(GameSceneController board)
{
    private const string HeroTexture = "Qelm/Textures/RT_Hero_Animated.renderTexture";
    private const string EnemyTexture = "Qelm/Textures/RT_Enemy_Animated.renderTexture";
    private const string BossMark = "Boss";

    /// <summary>Heroes by the hash of their id, enemies by their kind.</summary>
    public Dictionary<int, SceneObject> Figures { get; } = new(16);

    private static AssetBundleLoader Loader => PersistentGameObject.Instance.ABLoader;

    public void Show(HeroModel hero, RawImage image)
    {
        int key = SavedHash.Of(hero.Id);
        if (!Figures.TryGetValue(key, out SceneObject? figure))
        {
            if (Loader.LoadAsset<SceneObject>(hero.AnimatedPrefabAssetPath) is { } template)
                Figures[key] = figure = CopyFigure(template, board.PositionHeroAnimated);
            else OrvikDebug.LogWarning($"Unable to load animated hero for {hero}", GameSceneController.TAG_LOG);
        }
        ShowFigure(figure, board.CameraHeroAnimated, image, HeroTexture);
    }

    public void Show(EnemyModel enemy, RawImage image)
    {
        int key = (int)enemy.Type;
        SceneObject? figure = Figures.GetValueOrDefault(key);
        // Boss and ordinary enemies of one type share a key, so the figure's name tells which is
        // held. With equal paths a boss whose figure lacks the mark is no mismatch, as loading
        // would only bring the same prefab again.
        bool isOtherKind = figure != null && enemy.IsBossTexture != figure.Name.Contains(BossMark)
            && enemy.AnimatedBossPrefabAssetPath != enemy.AnimatedPrefabAssetPath;
        // If loading fails, the figure already held is shown, even of the other kind.
        if (figure == null || isOtherKind) figure = LoadEnemy(enemy, key) ?? figure;
        ShowFigure(figure, board.CameraEnemyAnimated, image, EnemyTexture);
    }

    public void Hide()
    {
        foreach (SceneObject figure in Figures.Values) figure.IsSwitchedOn = false;
        if (board.CameraHeroAnimated.Exists()) board.CameraHeroAnimated.Enabled = false;
        if (board.CameraEnemyAnimated.Exists()) board.CameraEnemyAnimated.Enabled = false;
    }

    public void Clear()
    {
        foreach (SceneObject figure in Figures.Values) figure.Destroy();
        Figures.Clear();
    }

    private SceneObject? LoadEnemy(EnemyModel model, int key)
    {
        // An empty boss path or a failed load falls back to the ordinary prefab.
        SceneObject? template = model.IsBossTexture && model.AnimatedBossPrefabAssetPath != ""
            ? Loader.LoadAsset<SceneObject>(model.AnimatedBossPrefabAssetPath)
            : null;
        template ??= Loader.LoadAsset<SceneObject>(model.AnimatedPrefabAssetPath);
        if (template == null)
        {
            OrvikDebug.LogWarning($"Unable to load animated enemy for {model}", GameSceneController.TAG_LOG);
            return null;
        }
        // Removed only once a template is there, so a failed load leaves the former figure usable.
        if (Figures.Remove(key, out SceneObject? former)) former.Destroy();
        return Figures[key] = CopyFigure(template, board.PositionEnemyAnimated);
    }

    /// <summary>Only the portrait's camera sees the figure, whose layer is that of its place.</summary>
    private static SceneObject CopyFigure(SceneObject template, Transform? place)
    {
        SceneObject figure = template.Copy(place?.Object);
        // Parts that are switched off get the layer too, so they are right when they appear later.
        if (place != null)
            foreach (Renderer part in figure.FindAllBelow<Renderer>(includeInactive: true)) part.Object.Layer = place.Object.Layer;
        return figure;
    }

    private static void ShowFigure(SceneObject? figure, Camera? camera, RawImage image, string texture)
    {
        // Without a figure the camera goes off and the image keeps its present texture.
        if (camera.Exists()) camera.Enabled = figure != null;
        if (figure == null) return;
        figure.IsSwitchedOn = true;
        image.Texture = Loader.LoadAsset<Texture>(texture);
        // Figures are of every size, and hold things over their heads.
        if (camera.Exists()) PortraitFrame.Fit(camera, figure);
    }
}
