namespace Orvik.Qelm.Tasks;

/// <summary>How tasks name what they are about to authors.</summary>
internal static class AuthorText
{
    public static string NameOf(ModelBase?[] models, string kind) =>
        models.Length > 1 ? $"multiple {kind}" : models.FirstOrDefault()?.Name ?? "NULL";
}
