namespace Orvik.Qelm.Tasks;

/// <summary>Closes quests. They stay on the map until it is drawn anew.</summary>
public sealed class RemoveQuestFromAvailable : ActionTask
{
    [Saved] private QuestModel?[] _quests = [];

    public override string Info => $"Remove <b>{AuthorText.NameOf(_quests, "quests")}</b> from Available Quests";

    protected override void OnExecute()
    {
        foreach (QuestModel? quest in _quests)
        {
            if (quest == null) OrvikDebug.LogWarning("Cannot remove NULL quest from available quests.");
            else GameData.Game.ActiveDestinationIds.Remove(quest.Id);
        }
        EndAction();
    }
}
