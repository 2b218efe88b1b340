namespace Orvik.Qelm;

/// <summary>Turns ids into the numbers that saved games know them by. It must never change.</summary>
public static class SavedHash
{
    private const int Seed = 5381;
    private const int Factor = 1566083941;

    public static int Of(string text)
    {
        int even = Seed, odd = Seed;
        for (int i = 0; i < text.Length && text[i] != 0; i++)
        {
            if (i % 2 == 0) even = unchecked(even * 33) ^ text[i];
            else odd = unchecked(odd * 33) ^ text[i];
        }
        return unchecked(even + odd * Factor);
    }
}
