namespace Rendmark.Engine.Graphs;

/// <summary>
/// The blackboards that every tree can reach by name. They stand in the order in which they came; a destroyed one
/// is gone at once, so that nobody writes what a newly loaded one should hold.
/// </summary>
public static class GlobalBlackboards
{
    private static readonly List<IBlackboard> Boards = [];

    public static IEnumerable<IBlackboard> All => Boards.Where(IsLiving);

    public static void Add(IBlackboard board) => Boards.Add(board);

    public static void Remove(IBlackboard board) => Boards.Remove(board);

    public static IBlackboard? Find(ReadOnlySpan<char> name)
    {
        foreach (IBlackboard board in Boards)
            if (IsLiving(board) && name.SequenceEqual(board.Name)) return board;
        return null;
    }

    private static bool IsLiving(IBlackboard board) => board is not IDestroyable { IsDestroyed: true };
}
