/*
 * Copies animated figures of heroes and enemies from asset bundles and shows them in the image of
 * a dialog, with one camera for each side. Both ways look into CachedAnimatedPrefabs first, copy a
 * template when nothing there fits, and end in ShowFigure. HideAnimatedModels only switches
 * figures and cameras off, so the copies can be used again, while ClearAnimatedCaches destroys
 * them.
 */
namespace Orvik.Core;

// The living figures that dialogs show.
public sealed partial class GameSceneController
{
    private const string HeroTexture = "Qelm/Textures/RT_Hero_Animated.renderTexture";
    private const string EnemyTexture = "Qelm/Textures/RT_Enemy_Animated.renderTexture";
    private const string BossMark = "Boss";

    /// <summary>Heroes by the hash of their id, enemies by their kind.</summary>
    public Dictionary<int, SceneObject> CachedAnimatedPrefabs { get; } = new(16);

    private static AssetBundleLoader Loader => PersistentGameObject.Instance.ABLoader;

    public void InstantiateAnimatedHero(HeroModel heroModel, RawImage rawImage)
    {
        int key = SavedHash.Of(heroModel.Id);
        if (!CachedAnimatedPrefabs.TryGetValue(key, out SceneObject? figure))
        {
            // A failed load is not remembered, so the next call tries again.
            if (Loader.LoadAsset<SceneObject>(heroModel.AnimatedPrefabAssetPath) is { } template)
                CachedAnimatedPrefabs[key] = figure = CopyFigure(template, PositionHeroAnimated);
            else OrvikDebug.LogWarning($"Unable to load animated hero for {heroModel}", TAG_LOG);
        }
        ShowFigure(figure, CameraHeroAnimated, rawImage, HeroTexture);
    }

    public void InstantiateAnimatedEnemy(EnemyModel enemyModel, RawImage rawImage)
    {
        int key = (int)enemyModel.Type;
        SceneObject? figure = CachedAnimatedPrefabs.GetValueOrDefault(key);
        // A boss and a common enemy of one type share a key, so the name of the cached copy tells
        // them apart. If a boss is wanted and the name lacks "Boss", true differs from false and
        // the figure is loaded again, unless both asset paths are the same.
        bool isOtherKind = figure != null && enemyModel.IsBossTexture != figure.Name.Contains(BossMark)
            && enemyModel.AnimatedBossPrefabAssetPath != enemyModel.AnimatedPrefabAssetPath;
        // If loading fails, the cached figure of the other kind is still shown.
        if (figure == null || isOtherKind) figure = LoadEnemy(enemyModel, key) ?? figure;
        ShowFigure(figure, CameraEnemyAnimated, rawImage, EnemyTexture);
    }

    public void HideAnimatedModels()
    {
        foreach (SceneObject figure in CachedAnimatedPrefabs.Values) figure.IsSwitchedOn = false;
        if (CameraHeroAnimated.Exists()) CameraHeroAnimated.Enabled = false;
        if (CameraEnemyAnimated.Exists()) CameraEnemyAnimated.Enabled = false;
    }

    private SceneObject? LoadEnemy(EnemyModel model, int key)
    {
        // An empty boss path, or one that loads nothing, falls back to the common figure below.
        SceneObject? template = model.IsBossTexture && model.AnimatedBossPrefabAssetPath != ""
            ? Loader.LoadAsset<SceneObject>(model.AnimatedBossPrefabAssetPath)
            : null;
        template ??= Loader.LoadAsset<SceneObject>(model.AnimatedPrefabAssetPath);
        if (template == null)
        {
            OrvikDebug.LogWarning($"Unable to load animated enemy for {model}", TAG_LOG);
            return null;
        }
        // The former figure goes only once a new template is there, because the caller falls back
        // on it after a failed load.
        if (CachedAnimatedPrefabs.Remove(key, out SceneObject? former)) former.Destroy();
        return CachedAnimatedPrefabs[key] = CopyFigure(template, PositionEnemyAnimated);
    }

    /// <summary>Only the portrait's camera sees the figure, whose layer is that of its place.</summary>
    private static SceneObject CopyFigure(SceneObject template, Transform? place)
    {
        SceneObject figure = template.Copy(place?.Object);
        // Inactive parts are included, or they would still have the template's layer when
        // something switches them on.
        if (place != null)
            foreach (Renderer part in figure.FindAllBelow<Renderer>(includeInactive: true)) part.Object.Layer = place.Object.Layer;
        return figure;
    }

    private void ShowFigure(SceneObject? figure, Camera? camera, RawImage image, string texture)
    {
        // Without a figure the camera is switched off and the image keeps the texture it had.
        if (camera.Exists()) camera.Enabled = figure != null;
        if (figure == null) return;
        figure.IsSwitchedOn = true;
        image.Texture = Loader.LoadAsset<Texture>(texture);
    }

    private void ClearAnimatedCaches()
    {
        foreach (SceneObject figure in CachedAnimatedPrefabs.Values) figure.Destroy();
        CachedAnimatedPrefabs.Clear();
    }
}
