namespace Orvik.Qelm;

/// <summary>Something that may happen on the way through the country.</summary>
public sealed class TravelEventModel : ModelBase
{
    /// <summary>For authors; no rule reads it.</summary>
    public bool IsPassive;

    /// <summary>Only happens on the way to a quest.</summary>
    public bool IsPrequest;

    public DialogueTreeController? DialogueTree;

    /// <summary>In its place, a tree in another pack, which the records then don't need in order to load.</summary>
    public string LogicAssetPath = "";

    [DatabaseModelRef(typeof(HeroModel))] public string RequiredHeroId = "";
    public TravelEventModel[] RequiredCompletedStories = [];
    public TravelEventTraits Traits;

    /// <summary>Null for an event that has none, or whose pack isn't open.</summary>
    public DialogueTree? FindTree() =>
        LogicAssetPath == "" ? DialogueTree?.Tree : PersistentGameObject.Instance.ABLoader.LoadAsset<DialogueTree>(LogicAssetPath);

    public bool HasAny(TravelEventTraits traits) => (Traits & traits) != 0;

    public bool HasAll(TravelEventTraits traits) => (Traits & traits) == traits;
}
