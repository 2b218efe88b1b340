namespace Orvik.Qelm;

/// <summary>What a hero's next action costs, if it is more than two different ones in a round.</summary>
public static class ActionPrice
{
    /// <summary>More than that are a card's gift, or a slip.</summary>
    private const int ActionsInRound = 2;

    /// <summary>Null while the next action is free.</summary>
    public static string? Tell(string heroId, ActionIconType next)
    {
        string? key = CountActions(heroId) >= ActionsInRound ? "UI_ONE_ACTION_TOO_MANY"
            : !GameData.Game.SavedActionIcons.Exists(action => action.HeroID == heroId && action.ActionType == next) ? null
            // A Move and a Breathe are noted alike.
            : next == ActionIconType.Generic ? "UI_SAME_NOTED_TWICE" : "UI_SAME_ACTION_TWICE";
        return key == null ? null : ItemTexts.Format(key, OrvikLocalization.Get(heroId));
    }

    /// <summary>What the hero has done in this round.</summary>
    public static int CountActions(string heroId)
    {
        int count = 0;
        foreach (SerializedActionIcon action in GameData.Current?.SavedActionIcons ?? [])
            if (action.HeroID == heroId) count++;
        return count;
    }
}
