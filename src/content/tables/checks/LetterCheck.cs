/*
 * Reads the .tsv and .txt files in the folders with texts and asks Typefaces about each letter
 * outside ASCII. Files are sorted by ordinal order, so errors come in the same order on each run.
 */
using System.Text;
using kvo.content.art;
using kvo.content.art.pictures;
using kvo.content.tables.sheets;

namespace kvo.content.tables.checks;

/// <summary>Finds letters that none of the game's fonts has. Players would see a gap.</summary>
sealed class LetterCheck : ContentCheck
{
    /// <summary>The folders with texts, and their names in error messages.</summary>
    static readonly (string Texts, string Named)[] Folders = [("game", "game"), ("templates", "")];
    static readonly string[] Endings = [".tsv", ".txt"];

    protected override void Run(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        // Remembers letters that the fonts have, to ask only once for each. Missing letters aren't
        // kept, so every place where one occurs is reported.
        var right = new HashSet<Rune>();
        foreach (var (texts, named) in Folders)
            foreach (string file in Directory.EnumerateFiles(Path.Combine(folder, texts), "*",
                SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                if (Endings.Contains(Path.GetExtension(file)))
                    Check(file, Path.GetRelativePath(Path.Combine(folder, named), file));

        // The name is for messages: "game/a.tsv" is shown as "a.tsv", but files in "templates"
        // keep their folder.
        void Check(string path, string name)
        {
            int number = 0;
            foreach (string line in File.ReadLines(path))
            {
                number++;
                // Runes keep letters beyond 16 bits whole, where chars would split them into two
                // surrogates.
                foreach (var letter in line.EnumerateRunes())
                {
                    if (letter.Value < 0x80 || right.Contains(letter)) continue;

                    if (Typefaces.Have(letter)) right.Add(letter);
                    else errors.Add(name, number, $"the fonts lack \"{letter}\"");
                }
            }
        }
    }
}
