/*
 * Plays single lines of notes and compares the strokes that come out as short texts. Play wraps a
 * line in a small score with one part and one section, has the score checked and then reads its
 * only part, so a case states just what it varies.
 */
using kvo.content.sound;
using kvo.content.sound.music;
using kvo.content.sound.synthesis;

namespace kvo.content.tests.sound;

public sealed class ScoreTests
{
    /// <summary>
    /// The notes of one line in a section of two bars with four beats, as "start-end pitch+pitch marks".
    /// </summary>
    static string[] Play(string line, string chords = "C | Am7/G", string part = "", double swing = 0.5)
    {
        var drum = new Patch("drum", 0, 36);
        var score = new Score();
        foreach (var text in (string[])["beats 4", $"swing {swing}", $"part p drum {part}", "loop A", "section A 2",
            $"chord | {chords} |", line])
            score.Add(default, new Words(text), new Dictionary<string, Patch> { ["drum"] = drum });

        var errors = new ContentErrors();
        score.Check(default, errors);
        errors.ThrowIfAny();
        return [.. new PartReader(score, score.Parts[0]).Read(score.Loop)
            .Select(static stroke => $"{stroke.Start:0.##}-{stroke.End:0.##} {string.Join('+', stroke.Pitches)}"
                + (stroke.Marks == Marks.None ? "" : " " + stroke.Marks))];
    }

    /// <summary>
    /// Times are in beats. The entries of a bar share its four beats equally, and brackets divide
    /// one entry further: in "- [D5 E5]" each entry has two beats, so the notes last from 6 to 7
    /// and from 7 to 8. A line with one bar is repeated to fill the section.
    /// </summary>
    [Theory]
    [InlineData("p | A4 - . C5 | - [D5 E5] |", "0-2 69", "3-6 72", "6-7 74", "7-8 76")]
    [InlineData("p | x . x! . |", "0-1 36", "2-3 36 Loud", "4-5 36", "6-7 36 Loud")]
    [InlineData("p | Bb3~ | % |", "0-4 58 SlideUp", "4-8 58 SlideUp")]
    [InlineData("p | 1 2+3 4 5? |", "0-1 60", "1-2 64+67", "2-3 72", "3-4 76 Soft", "4-5 60", "5-6 64+67", "6-7 69",
        "7-8 72 Soft")]
    [InlineData("p | r o f . |", "0-1 60", "1-2 72", "2-3 67", "4-5 67", "5-6 79", "6-7 76")]
    public void The_letters_of_a_score_give_their_notes(
        string line, params string[] expected) => Assert.Equal(expected, Play(line));

    /// <summary>
    /// A3 is 57, so G becomes B, D, G (59, 62, 67), the closest position above it.
    /// </summary>
    [Fact]
    public void Chords_lie_above_the_lowest_note_of_their_part_and_follow_the_harmony() =>
        Assert.Equal(["0-2 59+62+67", "2-4 60+64+67", "4-8 57+62+64"], Play("p | * | * |", "G C | Asus4", "from A3"));

    [Fact]
    public void Swing_lengthens_the_first_half_of_each_beat() =>
        Assert.Equal(["0-0.6 36", "0.6-1 36", "4-4.6 36", "4.6-5 36"], Play("p | [x x] . . . |", swing: 0.6));
}
