namespace Rendmark.Engine.Web;

/// <summary>What came of a request, put together on another thread.</summary>
internal sealed record WebAnswer(int Status, byte[] Body, string? Reason = null)
{
    /// <summary>A redirect that arrives here was not followed, so nothing was done.</summary>
    public const int FirstErrorStatus = 300;

    public WebOutcome Outcome =>
        Status == 0 ? WebOutcome.ConnectionError : Status < FirstErrorStatus ? WebOutcome.Success : WebOutcome.ProtocolError;

    public string Error => Outcome switch
    {
        WebOutcome.Success => "",
        WebOutcome.ProtocolError => $"HTTP/1.1 {Status} {Reason}",
        _ => Reason!,
    };
}
