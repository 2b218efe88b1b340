/*
 * Holds a status, a body and headers, and builds the JSON forms in which the routes reply.
 */
using System.Text;

namespace Rendmark.StandIn;

/// <summary>What goes back for a call.</summary>
public sealed record Answer(int Status, byte[] Body)
{
    public Answer(int status, string text = "") : this(status, Encoding.UTF8.GetBytes(text)) { }

    public Dictionary<string, string> Headers { get; init; } = [];

    internal static Answer Json(object value, int status = 200) =>
        new(status, System.Text.Json.JsonSerializer.Serialize(value)) { Headers = { ["Content-Type"] = "application/json" } };

    /// <summary>
    /// Success wraps the data in an envelope with its own status.
    /// </summary>
    internal static Answer Data(object data) => Json(new { error = false, status = 200, data });

    /// <summary>
    /// The status goes into both reply and body; invalid_token is described as "invalid token".
    /// </summary>
    internal static Answer Refuse(int status, string error, string code = "") =>
        Json(new { error, status, error_description = error.Replace('_', ' '), error_code = code }, status);
}
