/*
 * Reads a file into a table of sounds and copies the number and intro of its "music" rows to
 * "sound/music". Repeated story names are removed first, so a line dropped there brings no music
 * either.
 */
using kvo.content.tables.links;
using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>Adds the table of all sounds, and creates that of the music from it.</summary>
static class MusicSheets
{
    public static void Add(SheetBook book, string file, ContentErrors errors)
    {
        var numbers = SheetReader.Read(Path.GetFileName(file), File.ReadAllText(file), errors)[0];
        var music = numbers.Derive("sound/music", "id", "intro");
        book.Add(numbers);
        book.Add(music);
        // Sounds without a story name are left out, because their shared empty value would count
        // as repeated.
        LinkChecker.RemoveRepeated(numbers.Rows.Where(static sound => sound["story name"] != ""), "story name", errors);
        foreach (var piece in numbers.Rows.Where(sound => sound["kind"] == "music"))
            music.Add(piece.Line, [piece["number"], piece["intro"]]);
    }
}
