/*
 * Turns each line of text, a name followed by field=value words, into a Recipe that holds the
 * fields as written and a full set of colours. Read hands the words one by one to its private
 * overload, which checks them and fills one dictionary per line; then it compares that dictionary
 * with Needed and lets WithDefaults derive the colours. Unknown is a later check on a finished
 * recipe, because it needs the drawings and moves of an ArtLibrary.
 */
using System.Collections.Frozen;
using kvo.content.art.colours;

namespace kvo.content.art;

/// <summary>Reads "recipes.txt": the look of each unit in one line.</summary>
public static class RecipeReader
{
    /// <summary>The fields of a recipe that contain colours, with their default values.</summary>
    static readonly Dictionary<string, string> Colors = new()
    {
        ["skin"] = "#FFE3CE",
        ["hair"] = "wood",
        ["eye"] = "sky",
        ["main"] = "sky",
        ["sub"] = "paper",
        ["trim"] = "sun",
        ["leg"] = "night",
        ["boot"] = "wood",
        ["glove"] = "skin",
        ["belt"] = "wood",
        ["shaft"] = "paper",
        ["ribbon"] = "rose",
        ["flower"] = "rose",
        ["crest"] = "rose",
        ["feather"] = "sun",
        ["wing"] = "paper",
        ["cape"] = "main",
        ["mark"] = "sun",
    };

    static readonly FrozenSet<string> FormFields =
    [
        "job", "attr", "hairForm", "eyes", "mouth", "brow", "coat", "weapon", "hold", "headwear", "neck", "back",
        "size", "fly",
    ];

    /// <summary>The fields that every recipe needs.</summary>
    static readonly string[] Needed = ["job", "attr", "hairForm", "eyes", "mouth", "coat", "weapon", "hold"];

    /// <summary>The colour names that outlines may use besides the palette.</summary>
    public static IReadOnlySet<string> ColorFields { get; } = Colors.Keys.ToFrozenSet();

    public static IReadOnlyList<Recipe> Read(string file, string text, ContentErrors errors)
    {
        var recipes = new List<Recipe>();
        WordLines.Read(file, text, errors, (place, _, words) =>
        {
            var written = new Dictionary<string, string>();
            foreach (var word in words.Skip(1)) errors.Try(place, () => Read(word, written));
            if (Needed.Where(field => !written.ContainsKey(field)).ToList() is { Count: > 0 } missing)
                throw new FormatException($"\"{words[0]}\" says nothing about {string.Join(", ", missing)}");

            // Only a line with all needed fields gets this far, which is why Unknown may look up
            // "weapon" and "hold" without a test for null.
            recipes.Add(new Recipe(words[0], place, written, WithDefaults(written)));
        });
        return recipes;
    }

    /// <summary>Lists forms in a recipe for which there is no drawing, with those that exist.</summary>
    public static IEnumerable<string> Unknown(Recipe recipe, ArtLibrary art)
    {
        foreach (string fault in Forms.Unknown(recipe.Written, art)) yield return fault;
        if (!art.Moves.Jobs.Contains(recipe["job"]))
            yield return $"job is \"{recipe["job"]}\"; expected {string.Join(", ", art.Moves.Jobs)}";
        if (!art.Moves.Shots.ContainsKey(recipe["weapon"]!))
            yield return $"weapon is \"{recipe["weapon"]}\"; moves.txt has no line \"shot\" for it";
        if (!art.Moves.Holds.ContainsKey(recipe["hold"]!))
            yield return $"hold is \"{recipe["hold"]}\"; expected {string.Join(", ", art.Moves.Holds.Keys)}";
    }

    static void Read(string word, Dictionary<string, string> written)
    {
        // Exactly one equals sign must stand in a word: "hair=wood" gives two parts, but "hair"
        // gives one and "a=b=c" three, so both fail.
        if (word.Split('=') is not [var field, var value])
            throw new FormatException($"\"{word}\" says nothing; expected field=value");
        if (!Colors.ContainsKey(field) && !FormFields.Contains(field))
            throw new FormatException($"\"{field}\" is no field of a recipe");
        // The field is stored before its value is checked, so a field with a wrong value doesn't
        // also count as missing.
        if (!written.TryAdd(field, value)) throw new FormatException($"\"{field}\" stands twice");
        if (Colors.ContainsKey(field)) Palette.Check(value);
        if (field == "attr" && !Palette.TryAttribute(value, out _))
            throw new FormatException($"attr is \"{value}\"; expected fire, water, wind, light or dark");
        // The result is dropped: parsing here only makes a bad number fail while its line is being
        // read. Recipe.Number parses the text again.
        if (field is "size" or "fly") Measures.Number(value);
    }

    static Dictionary<string, string> WithDefaults(Dictionary<string, string> written)
    {
        // Goes through the table, not the written fields, so the result has a value for each
        // colour field, and forms such as "job" stay out.
        var colors = Colors.ToDictionary(row => row.Key, row => written.GetValueOrDefault(row.Key, row.Value));
        // The table gives "cape" only the name "main"; here it takes the value instead. With
        // main=rose and no cape, the cape is rose.
        if (!written.ContainsKey("cape")) colors["cape"] = colors["main"];
        // Runs last, so the colour of the attribute replaces even a written "mark".
        if (written.TryGetValue("attr", out var attribute) && Palette.TryAttribute(attribute, out var mark))
            colors["mark"] = mark;
        return colors;
    }
}
