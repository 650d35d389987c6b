/*
 * Sorts each line of a link file by the shape of its words into a link, a name rule or a key rule,
 * and collects these in lists that keep the order of the lines. The static Read creates the
 * reader, and WordLines calls it back with a place and its words. A line of no known shape, or
 * with a bad part, throws a FormatException before anything is added for it.
 */
using kvo.database;

namespace kvo.content.tables.links;

/// <summary>Reads "links.txt". Its format is described at its beginning.</summary>
public sealed class LinkReader
{
    public List<Link> Links { get; } = [];
    public List<NameRule> Names { get; } = [];
    public List<KeyRule> Keys { get; } = [];

    public static LinkReader Read(string file, string text, ContentErrors errors)
    {
        var reader = new LinkReader();
        WordLines.Read(file, text, errors, (place, _, words) => reader.Read(place, words));
        return reader;
    }

    void Read(ContentPlace place, string[] words)
    {
        if (words is [var table, var columns, "is", ..] && columns.Split('+') is [var key, var name])
            ReadNames(place, table, key, name, words[3..]);
        else if (words is [_, _, ">", _, _, ..])
            ReadLink(place, End(words[0], words[1]), End(words[3], words[4]), words[5..]);
        else if (words is [_, _, "among", _, ..]) ReadLink(place, End(words[0], words[1]), null, words[3..]);
        else if (words is [_, _, "once"]) Keys.Add(new KeyRule(place, words[0], words[1]));
        else
            throw new FormatException("expected TABLE COLUMN > TABLE COLUMN, TABLE COLUMN among WORDS, "
                + "TABLE COLUMN once, or TABLE COLUMN+COLUMN is ENUMERATION");
    }

    void ReadNames(ContentPlace place, string table, string number, string name, string[] words)
    {
        // "all of A B" drops the first two words and demands all of the enumerations; plain "A B"
        // keeps both words as names.
        bool needsAll = words is ["all", "of", ..];
        Names.Add(new NameRule(place, table, number, name,
            [.. (needsAll ? words[2..] : words).Select(Enumeration)], needsAll));
    }

    static Type Enumeration(string name) =>
        typeof(DataRow).Assembly.GetTypes().FirstOrDefault(type => type.IsEnum && type.IsCalled(name))
            ?? throw new FormatException($"there is no enumeration \"{name}\"");

    void ReadLink(ContentPlace place, LinkEnd from, LinkEnd? to, string[] words)
    {
        // With "or none when kind!=unit", "or" is skipped, "none" goes to alsoRight, and the word
        // behind "when" is split into "kind!" and "unit". The "!" is trimmed off the column and
        // becomes the condition's third argument, true. A later "when" replaces an earlier one.
        var (alsoRight, when) = (new List<string>(), (LinkCondition?)null);
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i] == "or") continue;
            if (words[i] != "when") alsoRight.Add(words[i]);
            else if (++i < words.Length && words[i].Split('=') is [var column, var word])
                when = new LinkCondition(column.TrimEnd('!'), word, column.EndsWith('!'));
            else throw new FormatException("expected COLUMN=WORD behind \"when\"");
        }
        Links.Add(new Link(place, from, to, alsoRight, when));
    }

    static LinkEnd End(string table, string column)
    {
        var (words, place) = (0, 0);
        // "title:2" gives the column "title" with 2 words, "list/3" the column "list" with place
        // 3. Without a suffix both numbers stay 0, which LinkEnd takes as no restriction; that is
        // why Number refuses a written 0.
        if (column.Split(':') is [var name, var count]) (column, words) = (name, Number(count));
        else if (column.Split('/') is [var list, var number]) (column, place) = (list, Number(number));
        return new LinkEnd(table, column.Split('+'), words, place);
    }

    static int Number(string text) => int.TryParse(text, out int number) && number > 0
        ? number
        : throw new FormatException($"\"{text}\" is no number of words or values; expected one from 1");
}
