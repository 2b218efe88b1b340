namespace Rendmark.StandIn;

/// <summary>What a test can let happen to a call.</summary>
public abstract record Fault
{
    /// <summary>Nothing is done, and this is the answer.</summary>
    public sealed record Instead(Answer Answer) : Fault;

    /// <summary>Nothing is done, and the connection breaks without an answer, as when the service is gone.</summary>
    public sealed record Refuse : Fault;

    /// <summary>The call waits, and is carried out afterwards, even if the caller has given up.</summary>
    public sealed record Hang(Task Until) : Fault;

    /// <summary>The call is carried out, but the connection breaks in the middle of the answer.</summary>
    public sealed record BreakOff : Fault;
}
