namespace Orvik.Qelm;

/// <summary>
/// What enemies' cards leave for the heroes' next turn: the term of a card's text with _AFTER reminds of it. Only the players know
/// whom it concerns.
/// </summary>
public static class LastingCards
{
    private const string Reminder = "_AFTER";

    /// <summary>Remembers what a card leaves, if it leaves anything. A quest may have put its text together from several.</summary>
    public static void Note(SerializedEnemy enemy, IMessageRequest? card)
    {
        IEnumerable<string?> parts = (card?.Arguments ?? []).Select(part => part.ResolveArgument(returnAsKey: true, false));
        foreach (string? key in parts.Prepend(card?.Key))
        {
            if (string.IsNullOrEmpty(key) || !OrvikLocalization.Exists(key + Reminder)) continue;
            GameData.Instance.SetDirty();
            GameData.Game.LastingCards.Add(new SerializedLastingCard(key, enemy.PlasticId));
        }
    }

    /// <summary>Each kind of card once, with the colours of all who have played it.</summary>
    public static string Remind() => Tell(Reminder);

    /// <summary>What they do to the first attack of a hero in this turn, in the term of a card's text with _FIRST_ATTACK.</summary>
    public static string RemindInAttack(SerializedPlayer attacker) =>
        GameData.Game.FeatsData.DidHeroAttackedAnyEnemyThisRound(attacker.HeroId) ? "" : Tell("_FIRST_ATTACK");

    /// <summary>Not every card has this to tell, and a saved game may know cards that leave nothing any more.</summary>
    private static string Tell(string ending) => string.Join('\n', GameData.Game.LastingCards
        .Where(card => OrvikLocalization.Exists(card.TextKey + ending)).GroupBy(card => card.TextKey, card => card.PlasticId)
        .Select(card => OrvikLocalization.Format(card.Key + ending, string.Concat(card.Distinct().Select(SerializedEnemy.ChipOf)))));
}
