namespace Orvik.Qelm;

// The heroes of the campaign, and those of them in the party.
public sealed partial class SerializedGame
{
    /// <summary>The party: the same records as in <see cref="AllPlayers"/>, in the order of their places.</summary>
    public List<SerializedPlayer> ActivePlayers { get; } = new(GameConstants.MAX_NUMBER_HEROES);

    public int ActivePlayerCount => ActivePlayers.Count;

    public SerializedPlayer? GetPlayer(HeroModel hero, bool activeOnly) => GetPlayer(hero.Id, activeOnly);

    public SerializedPlayer? GetPlayer(string id, bool activeOnly) => Players(activeOnly).FirstOrDefault(player => player.HeroId == id);

    public int GetPlayerIndex(string id, bool activeOnly) => Players(activeOnly).ToList().FindIndex(player => player.HeroId == id);

    /// <summary>Gives a hero of the campaign a place in the party.</summary>
    public void AddActivePlayer(string heroId, int index)
    {
        if (GetPlayer(heroId, activeOnly: false) is not { } player) return;
        player.Index = index;
        ActivePlayers.Add(player);
    }

    public static int PlayerIndexSorting(SerializedPlayer a, SerializedPlayer b) => a.Index.CompareTo(b.Index);

    /// <summary>After reading, every record is new.</summary>
    private void RebuildActivePlayers()
    {
        ActivePlayers.Clear();
        ActivePlayers.AddRange(AllPlayers.Where(player => player.Index >= 0));
        ActivePlayers.Sort(PlayerIndexSorting);
    }

    private IReadOnlyList<SerializedPlayer> Players(bool activeOnly) => activeOnly ? ActivePlayers : AllPlayers;
}
