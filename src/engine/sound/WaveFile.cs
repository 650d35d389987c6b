using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace kvo.engine.sound;

/// <summary>
/// Reads and writes WAV files. Reading takes whole numbers of 8 to 32 bits and floats; of more than two channels the
/// first two.
/// </summary>
public static class WaveFile
{
    internal const int HeadLength = 44;

    /// <summary>The length of a chunk with a single mark, and the place of its number of frames.</summary>
    const int MarkLength = 28, MarkedFrame = 24;

    const int WholeNumbers = 1;
    const int Floats = 3;
    const int Extended = 0xFFFE;

    public static AudioClip Read(string name, ReadOnlyMemory<byte> content)
    {
        var file = content.Span;
        if (file.Length < 12 || !file[..4].SequenceEqual("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
            throw new FormatException($"{name} is no WAV file.");

        var format = ReadOnlySpan<byte>.Empty;
        int start = 0;
        for (int at = 12; at <= file.Length - 8;)
        {
            var kind = file.Slice(at, 4);
            long length = BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 4)..]);
            // A file that is incomplete still plays as far as it goes.
            var body = file.Slice(at + 8, (int)Math.Min(length, file.Length - at - 8));
            if (kind.SequenceEqual("fmt "u8)) format = body;
            if (kind.SequenceEqual("cue "u8) && body.Length >= MarkLength)
                start = BinaryPrimitives.ReadInt32LittleEndian(body[MarkedFrame..]);
            if (kind.SequenceEqual("data"u8))
                return Decode(name, format, content.Slice(at + 8, body.Length), start);

            long next = at + 8 + length + (length & 1);
            if (next > file.Length) break;
            at = (int)next;
        }
        throw new FormatException($"{name} has no samples.");
    }

    /// <param name="start">The frame with which the piece begins: see <see cref="AudioClip.Start"/>.</param>
    public static byte[] Write(ReadOnlySpan<short> samples, int channels = 2, int rate = Mixer.Rate,
        int start = 0)
    {
        int length = samples.Length * sizeof(short);
        byte[] mark = start > 0 ? Mark(start) : [];
        var file = new byte[HeadLength + mark.Length + length];
        var head = Head(length, channels, rate).AsSpan();
        BinaryPrimitives.WriteInt32LittleEndian(head[4..], file.Length - 8);
        // Marks stand before the samples, whose own head is the last part of the file's.
        head[..^8].CopyTo(file);
        mark.CopyTo(file, HeadLength - 8);
        head[^8..].CopyTo(file.AsSpan(HeadLength - 8 + mark.Length));
        MemoryMarshal.AsBytes(samples).CopyTo(file.AsSpan(HeadLength + mark.Length));
        return file;
    }

    /// <summary>Creates the header of a WAV file with samples of 16 bits.</summary>
    /// <param name="length">How many bytes the samples take.</param>
    internal static byte[] Head(int length, int channels, int rate)
    {
        var file = new byte[HeadLength];
        var head = file.AsSpan();
        "RIFF"u8.CopyTo(head);
        BinaryPrimitives.WriteInt32LittleEndian(head[4..], HeadLength + length - 8);
        "WAVEfmt "u8.CopyTo(head[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(head[20..], WholeNumbers);
        BinaryPrimitives.WriteInt16LittleEndian(head[22..], (short)channels);
        BinaryPrimitives.WriteInt32LittleEndian(head[24..], rate);
        BinaryPrimitives.WriteInt32LittleEndian(head[28..], rate * channels * sizeof(short));
        BinaryPrimitives.WriteInt16LittleEndian(head[32..], (short)(channels * sizeof(short)));
        BinaryPrimitives.WriteInt16LittleEndian(head[34..], 16);
        "data"u8.CopyTo(head[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[40..], length);
        return file;
    }

    /// <summary>Creates a chunk that marks a frame.</summary>
    static byte[] Mark(int frame)
    {
        byte[] chunk = new byte[8 + MarkLength];
        "cue "u8.CopyTo(chunk);
        BinaryPrimitives.WriteInt32LittleEndian(chunk.AsSpan(4), MarkLength);
        BinaryPrimitives.WriteInt32LittleEndian(chunk.AsSpan(8), 1);
        "data"u8.CopyTo(chunk.AsSpan(20));
        BinaryPrimitives.WriteInt32LittleEndian(chunk.AsSpan(8 + MarkedFrame), frame);
        return chunk;
    }

    static AudioClip Decode(string name, ReadOnlySpan<byte> format, ReadOnlyMemory<byte> content, int start)
    {
        if (format.Length < 16) throw new FormatException($"{name} doesn't say what its samples are.");

        int kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        int channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        int rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        int bits = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]);
        if (kind == Extended && format.Length >= 26) kind = BinaryPrimitives.ReadUInt16LittleEndian(format[24..]);
        bool isKnown = kind == WholeNumbers ? bits is 8 or 16 or 24 or 32 : kind == Floats && bits == 32;
        if (!isKnown || channels == 0 || rate is < 1000 or > 384000)
            throw new FormatException(
                $"{name} has samples of kind {kind} with {bits} bits, {channels} channels, rate {rate}; "
                    + "expected whole numbers or 32-bit floats.");

        // This is the form that the content builder writes:
        // reading a piece of music must not take a tenth of a second.
        if (kind == WholeNumbers && bits == 16 && channels <= 2)
            return new AudioClip(name, content[..(content.Length / (2 * channels) * 2 * channels)], channels, rate)
            {
                Start = (float)start / rate,
            };

        var data = content.Span;
        int size = bits / 8;
        int frames = data.Length / (size * channels);
        int kept = Math.Min(channels, 2);
        var samples = new short[frames * kept];
        for (int frame = 0, to = 0; frame < frames; frame++)
            for (int channel = 0; channel < kept; channel++)
                samples[to++] = Sample(data.Slice((frame * channels + channel) * size, size), kind);
        return new AudioClip(name, samples, kept, rate) { Start = (float)start / rate };
    }

    /// <summary>The upper 16 bits of a little-endian number; 8-bit ones count from 128.</summary>
    static short Sample(ReadOnlySpan<byte> bytes, int kind) =>
        kind == Floats ? Mixer.ToShort(BinaryPrimitives.ReadSingleLittleEndian(bytes))
        : bytes.Length == 1 ? (short)((bytes[0] - 128) << 8)
        : BinaryPrimitives.ReadInt16LittleEndian(bytes[^2..]);
}
