namespace Orvik.Qelm;

/// <summary>How many actions a hero has, and what the next one costs, if it is one too many or was done before.</summary>
public static class ActionPrice
{
    private const int UsualActions = 2;

    /// <summary>By then the players know how many actions a hero has.</summary>
    private const int RoundsToLearn = 4;

    /// <summary>A quest that gives the heroes a better start declares this variable.</summary>
    private const string FirstRoundVariable = "FirstRoundActions";

    /// <summary>More than that are a card's gift, or a slip.</summary>
    public static int ActionsInRound =>
        QuestVariables.Read<int>(FirstRoundVariable) is > 0 and var actions && GameController.Instance.RoundCount == 1
            ? actions
            : UsualActions;

    /// <summary>Which of the hero's actions the next one is, and what it costs: said while the players can still step back.</summary>
    public static string Announce(string heroId, ActionIconType next)
    {
        string?[] notes = [Count(heroId), Tell(heroId, next)];
        return string.Join('\n', notes.Where(note => note != null));
    }

    /// <summary>
    /// Says before an action which of the hero's it is. Moves and Breathes happen on the table, so a hero of whom none is
    /// noted may have had more. Null for one too many, which has its price instead, and for players who know it, unless this
    /// round is an unusual one.
    /// </summary>
    private static string? Count(string heroId)
    {
        bool isKnown = GameData.Game.HasPlayedQuest || GameController.IsInitialized && GameController.Instance.RoundCount > RoundsToLearn;
        if (isKnown && ActionsInRound == UsualActions) return null;
        string? key = CountActions(heroId) switch
        {
            0 => "UI_FIRST_ACTION",
            1 => HasDone(heroId, ActionIconType.Generic) ? "UI_SECOND_ACTION" : "UI_SECOND_ACTION_OR_THIRD",
            2 when ActionsInRound > 2 => "UI_THIRD_ACTION",
            _ => null,
        };
        return key == null ? null : OrvikLocalization.Format(key, OrvikLocalization.Get(heroId), ActionsInRound);
    }

    /// <summary>What an attack costs because another one came before it, and the cards that make it free; empty for a first one.</summary>
    public static string TellRepeated(SerializedPlayer attacker, SerializedWeapon? weapon)
    {
        if (!IsRepeated(attacker.HeroId, ActionIconType.Combat)) return "";
        string cards = FindOnlyWeaponUsed(attacker.HeroId) is { } first && first != weapon?.Id ? NameFreeingCards(attacker) : "";
        return cards == "" ? OrvikLocalization.Get("UI_SAME_ATTACK_AGAIN") : OrvikLocalization.Format("UI_SAME_ATTACK_FREE", cards);
    }

    /// <summary>The id of the weapon with which the hero has attacked in this round; null for none, and for several.</summary>
    private static string? FindOnlyWeaponUsed(string heroId) =>
        GameData.Game.FeatsData.EnemiesAttackedThisRound.Find(attacks => attacks.HeroId == heroId) is { WeaponUsedIds: [var only] }
            ? only
            : null;

    /// <summary>The cards with which an attack with the hero's other weapon is free; empty for none.</summary>
    private static string NameFreeingCards(SerializedPlayer player) => player.Model is { } hero
        ? string.Join(ItemTexts.NameSeparator, ProvidedPages.NameCardsOf(hero, card => card.FreesOtherWeapon))
        : "";

    /// <summary>
    /// Names what players can note themselves, with the price for a hero of whom one of these is noted already. One too many needs a card.
    /// </summary>
    public static string TermOfNoted(string heroId) => CountActions(heroId) >= ActionsInRound ? "UI_OTHER_ACTION_MORE"
        : IsRepeated(heroId, ActionIconType.Generic) ? "UI_OTHER_ACTION_AGAIN" : "UI_OTHER_ACTION";

    /// <summary>Null while the next action is free.</summary>
    public static string? Tell(string heroId, ActionIconType next) =>
        next == ActionIconType.Combat ? TellOtherWeaponFree(heroId) ?? TellSame(heroId, next) : TellSame(heroId, next);

    /// <summary>For a second attack which the hero's cards make free with one of the two weapons.</summary>
    private static string? TellOtherWeaponFree(string heroId)
    {
        if (!IsRepeated(heroId, ActionIconType.Combat) || FindOnlyWeaponUsed(heroId) == null) return null;
        string cards = GameData.Game.GetPlayer(heroId, activeOnly: false) is { EquippedWeapons.Count: > 1 } player
            ? NameFreeingCards(player)
            : "";
        return cards == "" ? null : OrvikLocalization.Format("UI_OTHER_WEAPON_FREE", OrvikLocalization.Get(heroId), cards);
    }

    private static string? TellSame(string heroId, ActionIconType next)
    {
        string? key = CountActions(heroId) >= ActionsInRound
                ? next == ActionIconType.Generic ? "UI_ONE_NOTED_TOO_MANY" : "UI_ONE_ACTION_TOO_MANY"
            : !HasDone(heroId, next) ? null
            // A Move and a Breathe are noted alike.
            : next == ActionIconType.Generic ? "UI_SAME_NOTED_TWICE" : "UI_SAME_ACTION_TWICE";
        return key == null ? null : OrvikLocalization.Format(key, OrvikLocalization.Get(heroId), ActionsInRound);
    }

    /// <summary>What the hero has done in this round.</summary>
    public static int CountActions(string heroId)
    {
        int count = 0;
        foreach (SerializedActionIcon action in GameData.Current?.SavedActionIcons ?? [])
            if (action.HeroID == heroId) count++;
        return count;
    }

    /// <summary>Whether the hero has done such a thing in this round.</summary>
    public static bool HasDone(string heroId, ActionIconType type)
    {
        foreach (SerializedActionIcon action in GameData.Current?.SavedActionIcons ?? [])
            if (action.HeroID == heroId && action.ActionType == type) return true;
        return false;
    }

    /// <summary>Moves needn't be noted, so each action that was neither an attack nor a use may have been one.</summary>
    public static int CountPossibleMoves(string heroId)
    {
        int noted = GameData.Game.SavedActionIcons.Count(action => action.HeroID == heroId && action.ActionType == ActionIconType.Generic);
        return Math.Max(noted, ActionsInRound - (CountActions(heroId) - noted));
    }

    /// <summary>One too many has no price: it needs a card.</summary>
    private static bool IsRepeated(string heroId, ActionIconType next) =>
        CountActions(heroId) < ActionsInRound && HasDone(heroId, next);
}
