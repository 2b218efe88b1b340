namespace Orvik.Core;

/// <summary>
/// A blackboard that everyone finds by its name. The campaign's story lives on such blackboards, so where a scene
/// brings one that exists already, the older one stays.
/// </summary>
public sealed class GlobalBlackboard : Blackboard
{
    [Saved] private bool _dontDestroy;

    /// <summary>True when an older board of this name stays in place of this one.</summary>
    public bool MakesWay => Find(Name) is { } older && older != this;

    public static GlobalBlackboard? Find(string name) => GlobalBlackboards.Find(name) as GlobalBlackboard;

    /// <summary>The story is over, or begins anew. What stands on the same objects goes too.</summary>
    public static void DestroyAll()
    {
        foreach (IBlackboard board in GlobalBlackboards.All.ToArray()) (board as Component)?.Object.Destroy();
    }

    protected override void OnCreated()
    {
        if (MakesWay)
        {
            OrvikDebug.Log($"There is a global blackboard {Name} already, which stays.");
            Object.Destroy();
            return;
        }
        GlobalBlackboards.Add(this);
        if (_dontDestroy) Object.Persist();
    }

    protected override void OnDestroyed() => GlobalBlackboards.Remove(this);
}
