using System.Globalization;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>
/// "poses.txt": standing pictures, the figures on banners, and the pieces and movements of enemies. A line consists of
/// a kind, usually a name, and its values.
/// </summary>
public sealed class PoseFile
{
    static readonly HashSet<string> NamelessKinds = ["joints", "fly", "scarf"];
    static readonly HashSet<string> FieldKinds = ["joints", "fly", "scarf", "hold", "coat", "mood"];

    PoseFile(
        IReadOnlyList<PoseLine> standing, IReadOnlyDictionary<string, EnemyPlan> enemies,
        IReadOnlyDictionary<string, BannerPlan> banners)
    {
        Standing = new StandingRules(standing);
        Every = enemies["every"];
        Support = enemies["support"];
        Enemies = enemies.Where(enemy => enemy.Value != Every && enemy.Value != Support).ToDictionary();
        Banners = banners;
    }

    public StandingRules Standing { get; }

    /// <summary>Enemies and support units by name.</summary>
    public IReadOnlyDictionary<string, EnemyPlan> Enemies { get; }

    /// <summary>The clips for all figures that have no such clip of their own.</summary>
    public EnemyPlan Every { get; }

    /// <summary>The clips of all support units.</summary>
    public EnemyPlan Support { get; }
    public IReadOnlyDictionary<string, BannerPlan> Banners { get; }

    public static PoseFile Read(string file, string text, ContentErrors errors)
    {
        var standing = new List<PoseLine>();
        var enemies =
            new Dictionary<string, EnemyPlan> { ["every"] = new("every", 0), ["support"] = new("support", 0) };
        var banners = new Dictionary<string, BannerPlan>();
        WordLines.Read(file, text, errors, (number, line, words) =>
        {
            string Rest() =>
                line[(line.IndexOf(words[1], words[0].Length, StringComparison.Ordinal) + words[1].Length)..];
            EnemyPlan Enemy() => enemies.TryGetValue(words[1], out var known)
                ? known : enemies[words[1]] = new EnemyPlan(words[1], number);
            switch (words[0])
            {
                case var kind when FieldKinds.Contains(kind): standing.Add(ReadFields(words)); break;
                case "enemy": Enemy().ReadPieces(Rest()); break;
                case "icon": Enemy().ReadIcon(words); break;
                case "move": Enemy().ReadMove(Rest()); break;
                case "banner": banners.Add(words[1], BannerPlan.Read(words[1], Rest())); break;
                default:
                    throw new FormatException($"\"{words[0]}\" is unknown; "
                        + $"expected enemy, icon, move, banner, {string.Join(", ", FieldKinds)}");
            }
        });
        return new PoseFile(standing, enemies, banners);
    }

    public static float Number(string text) => float.TryParse(text, NumberStyles.Float, null, out float number)
        ? number
        : throw new FormatException($"\"{text}\" is no number");

    public static SKPoint Point(string text) => text.Split(',') is [var x, var y]
        ? new SKPoint(Number(x), Number(y))
        : throw new FormatException($"\"{text}\" is no place; expected x,y");

    static PoseLine ReadFields(string[] words)
    {
        bool isNameless = NamelessKinds.Contains(words[0]);
        var values = new Dictionary<string, string>();
        foreach (var word in words.Skip(isNameless ? 1 : 2))
            if (word.Split('=') is [var field, var value])
                values.Add(field, value);
        return new PoseLine(words[0], isNameless ? "" : words[1], values);
    }
}
