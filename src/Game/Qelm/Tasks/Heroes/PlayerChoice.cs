namespace Orvik.Qelm.Tasks;

/// <summary>Which hero a task is about: the one whom its tree runs for, or one by the place in the party.</summary>
internal static class PlayerChoice
{
    public const string MissingPlayer = "Context is either null or not Orvik.Qelm.SerializedPlayer";

    public static SerializedPlayer? Find(DialogueTreeOwner? owner, bool useContext, int index) => useContext
        ? (owner as IProcess)?.Context as SerializedPlayer
        : GameData.Game.ActivePlayers.ElementAtOrDefault(index);
}
