using kvo.database;

namespace kvo.content.tables.links;

/// <summary>Reads "links.txt". Its format is described at its beginning.</summary>
public sealed class LinkReader(string file, ContentErrors errors)
{
    public List<Link> Links { get; } = [];
    public List<NameRule> Names { get; } = [];
    public List<KeyRule> Keys { get; } = [];

    public static LinkReader Read(string file, string text, ContentErrors errors)
    {
        var reader = new LinkReader(file, errors);
        reader.Read(text);
        return reader;
    }

    void Read(string text)
    {
        foreach (var (number, _, words) in WordLines.Of(text))
        {
            if (words is [var table, var columns, "is", ..] && columns.Split('+') is [var key, var name])
                ReadNames(number, table, key, name, words[3..]);
            else if (words is [_, _, ">", _, _, ..])
                ReadLink(number, End(words[0], words[1]), End(words[3], words[4]), words[5..]);
            else if (words is [_, _, "among", _, ..]) ReadLink(number, End(words[0], words[1]), null, words[3..]);
            else if (words is [_, _, "once"]) Keys.Add(new KeyRule(number, words[0], words[1]));
            else
                errors.Add(file, number,
                    "expected TABLE COLUMN > TABLE COLUMN, TABLE COLUMN among WORDS, TABLE COLUMN once, "
                        + "or TABLE COLUMN+COLUMN is ENUMERATION");
        }
    }

    void ReadNames(int line, string table, string number, string name, string[] words)
    {
        bool needsAll = words is ["all", "of", ..];
        var types = new List<Type>();
        foreach (string word in needsAll ? words[2..] : words)
        {
            if (typeof(DataRow).Assembly.GetTypes().FirstOrDefault(type => type.IsEnum && type.IsCalled(word))
                is { } type)
                types.Add(type);
            else errors.Add(file, line, $"there is no enumeration \"{word}\"");
        }
        Names.Add(new NameRule(line, table, number, name, types, needsAll));
    }

    void ReadLink(int line, LinkEnd from, LinkEnd? to, string[] words)
    {
        var (alsoRight, when) = (new List<string>(), (LinkCondition?)null);
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i] == "or") continue;
            if (words[i] != "when") alsoRight.Add(words[i]);
            else if (++i < words.Length && words[i].Split('=') is [var column, var word])
                when = new LinkCondition(column.TrimEnd('!'), word, column.EndsWith('!'));
            else errors.Add(file, line, "expected COLUMN=WORD behind \"when\"");
        }
        Links.Add(new Link(line, from, to, alsoRight, when));
    }

    static LinkEnd End(string table, string column)
    {
        var (words, place) = (0, 0);
        if (column.Split(':') is [var name, var count]) (column, words) = (name, int.Parse(count));
        else if (column.Split('/') is [var list, var number]) (column, place) = (list, int.Parse(number));
        return new LinkEnd(table, column.Split('+'), words, place);
    }
}
