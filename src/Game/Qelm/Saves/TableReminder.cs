namespace Orvik.Qelm;

/// <summary>
/// What players must see to on their table before they go on with a loaded round. Nobody tells the game where figures have
/// moved, so it can only say where an enemy came in, or after whom it went since.
/// </summary>
internal static class TableReminder
{
    public static string Write(SerializedGame game)
    {
        string text = ItemTexts.Format("QUEST_RESUMED_TABLE", GameController.Instance.RoundCount);
        string enemies = string.Join(", ", game.Enemies.Select(enemy => Locate(enemy, game)).OfType<string>());
        return enemies == "" ? text : $"{text}\n{ItemTexts.Format("QUEST_RESUMED_ENEMIES", enemies)}";
    }

    private static string? Locate(SerializedEnemy enemy, SerializedGame game)
    {
        string name = enemy.GetNameLocalized(ignoreIsNamedSyntax: false);
        if (enemy.SpawnPositions.Count > 0) return ItemTexts.Format("QUEST_SPAWN_CELL", name, CellNames.Of(enemy.SpawnPositions));
        return game.ActivePlayers.ElementAtOrDefault(enemy.TargetPlayerIndex)?.Model is { } hero
            ? ItemTexts.Format("QUEST_RESUMED_CHASING", name, OrvikLocalization.Get(hero.KeyName)) : null;
    }
}
