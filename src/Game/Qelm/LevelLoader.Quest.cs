namespace Orvik.Qelm;

// The way into a quest, and to the map between quests.
public sealed partial class LevelLoader
{
    public void LoadLevel(QuestModel? quest, SerializedGame game, bool displayGameFact, bool isReload) =>
        LogError("Unable to load null quest.");

    public void LoadWorldMap(SerializedGame? game, bool displayGameFact, bool isReload, bool fromLoadGame, bool endGameTempLoad) =>
        LogError("Unable to load null game data.");
}
