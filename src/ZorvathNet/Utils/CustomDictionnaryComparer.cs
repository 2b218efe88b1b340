namespace ZorvathNet.Utils;

/// <summary>Takes two entries of a table of texts for the same when their keys are.</summary>
public sealed class CustomDictionnaryComparer : IEqualityComparer<KeyValuePair<string, string>>
{
    public bool Equals(KeyValuePair<string, string> x, KeyValuePair<string, string> y) => x.Key == y.Key;

    public int GetHashCode(KeyValuePair<string, string> pair) => pair.Key.GetHashCode();
}
