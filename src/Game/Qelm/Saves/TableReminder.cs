namespace Orvik.Qelm;

/// <summary>
/// What players must see to on their table before they go on with a loaded round. Nobody tells the game where figures have
/// moved, so it can only say where an enemy came in, or after whom it went since.
/// </summary>
internal static class TableReminder
{
    public static string Write(SerializedGame game)
    {
        int round = GameController.Instance.RoundCount;
        string text = OrvikLocalization.Format("QUEST_RESUMED_TABLE", round);
        // The enemies had their turn at the end of the round before.
        IEnumerable<QuestLogEntry> lastTurns = game.MessageCache.GetEntriesForRound(round - 1) ?? [];
        string enemies = string.Join(", ", game.Enemies.Select(enemy => Locate(enemy, lastTurns)).OfType<string>());
        return enemies == "" ? text : $"{text}\n{OrvikLocalization.Format("QUEST_RESUMED_ENEMIES", enemies)}";
    }

    private static string? Locate(SerializedEnemy enemy, IEnumerable<QuestLogEntry> lastTurns)
    {
        string name = enemy.GetNameLocalized(ignoreIsNamedSyntax: false);
        if (enemy.IsWhereItCameIn) return OrvikLocalization.Format("QUEST_SPAWN_CELL", name, CellNames.Of(enemy.SpawnPositions));
        string? key = new MessageArgument(MessageArgumentTypes.EntityName, new Parameter<string>(enemy.GUID))
            .ResolveArgument(returnAsKey: true, beginningOfSentence: true);
        return lastTurns.Select(entry => entry.FindTargetOf(key)).FirstOrDefault(target => target != null) is { } hero
            ? OrvikLocalization.Format("QUEST_RESUMED_CHASING", name, OrvikLocalization.Get(hero)) : null;
    }
}
