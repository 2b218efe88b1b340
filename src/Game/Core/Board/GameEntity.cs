namespace Orvik.Core;

/// <summary>Gives a scene object its GUID, and knows everything that has one.</summary>
public sealed class GameEntity : Component, IEntity, IOnSceneLoaded
{
    public const string TAG_LOG = "EntityManager";

    private const string MissingGuid = "GameEntity {0} does not have a GUID.";
    private const string TakenGuid = "Duplicate entity detected on {0}. GUID {1} already belongs to {2}";

    private const string StrangerOnDestroy =
        "On Destroy Entity: This Entity and the entity in All Entities both have the same GUID, but are different... is this normal?";

    private static readonly OrderedDictionary<string, IEntity> s_allEntities = [];

    [Saved] private string _guid = "";

    public static IReadOnlyCollection<IEntity> AllEntities => s_allEntities.Values;

    /// <summary>Logs who comes and goes.</summary>
    public static bool IsLoggingEnabled { get; set; }

    public string GUID => _guid;

    /// <summary>Every scene of a campaign brings its blackboards, and all but the first go at once.</summary>
    private bool IsSpareBoard => IsOnSpareBoard(Object);

    public static int GetEntityCount() => s_allEntities.Count;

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
        else if (IsLoggingEnabled) OrvikDebug.Log($"Adding Entity: {entity.GUID}", TAG_LOG);
    }

    public static void RemoveEntity(string? guid)
    {
        if (string.IsNullOrEmpty(guid) || !s_allEntities.Remove(guid)) return;
        if (IsLoggingEnabled) OrvikDebug.Log($"Removing Entity: {guid}", TAG_LOG);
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
        if (s_allEntities.GetValueOrDefault(_guid) is not { } registered || (registered != this && IsSpareBoard)) return;
        // The next scene may have brought the same thing already, and that one stays.
        if (registered == this) RemoveEntity(_guid);
        else OrvikDebug.LogWarning(StrangerOnDestroy, TAG_LOG);
    }

    /// <summary>Looks at components that are destroyed already, too.</summary>
    private static bool IsOnSpareBoard(SceneObject? thing) => thing != null
        && (thing.Components.Any(component => component is GlobalBlackboard { MakesWay: true }) || IsOnSpareBoard(thing.Parent));

    private void Register()
    {
        IEntity? registered = s_allEntities.GetValueOrDefault(_guid);
        if (registered == this || IsSpareBoard) return;
        if (_guid == "") LogError(MissingGuid, Object.Name);
        else if (registered != null) LogError(TakenGuid, Object.Name, _guid, registered.GetNameKey());
        else AddEntity(this);
    }

    private void LogError(string format, params object[] args) =>
        OrvikDebug.LogError(string.Format(CultureInfo.InvariantCulture, format, args), TAG_LOG, Object);
}
