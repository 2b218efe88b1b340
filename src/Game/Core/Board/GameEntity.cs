namespace Orvik.Core;

/// <summary>Gives a scene object its GUID, and knows everything that has one.</summary>
public sealed class GameEntity : Component, IEntity, IOnSceneLoaded
{
    public const string TAG_LOG = "EntityManager";

    private static readonly OrderedDictionary<string, IEntity> s_allEntities = [];

    [Saved] private string _guid = "";

    public static IReadOnlyCollection<IEntity> AllEntities => s_allEntities.Values;

    public string GUID => _guid;

    public static bool Exists(string? guid) => guid != null && s_allEntities.ContainsKey(guid);

    /// <summary>Null, with a warning, for a GUID that nobody has.</summary>
    public static IEntity? GetEntity(string? guid)
    {
        if (string.IsNullOrEmpty(guid)) return null;
        if (s_allEntities.TryGetValue(guid, out IEntity? entity)) return entity;
        OrvikDebug.LogWarning($"Unable to find entity with GUID: {guid}", TAG_LOG);
        return null;
    }

    public static void AddEntity(IEntity entity)
    {
        if (string.IsNullOrEmpty(entity.GUID))
            OrvikDebug.LogError($"Trying to add entity to entity manager with no GUID. {entity}", TAG_LOG);
        else if (!s_allEntities.TryAdd(entity.GUID, entity))
            OrvikDebug.LogError($"Trying to add duplicate entity to entity manager. {entity}", TAG_LOG);
    }

    public static void RemoveEntity(string? guid)
    {
        if (!string.IsNullOrEmpty(guid)) s_allEntities.Remove(guid);
    }

    public static string GenerateNewGUID()
    {
        string guid;
        do guid = Guid.NewGuid().ToString();
        while (Exists(guid));
        return guid;
    }

    public static void ClearAll() => s_allEntities.Clear();

    public string GetNameKey() => Object.Name;

    public string GetNameLocalized(bool ignoreIsNamedSyntax) => Object.Name;

    /// <summary>Saved games look for things that were never active yet.</summary>
    void IOnSceneLoaded.OnSceneLoaded() => Register();

    protected override void OnCreated() => Register();

    protected override void OnDestroyed()
    {
        if (s_allEntities.GetValueOrDefault(_guid) == this) RemoveEntity(_guid);
    }

    private void Register()
    {
        if (s_allEntities.GetValueOrDefault(_guid) != this) AddEntity(this);
    }
}
