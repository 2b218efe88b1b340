/*
 * Turns a text into a self-contained Base64 string and back. Encrypt draws a salt and a vector and
 * puts them, readable, in front of the cipher text; Decrypt cuts them off again, so that
 * MakeCipher can derive the same key from the pass phrase and set up the same cipher.
 */
using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace ZorvathNet.Utils;

/// <summary>
/// Enciphers short texts under a pass phrase: Base64 of the salt, the initialisation vector and the cipher text.
/// Stored texts depend on every number here.
/// </summary>
public static class StringCipher
{
    private const int Keysize = 256;
    private const int DerivationIterations = 1000;
    /// <summary>
    /// 32 bytes, the length of the salt, the vector, the key and a cipher block alike; the length
    /// check in Decrypt rests on that.
    /// </summary>
    private const int PartBytes = Keysize / 8;

    public static string Encrypt(string plainText, string passPhrase)
    {
        // Drawn anew for each call, so the same text and pass phrase give a different result each
        // time.
        byte[] salt = Generate256BitsOfRandomEntropy();
        byte[] vector = Generate256BitsOfRandomEntropy();
        byte[] enciphered = MakeCipher(enciphers: true, passPhrase, salt, vector).DoFinal(Encoding.UTF8.GetBytes(plainText));
        return Convert.ToBase64String([.. salt, .. vector, .. enciphered]);
    }

    /// <exception cref="CryptographicException">The text is damaged, or the pass phrase is another.</exception>
    public static string Decrypt(string cipherText, string passPhrase)
    {
        // Base64 yields fewer bytes than it has characters, so this is large enough; only the
        // first "length" bytes count.
        var buffer = new byte[cipherText.Length];
        // Padding makes at least one block, so the shortest valid input is 32 + 32 + 32 = 96
        // bytes.
        if (!Convert.TryFromBase64String(cipherText, buffer, out int length) || length <= 2 * PartBytes || length % PartBytes != 0)
            throw new CryptographicException("This is no enciphered text.");
        PaddedBufferedBlockCipher cipher = MakeCipher(enciphers: false, passPhrase, buffer[..PartBytes],
            buffer[PartBytes..(2 * PartBytes)]);
        try
        {
            return Encoding.UTF8.GetString(cipher.DoFinal(buffer[(2 * PartBytes)..length]));
        }
        catch (InvalidCipherTextException error)
        {
            // Wrong padding ends in the same exception type as malformed input, so callers need to
            // catch only one.
            throw new CryptographicException("The text can't be deciphered with this pass phrase.", error);
        }
    }

    /// <summary>Rijndael with blocks of 256 bits, which the runtime lacks.</summary>
    private static PaddedBufferedBlockCipher MakeCipher(bool enciphers, string passPhrase, byte[] salt, byte[] vector)
    {
        byte[] key = Rfc2898DeriveBytes.Pbkdf2(
            Encoding.UTF8.GetBytes(passPhrase), salt, DerivationIterations, HashAlgorithmName.SHA1, PartBytes);
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(Keysize)), new Pkcs7Padding());
        cipher.Init(enciphers, new ParametersWithIV(new KeyParameter(key), vector));
        return cipher;
    }

    private static byte[] Generate256BitsOfRandomEntropy() => RandomNumberGenerator.GetBytes(PartBytes);
}
