namespace Orvik.Qelm.UI;

/// <summary>What the party owes or is owed since a quest or an event.</summary>
public sealed class UICampaignLogAdditionalEntry : Component
{
    public Label TextAdditionalEntry = null!;

    public void SyncTo(string key) => TextAdditionalEntry.Term = key;
}
