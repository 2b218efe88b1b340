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

    /// <summary>
    /// Each kind of card once, with the colours of all who have played it. A saved game may know cards that leave nothing any more.
    /// </summary>
    public static string Remind() => string.Join('\n', GameData.Game.LastingCards
        .Where(card => OrvikLocalization.Exists(card.TextKey + Reminder)).GroupBy(card => card.TextKey, card => card.PlasticId)
        .Select(card => OrvikLocalization.Format(card.Key + Reminder, string.Concat(card.Distinct().Select(SerializedEnemy.ChipOf)))));
}
