namespace Orvik.Core;

/// <summary>How variables that hold things on the board are saved: by the GUID that the scene's author gave them.</summary>
internal static class SavedThings
{
    public static string? NameOf(object thing)
    {
        SceneObject? owner = thing as SceneObject ?? (thing as Component).OrNone()?.Object;
        return owner?.Get<GameEntity>() is { GUID.Length: > 0 } entity ? entity.GUID : null;
    }

    public static SceneObject? Find(string guid) => (GameEntity.GetEntity(guid) as GameEntity)?.Object;
}
