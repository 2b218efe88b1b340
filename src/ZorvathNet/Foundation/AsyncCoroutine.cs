namespace ZorvathNet.Foundation;

/// <summary>Routines off the beaten track: one that waits for other threads, and a way to run one without frames.</summary>
public static class AsyncCoroutine
{
    public delegate void Task();

    /// <summary>Runs the task on the thread pool and ends with it. An error is logged under the name.</summary>
    public static IEnumerator RunOnThreadPool(Task task, string name)
    {
        var work = System.Threading.Tasks.Task.Run(() => RunLogged(task, name));
        while (!work.IsCompleted) yield return null;
    }

    /// <summary>Runs a routine and those inside it to their ends at once. Nothing else that they yield is waited for.</summary>
    public static void RunToEnd(IEnumerator routine)
    {
        while (routine.MoveNext())
            if (routine.Current is IEnumerator inner) RunToEnd(inner);
    }

    private static void RunLogged(Task task, string name)
    {
        try
        {
            task();
        }
        catch (Exception error)
        {
            ZorvLogger.LogException(error, name, ZorvLogger.Severity.Fatal);
        }
    }
}
