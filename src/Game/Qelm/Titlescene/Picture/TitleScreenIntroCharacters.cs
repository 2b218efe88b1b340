namespace Orvik.Qelm.Titlescene;

/// <summary>Who stands in the title picture: the party that played last, or whoever has time.</summary>
public sealed class TitleScreenIntroCharacters : Component
{
    private const int MostStrangers = 4;

    public CharactersPose[] characters = [];

    protected override void OnCreated()
    {
        if (ShowLastParty()) return;
        CharactersPose[] strangers = [.. characters];
        Random.Shared.Shuffle(strangers);
        int count = Random.Shared.Next(Math.Min(MostStrangers, strangers.Length)) + 1;
        foreach (CharactersPose stranger in strangers.Take(count)) Show(stranger);
    }

    /// <summary>False when there is no campaign yet, or one whose party has not been chosen.</summary>
    private bool ShowLastParty()
    {
        SerializedSaveDataInfo? last = SaveLoadController.GetAllMostRecentSlotInfos(ignoreDebug: false)
            .Values.MaxBy(info => info.Timestamp);
        bool isAnybodyThere = false;
        foreach (SerializedPlayer player in last?.AllPlayers ?? [])
            if (player.Index >= 0) isAnybodyThere |= Show(UserCollectionManager.GetHeroEnum(player.HeroId));
        return isAnybodyThere;
    }

    private bool Show(HeroEnum hero)
    {
        if (Array.Find(characters, each => each.hero == hero) is not { } character) return false;
        Show(character);
        return true;
    }

    private static void Show(CharactersPose character) => character.poses[character.randomPose].IsSwitchedOn = true;
}
