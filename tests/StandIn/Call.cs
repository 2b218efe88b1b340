/*
 * Wraps a received request and reads path, query, form and JSON from it on demand. The target
 * stays as it came, because the store's signature covers it.
 */
using Microsoft.AspNetCore.WebUtilities;

namespace Rendmark.StandIn;

/// <summary>A request as it has arrived.</summary>
/// <param name="Target">Path and query, letter for letter.</param>
public sealed record Call(bool IsSecure, string Method, string Target, IReadOnlyDictionary<string, string> Headers, byte[] Body)
{
    public string Path => Target.Split('?')[0];

    public string Text => System.Text.Encoding.UTF8.GetString(Body);

    public bool IsForStore => Path.StartsWith($"/{SwiftStore.Bucket}");

    public JsonNode Json => JsonNode.Parse(Body)!;

    /// <summary>
    /// What follows the path is either empty or starts with the question mark, which the parser
    /// accepts.
    /// </summary>
    public string? Query(string name) => Field(Target[Path.Length..], name);

    public string? Form(string name) => Field(Text, name);

    public override string ToString() => $"{Method} {Target}";

    /// <summary>
    /// A missing field gives null.
    /// </summary>
    private static string? Field(string fields, string name) => QueryHelpers.ParseQuery(fields).GetValueOrDefault(name);
}
