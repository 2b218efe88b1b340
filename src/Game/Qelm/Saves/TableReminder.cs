namespace Orvik.Qelm;

/// <summary>
/// What players must see to on their table before they go on with a loaded round. Nobody tells the game where figures have
/// moved, so it can name the cells only of enemies that have just come.
/// </summary>
internal static class TableReminder
{
    public static string Write(SerializedGame game)
    {
        string text = ItemTexts.Format("QUEST_RESUMED_TABLE", GameController.Instance.RoundCount);
        string[] places = [.. game.Enemies.Where(enemy => enemy.SpawnPositions.Count > 0).Select(enemy => ItemTexts.Format(
            "QUEST_SPAWN_CELL", enemy.GetNameLocalized(ignoreIsNamedSyntax: false), CellNames.Of(enemy.SpawnPositions)))];
        return places.Length == 0 ? text : $"{text}\n{ItemTexts.Format("QUEST_RESUMED_UNMOVED", string.Join(", ", places))}";
    }
}
