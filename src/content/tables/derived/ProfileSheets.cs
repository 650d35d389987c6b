/*
 * Joins the texts in "profiles" with the tables of units, supports and enemies, and adds three
 * tables to the book. The looks tie each resource to a recipe, and the recipe is the id of a
 * profile; so a costume speaks the lines of the unit whose recipe it names. The words have a row
 * for each look and moment, the picture book one for each page. Moods are written as words in the
 * profiles and turned into motions here.
 */
using kvo.content.art.figures;
using kvo.content.tables.sheets;
using kvo.database;

namespace kvo.content.tables.derived;

/// <summary>
/// Creates the lines of all units and the texts of the picture book, with the numbers that the game expects.
/// </summary>
sealed class ProfileSheets(SheetBook book, ContentErrors errors)
{
    /// <summary>
    /// The columns of "profiles" with the moments at which their text is said. A column with two
    /// moments gives two rows with the same text: "put" fills both Put_1 and Put_2.
    /// </summary>
    static readonly (string Column, eVoiceType[] Moments)[] Lines =
    [
        ("join", [eVoiceType.Join]),
        ("home1", [eVoiceType.Home_1]),
        ("home2", [eVoiceType.Home_2]),
        ("home3", [eVoiceType.Home_3]),
        ("home20", [eVoiceType.HomeLevelUp_1]),
        ("home40", [eVoiceType.HomeLevelUp_2]),
        ("home60", [eVoiceType.HomeLevelUp_3]),
        ("alone", [eVoiceType.Alone]),
        ("put", [eVoiceType.Put_1, eVoiceType.Put_2]),
        ("skill", [eVoiceType.ActivateSkill]),
        ("win", [eVoiceType.Victory_1, eVoiceType.Victory_2]),
        ("lose", [eVoiceType.Lose]),
        ("levelup", [eVoiceType.LevelUp_1, eVoiceType.LevelUp_2]),
        ("classchange", [eVoiceType.ClassChange]),
    ];

    /// <summary>The moods of the calls that have no text. All others sound calm.</summary>
    static readonly (eVoiceType Moment, string Mood)[] Calls =
    [
        (eVoiceType.StatusAilment, "sad"), (eVoiceType.KnockedOut, "sad"),
        (eVoiceType.PartVoiceHappy, "joy"), (eVoiceType.PartVoiceAngry, "sad"),
        (eVoiceType.PartVoiceSad, "sad"), (eVoiceType.PartVoiceFun, "joy"),
    ];

    /// <summary>The motions of standing pictures for the moods of the texts.</summary>
    static readonly Dictionary<string, string> Moods =
        StandingSkeleton.Moods.ToDictionary(mood => mood.Mood, mood => mood.Motion);

    public void Add()
    {
        // The looks have to come first, because AddWords reads "units/looks" back from the book.
        AddLooks();
        AddWords();
        AddPictureBook();
    }

    /// <summary>Adds the usual look of each unit, and its costumes.</summary>
    void AddLooks()
    {
        var looks = book["units"].Derive("units/looks", "resource", "recipe", "skin_type");
        book.Add(looks);
        foreach (var card in book["units"].Rows.Concat(book["supports"].Rows))
            looks.Add(card.Line, [card["resource"], card["recipe"], "0"]);
        // Skin 0 is passed over, since the cards above have already given the usual looks. The
        // recipe is what stands before the first dot: "anna.summer" belongs to "anna", and a name
        // without a dot is taken whole.
        foreach (var skin in book["units/unit_skin"].Rows.Where(skin => skin["skin_id"] != "0"))
            looks.Add(skin.Line, [skin["resource_id"], skin["costume"].Split('.')[0], "0"]);
    }

    /// <summary>
    /// Adds the spoken lines and the calls for each look. A look without a profile is passed over
    /// silently and gets neither.
    /// </summary>
    void AddWords()
    {
        var words = book["profiles"].Derive("profiles/words", "resource", "voice_id", "emote", "message");
        book.Add(words);
        // Ids have to be unique by now, because ToDictionary throws on a repeated key.
        var profiles = book["profiles"].Rows.ToDictionary(profile => profile["id"]);
        foreach (var look in book["units/looks"].Rows)
        {
            if (!profiles.TryGetValue(look["recipe"], out var profile)) continue;

            // An empty column gives no row for its moments.
            foreach (var (column, moments) in Lines.Where(line => profile[line.Column] != ""))
            {
                var (mood, text) = MoodOf(profile, column);
                foreach (var moment in moments)
                    words.Add(profile.Line, [look["resource"], $"{(int)moment}", mood, text]);
            }
            foreach (var (moment, mood) in Calls)
                words.Add(profile.Line, [look["resource"], $"{(int)moment}", Moods[mood], ""]);
        }
    }

    /// <summary>Reads a text with its mood: "joy: …" is said with joy.</summary>
    (string Mood, string Text) MoodOf(SheetRow profile, string column)
    {
        string text = profile[column];
        // The space belongs to the mark: "joy: Hello" is cut at 3 into "joy" and "Hello", while
        // "joy:Hello" has no mood and is said calmly as it stands. A sentence that contains ": "
        // further on is also read as a mood, and reported if the words before it aren't one.
        int colon = text.IndexOf(": ", StringComparison.Ordinal);
        if (colon < 0) return (Moods["calm"], text);
        if (Moods.TryGetValue(text[..colon], out string? mood)) return (mood, text[(colon + 2)..]);

        errors.Add(profile.Place,
            $"{column} begins with the mood \"{text[..colon]}\"; expected {string.Join(", ", Moods.Keys)}");
        // After the error, the whole text is kept with the calm motion, so that the table still
        // gets its row.
        return (Moods["calm"], text);
    }

    /// <summary>
    /// Adds the pages of units, supports and enemies. Units take theirs from the profile of their
    /// recipe, and a missing one is an error here; the others bring their own text, which fills
    /// both columns. The \\n in the texts stays a backslash and an n, so no cell contains a line
    /// break from here.
    /// </summary>
    void AddPictureBook()
    {
        var pages = book["profiles"].Derive("profiles/book", "id", "text", "icon_text");
        book.Add(pages);
        var profiles = book["profiles"].Rows.ToDictionary(profile => profile["id"]);
        foreach (var card in book["units/cards"].Rows)
        {
            if (!profiles.TryGetValue(card["recipe"], out var profile))
                errors.Add(card.Place, $"\"{card["recipe"]}\" has no line in profiles.tsv");
            else
                pages.Add(profile.Line,
                [
                    card["number"],
                    $"{profile["profile"]}\\n\\n好きなもの：{profile["likes"]}\\n苦手なもの：{profile["dislikes"]}",
                    profile["title"],
                ]);
        }
        foreach (var card in book["supports/cards"].Rows)
            pages.Add(card.Line, [card["number"], card["text"], card["text"]]);
        foreach (var enemy in book["enemies"].Rows)
            pages.Add(enemy.Line, [enemy["id"], enemy["text"], enemy["text"]]);
    }
}
