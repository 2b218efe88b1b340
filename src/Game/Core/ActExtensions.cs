namespace Orvik.Core;

/// <summary>The names under which packs, sounds and campaigns know the acts.</summary>
public static class ActExtensions
{
    public static string? AsString(this Act act) => act switch
    {
        Act.ActI => "Act1",
        Act.ActII => "Act2",
        Act.ActIII => "Act3",
        _ => null,
    };

    public static string? AsCampaignId(this Act act) => act switch
    {
        Act.ActI => DataConstants.ACT_1_CAMPAIGN_ID,
        Act.ActII => DataConstants.ACT_2_CAMPAIGN_ID,
        Act.ActIII => DataConstants.ACT_3_CAMPAIGN_ID,
        _ => null,
    };
}
