/*
 * Enciphers and deciphers bytes block by block. The constructor stretches the key into 15 round
 * keys, the only state of an instance, which both directions read and leave unchanged. Encrypt
 * pads the text, then adds the previous enciphered block to each block before EncryptBlock;
 * Decrypt undoes these steps in reverse and removes the padding. Both need the same vector of 32
 * bytes, which stands in for the block before the first.
 */
using System.Security.Cryptography;

namespace ZorvathNet;

/// <summary>
/// The Rijndael cipher with keys and blocks of 256 bits, chained (CBC) and padded (PKCS #7). The standard library has
/// it with blocks of 128 bits only, as AES. Meant for short texts at rest: it is slow, and its timing tells of the key.
/// </summary>
internal sealed class Rijndael256
{
    public const int BlockBytes = 32;

    private const int Rounds = 14;
    private const int RowCount = 4;

    /// <summary>How many columns each row moves.</summary>
    private static readonly int[] Shifts = [0, 1, 3, 4];
    /// <summary>
    /// Unmix undoes Mix: in the cipher's field 2·14, 3·9, 1·13 and 1·11 are 28, 27, 13 and 11, and
    /// their XOR is 1.
    /// </summary>
    private static readonly byte[] Mix = [2, 3, 1, 1];
    private static readonly byte[] Unmix = [14, 11, 13, 9];
    private static readonly byte[] Substitutes = [.. Enumerable.Range(0, 256).Select(value => Substitute((byte)value))];
    /// <summary>
    /// Inverts Substitutes by search, so it must stay declared below it: static fields are set in
    /// the order of the text.
    /// </summary>
    private static readonly byte[] Originals = [.. Enumerable.Range(0, 256).Select(value => (byte)Array.IndexOf(Substitutes, (byte)value))];

    private readonly byte[] _roundKeys = new byte[BlockBytes * (Rounds + 1)];

    public Rijndael256(byte[] key)
    {
        // The 32 bytes of the key are the first round key; each later word is the one before it,
        // altered at some offsets, XORed with the one 32 bytes back.
        key.CopyTo(_roundKeys, 0);
        byte constant = 1;
        for (int i = BlockBytes; i < _roundKeys.Length; i += RowCount)
        {
            byte[] word = _roundKeys[(i - RowCount)..i];
            if (i % BlockBytes == 0) word = [word[1], word[2], word[3], word[0]];
            // Runs twice per round key: at offset 0 after the turn above, and at offset 16 with
            // neither turn nor constant.
            if (i % (BlockBytes / 2) == 0) word = [.. word.Select(value => Substitutes[value])];
            if (i % BlockBytes == 0)
            {
                word[0] ^= constant;
                // Runs 1, 2, 4 up to 128, then 27, where the doubling wraps in the field.
                constant = Multiply(constant, 2);
            }
            for (int row = 0; row < RowCount; row++) _roundKeys[i + row] = (byte)(_roundKeys[i + row - BlockBytes] ^ word[row]);
        }
    }

    public byte[] Encrypt(ReadOnlySpan<byte> plain, ReadOnlySpan<byte> vector)
    {
        // From 1 to 32, never 0, so that Decrypt always finds padding: 5 bytes get 27 more, and 32
        // bytes get a whole extra block.
        int padding = BlockBytes - plain.Length % BlockBytes;
        var text = new byte[plain.Length + padding];
        plain.CopyTo(text);
        text.AsSpan(plain.Length).Fill((byte)padding);
        ReadOnlySpan<byte> previous = vector;
        for (int start = 0; start < text.Length; start += BlockBytes)
        {
            Span<byte> block = text.AsSpan(start, BlockBytes);
            Add(block, previous);
            EncryptBlock(block);
            // A view, not a copy: it shows the block as enciphered, and later rounds of the loop
            // leave it alone.
            previous = block;
        }
        return text;
    }

    /// <exception cref="CryptographicException">The text is damaged, or the key is another.</exception>
    public byte[] Decrypt(ReadOnlySpan<byte> enciphered, ReadOnlySpan<byte> vector)
    {
        // A copy, because the chaining below needs the previous block still enciphered. The input
        // must be one or more whole blocks.
        byte[] text = enciphered.ToArray();
        ReadOnlySpan<byte> previous = vector;
        for (int start = 0; start < text.Length; start += BlockBytes)
        {
            Span<byte> block = text.AsSpan(start, BlockBytes);
            DecryptBlock(block);
            Add(block, previous);
            previous = enciphered.Slice(start, BlockBytes);
        }
        byte padding = text[^1];
        // Checks all the padding, not just its last byte: an end of 3, 3, 3 is cut off, while 9,
        // 3, 3 is refused.
        if (padding is 0 or > BlockBytes || text.AsSpan(text.Length - padding).ContainsAnyExcept(padding))
            throw new CryptographicException("The text is damaged, or the key is another.");
        return text[..^padding];
    }

    private void EncryptBlock(Span<byte> block)
    {
        AddRoundKey(block, 0);
        Span<byte> old = stackalloc byte[BlockBytes];
        for (int round = 1; round <= Rounds; round++)
        {
            block.CopyTo(old);
            // Substitutes and shifts the rows in one pass, hence the copy: place 1 takes the byte
            // from 5, and place 29 wraps round to 1.
            for (int i = 0; i < BlockBytes; i++) block[i] = Substitutes[old[ShiftedFrom(i)]];
            if (round < Rounds) MixColumns(block, Mix);
            AddRoundKey(block, round);
        }
    }

    private void DecryptBlock(Span<byte> block)
    {
        Span<byte> old = stackalloc byte[BlockBytes];
        for (int round = Rounds; round > 0; round--)
        {
            AddRoundKey(block, round);
            // Comes after the key, which encryption added last. The last round wasn't mixed, so it
            // has nothing to undo.
            if (round < Rounds) MixColumns(block, Unmix);
            block.CopyTo(old);
            for (int i = 0; i < BlockBytes; i++) block[ShiftedFrom(i)] = Originals[old[i]];
        }
        AddRoundKey(block, 0);
    }

    // A block is a table of four rows, stored column by column.
    private static int ShiftedFrom(int place) => (place + Shifts[place % RowCount] * RowCount) % BlockBytes;

    private static void MixColumns(Span<byte> block, byte[] factors)
    {
        Span<byte> old = stackalloc byte[RowCount];
        for (int column = 0; column < BlockBytes; column += RowCount)
        {
            block.Slice(column, RowCount).CopyTo(old);
            for (int row = 0; row < RowCount; row++)
            {
                int sum = 0;
                for (int i = 0; i < RowCount; i++) sum ^= Multiply(old[(row + i) % RowCount], factors[i]);
                block[column + row] = (byte)sum;
            }
        }
    }

    private void AddRoundKey(Span<byte> block, int round) => Add(block, _roundKeys.AsSpan(round * BlockBytes, BlockBytes));

    /// <summary>
    /// XOR undoes itself, so this step serves both directions, for round keys and for chaining.
    /// </summary>
    private static void Add(Span<byte> block, ReadOnlySpan<byte> other)
    {
        for (int i = 0; i < BlockBytes; i++) block[i] ^= other[i];
    }

    private static byte Substitute(byte value)
    {
        byte inverse = 1;
        // A non-zero value to the power 255 is 1 in this field, so the power 254 is its inverse;
        // zero stays zero.
        for (int i = 0; i < 254; i++) inverse = Multiply(inverse, value);
        // With the turns below, 0 gives 0x63, and 1 gives 0x63 ^ 0x1F = 0x7C.
        int mixed = inverse ^ 0x63;
        for (int turn = 1; turn <= 4; turn++) mixed ^= byte.RotateLeft(inverse, turn);
        return (byte)mixed;
    }

    /// <summary>The product in the field of 256 elements that the cipher is defined over.</summary>
    private static byte Multiply(byte a, byte b)
    {
        int product = 0;
        for (int factor = a; b != 0; b >>= 1)
        {
            if ((b & 1) != 0) product ^= factor;
            factor <<= 1;
            // Brings the factor back to eight bits: 128 doubled is 0x100, and 0x100 ^ 0x11B =
            // 0x1B.
            if (factor > byte.MaxValue) factor ^= 0x11B;
        }
        return (byte)product;
    }
}
