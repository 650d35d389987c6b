/*
 * Packs two byte strings so that they can be separated again without a delimiter, which binary
 * data could contain itself. RsaCrypt stores modulus and exponent this way, RsaCryptUtil the nonce
 * and the signature.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;

namespace kvo.api.protection;

/// <summary>Two byte strings in one block: both lengths first, two bytes each, high byte first.</summary>
static class LengthPrefixed
{
    const int HeadBytes = 4;

    public static void Write(Stream output, ReadOnlySpan<byte> first, ReadOnlySpan<byte> second)
    {
        Span<byte> head = stackalloc byte[HeadBytes];
        BinaryPrimitives.WriteUInt16BigEndian(head, (ushort)first.Length);
        BinaryPrimitives.WriteUInt16BigEndian(head[2..], (ushort)second.Length);
        output.Write(head);
        output.Write(first);
        output.Write(second);
    }

    public static (byte[] First, byte[] Second) Read(ReadOnlySpan<byte> block)
    {
        if (block.Length < HeadBytes) throw new CryptographicException("the block ends before its lengths");

        int first = BinaryPrimitives.ReadUInt16BigEndian(block);
        int second = BinaryPrimitives.ReadUInt16BigEndian(block[2..]);
        // The sum has to match exactly, so missing and surplus bytes both fail, and the slices
        // below stay in range. Lengths of 128 and 3 demand 135 bytes.
        if (block.Length != HeadBytes + first + second)
            throw new CryptographicException(
                $"the block has {block.Length} bytes; its lengths say {HeadBytes + first + second}");

        return (block.Slice(HeadBytes, first).ToArray(), block[(HeadBytes + first)..].ToArray());
    }
}
