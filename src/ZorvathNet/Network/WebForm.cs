/*
 * Builds a form POST without sending it: each pair becomes key=value, joined by '&'. Values are
 * percent-escaped but keys go in unchanged, so keys must need no escaping.
 */
using System.Text;

namespace ZorvathNet.Network;

/// <summary>Requests that carry their fields as a browser's form does.</summary>
internal static class WebForm
{
    public static WebRequest Post(string url, IEnumerable<KeyValuePair<string, string>> fields) => new(url)
    {
        Method = "POST",
        FollowsRedirects = false,
        Headers = { ["Content-Type"] = "application/x-www-form-urlencoded" },
        Upload = Encoding.UTF8.GetBytes(string.Join('&', fields.Select(field => $"{field.Key}={Uri.EscapeDataString(field.Value)}"))),
    };
}
