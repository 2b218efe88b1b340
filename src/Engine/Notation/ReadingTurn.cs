namespace Rendmark.Engine.Notation;

/// <summary>
/// Lets one thread at a time read records and templates. They lead to each other in circles, so another thread would find half of
/// what the first one reads. Packs that may refer to each other share a turn.
/// </summary>
internal sealed class ReadingTurn
{
    /// <summary>The turn of all packs but the program's own.</summary>
    public static readonly ReadingTurn OfContent = new();

    private readonly Lock _turn = new();
    private readonly List<Action> _atEnd = [];

    /// <summary>Whether this thread is the one that reads.</summary>
    public bool IsMine => _turn.IsHeldByCurrentThread;

    /// <summary>Reads something and all that it leads to, also in the middle of something else.</summary>
    public T Do<T>(Func<T> read)
    {
        if (IsMine) return read();
        lock (_turn)
        {
            try
            {
                return Linking.DoApart(read);
            }
            finally
            {
                _atEnd.ForEach(action => action());
                _atEnd.Clear();
            }
        }
    }

    /// <summary>For when others may find what was read in this turn.</summary>
    public void AtEnd(Action action) => _atEnd.Add(action);
}
