namespace Orvik.Qelm;

/// <summary>The trees behind the building slots of the second act's city.</summary>
public sealed class DefaultCitadelBuildingDTs : SingletonBehaviour<DefaultCitadelBuildingDTs>
{
    public DialogueTreeController? CitadelSlotOneBuildingDT;
    public DialogueTreeController? CitadelSlotTwoBuildingDT;
    public DialogueTreeController? CitadelSlotThreeBuildingDT;

    /// <summary>Tells what the factions think of the party.</summary>
    public DialogueTreeController? DisplayReputation;
}
