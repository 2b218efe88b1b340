namespace Orvik.Qelm;

/// <summary>What a hero's next action costs, if it is more than two different ones in a round.</summary>
public static class ActionPrice
{
    /// <summary>More than that are a card's gift, or a slip.</summary>
    private const int ActionsInRound = 2;

    /// <summary>Null while the next action is free.</summary>
    public static string? Tell(string heroId, ActionIconType next)
    {
        List<SerializedActionIcon> done = GameData.Game.SavedActionIcons.FindAll(action => action.HeroID == heroId);
        string? key = done.Count >= ActionsInRound ? "UI_ONE_ACTION_TOO_MANY"
            : done.Exists(action => action.ActionType == next) ? "UI_SAME_ACTION_TWICE" : null;
        return key == null ? null : ItemTexts.Format(key, OrvikLocalization.Get(heroId));
    }
}
