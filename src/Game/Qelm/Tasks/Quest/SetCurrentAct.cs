namespace Orvik.Qelm.Tasks;

/// <summary>Makes the campaign count as that of an act, and changes nothing else.</summary>
public sealed class SetCurrentAct : ActionTask
{
    [Saved] private Act _act;

    public override string Info => $"Set <b>Current Act</b> to <b>{_act}</b>";

    protected override void OnExecute()
    {
        SerializedGame game = GameData.Game;
        if (Enum.IsDefined(_act)) game.CampaignId = CampaignIdOf(_act);
        OrvikDebug.LogWarning($"Changed current CampaignId to: '{game.CampaignId}' via SetCurrentAct DT Node.");
        EndAction();
    }

    internal static string CampaignIdOf(Act act) => act switch
    {
        Act.ActII => DataConstants.ACT_2_CAMPAIGN_ID,
        Act.ActIII => DataConstants.ACT_3_CAMPAIGN_ID,
        _ => DataConstants.ACT_1_CAMPAIGN_ID
    };
}
