namespace Rendmark.Engine.Web;

/// <summary>How a request ended.</summary>
public enum WebOutcome
{
    None,
    Success,

    /// <summary>No whole answer: no such name or server, a time-out, a refused certificate, an abort.</summary>
    ConnectionError,

    /// <summary>The server answered with a status of 400 or above, or with a redirect that was not followed.</summary>
    ProtocolError,
}
