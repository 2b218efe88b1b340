namespace Orvik.Qelm;

/// <summary>How strong random enemies are, which the campaign decides as it goes on.</summary>
internal static class TierBounds
{
    public static void Bind(Parameter<int> minTier, Parameter<int> maxTier)
    {
        if (GameData.GlobalBB == null)
        {
            OrvikDebug.LogWarning("Unable to find Global_BB Global Blackboard in the scene.");
            return;
        }
        minTier.VariableName = $"{DataConstants.BB_GLOBAL}/MinimumTierSpawn";
        maxTier.VariableName = $"{DataConstants.BB_GLOBAL}/MaximumTierSpawn";
    }
}
