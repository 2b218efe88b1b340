namespace Orvik.Qelm;

// Who is in play.
public sealed partial class SerializedGame
{
    public List<SerializedPlayer> AllPlayers = [];
    public List<SerializedEnemy> Enemies = [];

    /// <summary>The heroes of the present quest, in the order of the party.</summary>
    public IReadOnlyList<SerializedPlayer> ActivePlayers =>
        AllPlayers.Where(player => player.Index >= 0).OrderBy(player => player.Index).ToList();

    public MasterMessageCache MessageCache { get; } = new();

    public SerializedPlayer? GetPlayer(string heroId, bool activeOnly) =>
        AllPlayers.Find(player => player.HeroId == heroId && (!activeOnly || player.Index >= 0));
}
