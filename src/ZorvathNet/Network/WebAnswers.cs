using System.Globalization;
using System.Text.Json;

namespace ZorvathNet.Network;

/// <summary>Reads what servers send, which may be anything: what makes no sense reads as null.</summary>
internal static class WebAnswers
{
    public static T? ReadRecord<T>(this WebRequest request) where T : class
    {
        try
        {
            return Json.Read<T>(request.Body);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static JsonObject? ReadObject(this WebRequest request)
    {
        try
        {
            return JsonNode.Parse(request.Text, documentOptions: new() { AllowDuplicateProperties = false }) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Not by the player's culture, whose calendar may be another.</summary>
    public static DateTime? ReadDate(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out DateTime date) ? date : null;
}
