namespace Rendmark.Game.Tests.Saves;

/// <summary>Lets changes of files fail, until it is disposed.</summary>
public sealed class FailingDisk : IDisposable
{
    private readonly int _first, _last;
    private int _changes;

    private FailingDisk(int first, int last)
    {
        (_first, _last) = (first, last);
        Files.Changing += Count;
    }

    public bool HasFailed => _changes >= _first;

    public static FailingDisk Always() => new(1, int.MaxValue);

    /// <summary>
    /// Does some work again and again: with its first change of a file failing, then its second, and so on until none does. The check
    /// follows each failure, with a disk that works again.
    /// </summary>
    public static void TryEveryChange(Action work, Action check)
    {
        for (int number = 1; ; number++)
        {
            using (var disk = new FailingDisk(number, number))
            {
                work();
                Assert.True(disk.HasFailed || number > 1, "The work changes no file.");
                if (!disk.HasFailed) return;
            }
            check();
        }
    }

    public void Dispose() => Files.Changing -= Count;

    private void Count(string path)
    {
        int number = Interlocked.Increment(ref _changes);
        if (number >= _first && number <= _last) throw new IOException($"No space left on device: {path}");
    }
}
