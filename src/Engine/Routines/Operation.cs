namespace Rendmark.Engine.Routines;

/// <summary>Work under way whose progress can be shown: it ends with success or with an error text.</summary>
public class Operation : IPending
{
    /// <summary>From 0 to 1.</summary>
    public float Progress { get; set; }

    public bool IsDone { get; private set; }

    /// <summary>Null until the work has failed.</summary>
    public string? Error { get; private set; }

    public bool Succeeded => IsDone && Error == null;

    public void Succeed()
    {
        Progress = 1;
        IsDone = true;
    }

    public void Fail(string error)
    {
        Error = error;
        IsDone = true;
    }

    /// <summary>Runs steps that end this operation. If they end or fail without doing so, the operation fails.</summary>
    public void Run(IEnumerator steps) => RoutineRunner.Start(Watch(steps), GetType().Name);

    private IEnumerator Watch(IEnumerator steps)
    {
        try
        {
            yield return steps;
        }
        finally
        {
            if (!IsDone) Fail("The work ended without a result.");
        }
    }
}
