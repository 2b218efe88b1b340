/*
 * Checks that StringCipher gives back what it encrypts, still reads an older text, and refuses
 * damaged input with one kind of exception.
 */
using System.Security.Cryptography;

namespace ZorvathNet.Tests;

public sealed class StringCipherTests
{
    /// <summary>
    /// Base64 of 128 letters holds 96 bytes, and 172 letters hold 128. That is 64 bytes beside the
    /// text plus blocks of 32; padding takes at least one byte, so 32 letters need a second block.
    /// </summary>
    [Theory]
    [InlineData(0, 128)]
    [InlineData(31, 128)]
    [InlineData(32, 172)]
    public void Texts_come_back_and_never_look_the_same_twice(int letters, int storedLetters)
    {
        string text = new('x', letters);
        // Half a surrogate pair is no valid Unicode, yet must not make the encoding throw.
        string passPhrase = "half a pair \ud800";
        string stored = StringCipher.Encrypt(text, passPhrase);

        Assert.Equal(storedLetters, stored.Length);
        Assert.NotEqual(stored, StringCipher.Encrypt(text, passPhrase));
        Assert.Equal(text, StringCipher.Decrypt(stored, passPhrase));
    }

    /// <summary>Made by another library's cipher.</summary>
    [Fact]
    public void Reads_what_was_stored_long_ago() => Assert.Equal("The lantern hangs over the third door, Zoë.", StringCipher.Decrypt(
        "r3fMQgU0bnxrxq1U9BOIuBykSp8ZDe6/NETv0Mn10ahz6r3/4aLaBOC4vb4RCLb2mLiRedF1iSrY6beGdpWCW6"
        + "/CC7vEwSNYInHfuPbJ6zuBZaIywpBLARsdhV8Kqe99icsewz2teM/s8v82nkq79pvb5M2BYds0123vye4noZc=", "open \ud800 up"));

    /// <summary>
    /// "AAAA" is proper base64 but only 3 bytes long, too short for the 64 that accompany the text.
    /// </summary>
    [Theory]
    [InlineData("no base64!")]
    [InlineData("")]
    [InlineData("AAAA")]
    public void Damaged_texts_are_refused(string stored) =>
        Assert.Throws<CryptographicException>(() => StringCipher.Decrypt(stored, "phrase"));

    [Fact]
    public void Another_pass_phrase_does_not_help()
    {
        string stored = StringCipher.Encrypt("secret", "phrase");
        string? found = null;
        try
        {
            found = StringCipher.Decrypt(stored, "another");
        }
        catch (CryptographicException)
        {
            // One text in 256 passes for valid by chance, as nonsense.
        }
        Assert.NotEqual("secret", found);
    }
}
