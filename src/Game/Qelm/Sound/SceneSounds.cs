/*
 * Loads and releases the sound banks of quests, heroes and the title screen. Hero music and
 * product sounds get their names from the same list methods both times, so a party or collection
 * that changes in between would leave the counts of users uneven. Voices of villains and heroes
 * are instead released a fixed number of times. ReleaseQuest leaves the hero voices loaded;
 * ReleaseHeroVoices lets go of them.
 */
namespace Orvik.Qelm;

/// <summary>The sounds that a scene needs, and letting go of those of the last one.</summary>
internal static class SceneSounds
{
    /// <summary>A bank counts its users. Every villain was one, and nobody noted how many there were.</summary>
    private const int MostVillains = 5;
    /// <summary>
    /// LoadHeroes adds one user per call, so this makes up for as many as ten calls in one act.
    /// </summary>
    private const int MostHeroVoices = 10;

    public static void ReleaseQuest(SerializedGame game)
    {
        SoundBanks.Release(AudioConstants.MUSIC_QUEST_PLAY_DANGER);
        SoundBanks.Release(AudioConstants.MUSIC_QUEST_PLAY_MYSTERY);
        SoundBanks.Release(AudioConstants.MUSIC_QUEST_PLAY_DESPERATION);
        foreach (string bank in ListHeroMusic(game)) SoundBanks.Release(bank);
        foreach (string bank in ListProductSounds()) SoundBanks.Release(bank);
        for (int i = 0; i < MostVillains; i++) SoundBanks.Release(AudioConstants.SOUNDBANK_VILLAIN_VOICES + game.CurrentAct.AsString());
        SoundBanks.CarryOutReleases();
    }

    public static void LoadQuest(QuestModel quest, SerializedGame game, bool isReload)
    {
        LoadHeroes(game, quest.Act);
        foreach (string bank in ListProductSounds()) SoundBanks.Load(bank);
        // On a reload the enemies in play bring back their villains' voices, one load for each, so
        // two villains of one act count as two users.
        if (!isReload) return;
        foreach (SerializedEnemy enemy in game.Enemies)
            if (enemy.Model is { IsVillain: true } villain)
                SoundBanks.Load(AudioConstants.SOUNDBANK_VILLAIN_VOICES + villain.Act.AsString());
    }

    public static void LoadHeroes(SerializedGame game, Act act)
    {
        foreach (string bank in ListHeroMusic(game)) SoundBanks.Load(bank);
        SoundBanks.Load(AudioConstants.SOUNDBANK_HERO_VOICES + act.AsString());
    }

    /// <summary>
    /// Unlike the other two release methods, this one does not call CarryOutReleases itself.
    /// </summary>
    public static void ReleaseHeroVoices(SerializedGame game)
    {
        for (int i = 0; i < MostHeroVoices; i++) SoundBanks.Release(AudioConstants.SOUNDBANK_HERO_VOICES + game.CurrentAct.AsString());
    }

    public static void ReleaseTitleMusic()
    {
        SoundBanks.Release(AudioConstants.SOUNDBANK_MUSIC_TITLESCREEN);
        SoundBanks.CarryOutReleases();
    }

    private static IEnumerable<string> ListHeroMusic(SerializedGame game) =>
        game.AllPlayers.Select(player => AudioConstants.SOUNDBANK_HERO_MUSIC + player.Model?.Name);

    /// <summary>
    /// Each owned product gives two banks, so three products make six names.
    /// </summary>
    private static IEnumerable<string> ListProductSounds() => UserCollectionManager.GetProducts(ownedOnly: true)
        .SelectMany(product => (string[])[AudioConstants.SOUNDBANK_ENEMIES + product.ProductCode,
            AudioConstants.SOUNDBANK_INTERACTABLES + product.ProductCode]);
}
