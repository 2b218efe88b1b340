namespace Orvik.Qelm;

// The heroes of the campaign, and those of them in the party.
public sealed partial class SerializedGame
{
    /// <summary>The party: the same records as in <see cref="AllPlayers"/>, in the order of their places.</summary>
    public List<SerializedPlayer> ActivePlayers { get; } = new(GameConstants.MAX_NUMBER_HEROES);

    public int ActivePlayerCount => ActivePlayers.Count;

    /// <summary>Everybody in the order that players know from the quest: first the party, then who stays at home.</summary>
    public SerializedPlayer[] PartyFirst => [.. AllPlayers.OrderBy(player => player.Index < 0).ThenBy(player => player.Index)];

    public SerializedPlayer? GetPlayer(HeroModel hero, bool activeOnly) => GetPlayer(hero.Id, activeOnly);

    public SerializedPlayer? GetPlayer(string id, bool activeOnly) =>
        Players(activeOnly).ElementAtOrDefault(GetPlayerIndex(id, activeOnly));

    public int GetPlayerIndex(string id, bool activeOnly)
    {
        IReadOnlyList<SerializedPlayer> players = Players(activeOnly);
        for (int i = 0; i < players.Count; i++)
            if (players[i].HeroId == id) return i;
        return -1;
    }

    /// <summary>Gives a hero of the campaign a place in the party.</summary>
    public void AddActivePlayer(string heroId, int index)
    {
        if (GetPlayer(heroId, activeOnly: false) is not { } player) return;
        player.Index = index;
        ActivePlayers.Add(player);
    }

    /// <summary>Sends everyone home, healed.</summary>
    public void ClearActivePlayers()
    {
        foreach (SerializedPlayer player in ActivePlayers) player.Reset();
        ActivePlayers.Clear();
        foreach (SerializedPlayer player in AllPlayers) player.Index = -1;
    }

    public static int PlayerIndexSorting(SerializedPlayer a, SerializedPlayer b) => a.Index.CompareTo(b.Index);

    /// <summary>A place in the party, another one than the excluded if there is any; -1 without a party.</summary>
    public int GetRandomPlayerIndex(int excludedIndex)
    {
        if (ActivePlayerCount == 0) return -1;
        if (excludedIndex < 0) return OrvikTools.GetRandomIndex(ActivePlayers);
        OrvikTools.RandomIndexCollection.Clear();
        for (int i = 0; i < ActivePlayerCount; i++)
            if (i != excludedIndex) OrvikTools.RandomIndexCollection.Add(i);
        return OrvikTools.GetRandomElement(OrvikTools.RandomIndexCollection);
    }

    /// <summary>After reading, every record is new.</summary>
    public void ReassignActivePlayers()
    {
        ActivePlayers.Clear();
        ActivePlayers.AddRange(AllPlayers.Where(player => player.Index >= 0));
        ActivePlayers.Sort(PlayerIndexSorting);
    }

    private IReadOnlyList<SerializedPlayer> Players(bool activeOnly) => activeOnly ? ActivePlayers : AllPlayers;
}
