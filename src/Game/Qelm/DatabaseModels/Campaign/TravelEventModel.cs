namespace Orvik.Qelm;

/// <summary>Something that may happen on the way through the country.</summary>
public sealed class TravelEventModel : ModelBase
{
    /// <summary>For authors; no rule reads it.</summary>
    public bool IsPassive;

    /// <summary>Only happens on the way to a quest.</summary>
    public bool IsPrequest;

    public DialogueTreeController? DialogueTree;
    [DatabaseModelRef(typeof(HeroModel))] public string RequiredHeroId = "";
    public TravelEventModel[] RequiredCompletedStories = [];
    public TravelEventTraits Traits;

    public bool HasAny(TravelEventTraits traits) => (Traits & traits) != 0;

    public bool HasAll(TravelEventTraits traits) => (Traits & traits) == traits;
}
