using System.Security.Cryptography;
using System.Text;

namespace ZorvathNet;

/// <summary>
/// Enciphers short texts under a pass phrase: Base64 of the salt, the initialisation vector and the cipher text.
/// Stored texts depend on every number here.
/// </summary>
public static class StringCipher
{
    private const int Keysize = 256;
    private const int DerivationIterations = 1000;
    private const int PartBytes = Keysize / 8;

    public static string Encrypt(string plainText, string passPhrase)
    {
        byte[] salt = Generate256BitsOfRandomEntropy();
        byte[] vector = Generate256BitsOfRandomEntropy();
        byte[] enciphered = MakeCipher(passPhrase, salt).Encrypt(Encoding.UTF8.GetBytes(plainText), vector);
        return Convert.ToBase64String([.. salt, .. vector, .. enciphered]);
    }

    /// <exception cref="CryptographicException">The text is damaged, or the pass phrase is another.</exception>
    public static string Decrypt(string cipherText, string passPhrase)
    {
        var buffer = new byte[cipherText.Length];
        if (!Convert.TryFromBase64String(cipherText, buffer, out int length) || length <= 2 * PartBytes || length % PartBytes != 0)
            throw new CryptographicException("This is no enciphered text.");
        ReadOnlySpan<byte> stored = buffer.AsSpan(0, length);
        Rijndael256 cipher = MakeCipher(passPhrase, stored[..PartBytes]);
        return Encoding.UTF8.GetString(cipher.Decrypt(stored[(2 * PartBytes)..], stored.Slice(PartBytes, PartBytes)));
    }

    private static Rijndael256 MakeCipher(string passPhrase, ReadOnlySpan<byte> salt) => new(
        Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(passPhrase), salt, DerivationIterations, HashAlgorithmName.SHA1, PartBytes));

    private static byte[] Generate256BitsOfRandomEntropy() => RandomNumberGenerator.GetBytes(PartBytes);
}
