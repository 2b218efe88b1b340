namespace Orvik.Qelm.Tasks;

/// <summary>Takes the party into another act, which begins with its first quest.</summary>
public sealed class TransferToNextAct : ActionTask
{
    [Saved] private Act _nextAct;

    public override string Info => $"Transfer to <b>{_nextAct} Campaign</b>";

    protected override void OnExecute()
    {
        SerializedGame game = GameData.Game;
        if (game.CurrentAct == _nextAct)
            OrvikDebug.LogError($"Unable to complete transfer to the same campaign ({_nextAct}). [Via TransferToNextAct Task Action.]");
        else Transfer(game, SetCurrentAct.CampaignIdOf(_nextAct));
        EndAction();
    }

    private void Transfer(SerializedGame game, string campaignId)
    {
        OrvikDebug.LogWarning($"Transferring to Campaign: '{campaignId}' via TransferToNextAct DT Node.");
        if (UserCollectionManager.GetCampaign(campaignId, true) is not { } campaign)
        {
            OrvikDebug.LogError($"The campaign '{campaignId}' is not owned. The party stays where it is.");
            return;
        }
        game.InitiateCampaignTransfer(campaign, _nextAct switch
        {
            Act.ActIII => DataConstants.QUESTS_COMPLETED_ACT_2,
            Act.ActII => DataConstants.QUESTS_COMPLETED_ACT_1,
            _ => []
        });
        // The new act brings its own, which take over what the party has done.
        LevelLoader.RemoveObjectFromDontDestroyOnLoad(GameData.Act1BB?.Object);
        LevelLoader.RemoveObjectFromDontDestroyOnLoad(GameData.Act2BB?.Object);
        LevelLoader.Instance.LoadingIntroSequence = true;
        LevelLoader.Instance.LoadLevel(campaign.StartingQuest, game, displayGameFact: true, isReload: false);
    }
}
