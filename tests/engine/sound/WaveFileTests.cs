/*
 * Checks WaveFile.Write and WaveFile.Read against each other, then Read alone against files built
 * byte by byte. File puts a LIST chunk before the format, so its callers also test the skipping of
 * chunks. Kinds feeds it the sample formats, and the last test cuts or spoils its result.
 */
using kvo.engine.sound;

namespace kvo.engine.tests.sound;

public sealed class WaveFileTests
{
    [Fact]
    public void A_wave_file_can_be_written_and_read_back()
    {
        short[] samples = [0, 1, -1, short.MaxValue, short.MinValue, 300];
        var clip = WaveFile.Read("test", WaveFile.Write(samples, 2, 22050));
        Assert.Equal(samples, clip.Samples);
        Assert.Equal((2, 22050, 3, 0f), (clip.Channels, clip.Rate, clip.Frames, clip.Start));

        // The start is written in frames and read back in seconds, so 2 frames at 22050 a second
        // become 2 / 22050.
        clip = WaveFile.Read("test", WaveFile.Write(samples, 2, 22050, start: 2));
        Assert.Equal(samples, clip.Samples);
        Assert.Equal(2f / 22050, clip.Start);
    }

    /// <summary>
    /// The sound data begins at byte 56. The RIFF size, the bytes per second and the block size
    /// stay zero, so these cases pass only while Read works without them.
    /// </summary>
    static byte[] File(int kind, int channels, int bits, params byte[] data) =>
    [
        .. "RIFF"u8, 0, 0, 0, 0, .. "WAVE"u8, .. "LIST"u8, 3, 0, 0, 0, 1, 2, 3, 0, .. "fmt "u8, 16, 0, 0, 0,
        (byte)kind, 0, (byte)channels, 0, 0x44, 0xAC, 0, 0, 0, 0, 0, 0, 0, 0, (byte)bits, 0,
        .. "data"u8, (byte)data.Length, 0, 0, 0, .. data
    ];

    /// <summary>
    /// Bytes of 8 bits are unsigned around 128, 24 bits lose their lowest byte, a third channel is
    /// dropped, and a float is multiplied by 32768 and limited, so -7 gives the lowest value.
    /// </summary>
    public static TheoryData<byte[], short[]> Kinds => new()
    {
        { File(1, 1, 8, 128, 255, 0), [0, 127 << 8, short.MinValue] },
        { File(1, 1, 24, 9, 0x34, 0x12, 9, 0xFF, 0xFF), [0x1234, -1] },
        { File(1, 3, 16, 1, 0, 2, 0, 3, 0, 4, 0, 5, 0, 6, 0), [1, 2, 4, 5] },
        { File(3, 1, 32, [.. BitConverter.GetBytes(0.5f), .. BitConverter.GetBytes(-7f)]), [16384, short.MinValue] },
    };

    [Theory, MemberData(nameof(Kinds))]
    public void Samples_of_other_sizes_are_converted_to_16_bits_and_unknown_chunks_are_skipped(
        byte[] file, short[] samples) =>
        Assert.Equal(samples, WaveFile.Read("test", file).Samples);

    [Fact]
    public void A_wave_file_without_its_end_plays_as_far_as_it_goes_and_other_damage_is_refused()
    {
        var file = File(1, 2, 16, 1, 0, 2, 0, 3, 0, 4, 0);
        for (int length = 0; length < file.Length; length++)
        {
            // The last 8 bytes are the samples. A cut before them is refused, while 0 to 7 of them
            // give no frame or one, as a frame takes 4 bytes.
            if (length < file.Length - 8)
                Assert.Throws<FormatException>(() => WaveFile.Read("test", file.AsMemory(0, length)));
            else Assert.InRange(WaveFile.Read("test", file.AsMemory(0, length)).Frames, 0, 1);
        }
        file[15 + 4] = 0x7F;    // a chunk that claims to be longer than the file
        Assert.Throws<FormatException>(() => WaveFile.Read("test", file));
        Assert.Throws<FormatException>(() => WaveFile.Read("test", File(2, 1, 4, 1, 2)));
    }
}
