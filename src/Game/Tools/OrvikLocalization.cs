/// <summary>Turns the keys of texts into what players read in their language.</summary>
public static class OrvikLocalization
{
    /// <summary>A key without a text stands for itself.</summary>
    public static string Get(string key) => key;
}
