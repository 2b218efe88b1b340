using System.Runtime.InteropServices;
using System.Security.Cryptography;
using EngineRandom = Rendmark.Engine.Values.RandomGenerator;

namespace ZorvathNet.Utils;

/// <summary>
/// The pass phrase of this installation. Half of it is kept, scrambled; the other half is which program asks. It must
/// never be logged or stored.
/// </summary>
public static class UniqueId
{
    private const string _kKey = "key";
    private const int Length = 63;

    public static string GetUniqueId()
    {
        string stored = KeyValueStore.GetString(_kKey, "");
        if (stored.Length != Length)
        {
            stored = _Shuffle(RandomNumberGenerator.GetHexString(Length, lowercase: true), RandomNumberGenerator.GetInt32(int.MaxValue));
            KeyValueStore.SetString(_kKey, stored);
            KeyValueStore.Save();
        }
        return _Shuffle(stored, CoreApplication.GetSimplifiedUserAgent().Sum(letter => letter));
    }

    /// <summary>Swaps the bytes of the letters, so that most letters become others. The same seed gives the same result.</summary>
    private static string _Shuffle(string text, int seed)
    {
        var random = new EngineRandom(seed);
        char[] letters = text.ToCharArray();
        Span<byte> bytes = MemoryMarshal.AsBytes(letters.AsSpan());
        for (int i = bytes.Length - 1; i > 0; i--)
        {
            int other = random.Int(0, i);
            (bytes[i], bytes[other]) = (bytes[other], bytes[i]);
        }
        letters.AsSpan().Replace('\0', '\u0001');
        return new string(letters);
    }
}
