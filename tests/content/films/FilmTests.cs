/*
 * Checks how films are read from text and how their sounds are compressed. FilmReader gathers
 * faults in a ContentErrors, which throws them together when asked, and returns films with their
 * shots, players and words. For sound, SmallSound packs samples and Unpack below decodes them with
 * the same step tables, so that the loss can be measured.
 */
using kvo.content.films;

namespace kvo.content.tests.films;

public sealed class FilmTests
{
    [Theory]
    [InlineData("shot 2 background.home", 1, "expected a film")]
    [InlineData("== a | bgm_night\nshot 1 b", 1, "begins no film")]
    [InlineData("== a | b | c\nwalk haru 1,2", 2, "expected a shot")]
    [InlineData("== a | b | c\nshot 0 d", 2, "is no shot")]
    [InlineData("== a | b | c\nshot 1 d\nrun haru 1,2", 3, "begins with \"run\"")]
    [InlineData("== a | b | c\nshot 1 d\nwalk haru 1,2 to 3,4", 3, "is no way")]
    [InlineData("== a | b | c\nshot 1 d\nwalk haru 1,x", 3, "is no number")]
    public void An_error_is_reported_with_its_line(string text, int line, string fault)
    {
        var errors = new ContentErrors();
        new FilmReader("films.txt", errors).Read(text);
        var told = Assert.Throws<ContentException>(errors.ThrowIfAny).Errors;
        Assert.Contains(told, error => error.Place.Line == line && error.Message.Contains(fault));
    }

    [Fact]
    public void The_settings_of_a_figure_in_a_film_can_be_in_any_order()
    {
        var films = new FilmReader("films.txt", new()).Read("""
            == a | b | c
            shot 3 d 0,0,2 > 10,0
             walk haru 1,2,1.5 > 3,4 mirrored at 2
             hop figure.moku 5,6 at 1.5
             say ひとつ。　ふたつ。
            """);
        var shot = Assert.Single(Assert.Single(films).Shots);
        // A place without a third number gets 1 for it, as "10,0" does here.
        Assert.Equal((new(0f, 0f, 2f), new Spot(10f, 0f, 1f)), (shot.From, shot.To));
        // Without a goal after ">", a player's goal is its start, as with hop.
        Assert.Equal([
            new Player(new("films.txt", 3), "walk", "haru", new(1f, 2f, 1.5f), new(3f, 4f, 1f), 2f, true),
            new Player(new("films.txt", 4), "hop", "figure.moku", new(5f, 6f, 1f), new(5f, 6f, 1f), 1.5f, false),
        ], shot.Players);
        Assert.Equal(["ひとつ。　ふたつ。"], shot.Words);
    }

    /// <summary>
    /// A chord, compressed and decoded like in the page: the difference is 30 dB softer than the chord.
    /// </summary>
    [Fact]
    public void Compressed_sounds_hardly_differ_from_the_originals()
    {
        // Channels alternate: i / 2 is the time, i % 2 the channel.
        short[] samples = [.. Enumerable.Range(0, 8000).Select(i =>
            (short)(8000 * (Math.Sin(i / 2 * 0.06) + Math.Sin(i / 2 * 0.09 + i % 2))))];
        byte[] packed = SmallSound.Pack(samples);
        Assert.Equal(samples.Length / 2, packed.Length);
        double power = 0, difference = 0;
        for (int channel = 0; channel < 2; channel++)
        {
            // Packed channels lie one after the other, 2000 bytes each.
            var heard = Unpack(packed.AsSpan(channel * packed.Length / 2, packed.Length / 2));
            // The first 500 samples don't count, as the step size starts at index 0 and has yet to
            // adapt.
            for (int i = 500; i < heard.Length; i++)
            {
                power += Math.Pow(samples[i * 2 + channel], 2);
                difference += Math.Pow(samples[i * 2 + channel] - heard[i], 2);
            }
        }
        Assert.InRange(10 * Math.Log10(power / difference), 30, 100);
    }

    /// <summary>
    /// Value and index carry over from code to code, so a channel must be decoded from its
    /// beginning.
    /// </summary>
    static int[] Unpack(ReadOnlySpan<byte> packed)
    {
        var heard = new int[packed.Length * 2];
        int value = 0, index = 0;
        for (int i = 0; i < heard.Length; i++)
        {
            // The low half of a byte comes first: 0x4A gives 10, then 4.
            int code = i % 2 == 0 ? packed[i / 2] & 15 : packed[i / 2] >> 4, step = SmallSound.Steps[index];
            // An eighth of the step, plus a whole, a half and a quarter for bits 4, 2 and 1: step
            // 16 and code 5 give 2 + 16 + 4 = 22. Bit 8 turns the sign.
            int change = (step >> 3) + (code & 4) / 4 * step + (code & 2) / 2 * (step >> 1) + (code & 1) * (step >> 2);
            value = Math.Clamp(value + ((code & 8) == 0 ? change : -change), short.MinValue, short.MaxValue);
            index = Math.Clamp(index + SmallSound.IndexSteps[code & 7], 0, SmallSound.Steps.Length - 1);
            heard[i] = value;
        }
        return heard;
    }
}
