namespace kvo.content.art.figures;

/// <summary>
/// "poses.txt": standing pictures, the figures on banners, and the pieces and movements of enemies. A line consists of
/// a kind, usually a name, and its values.
/// </summary>
public sealed class PoseFile
{
    PoseFile(StandingRules standing, IReadOnlyDictionary<string, EnemyPlan> enemies,
        IReadOnlyDictionary<string, BannerPlan> banners)
    {
        Standing = standing;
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
        var start = new ContentPlace(file, 1);
        var enemies =
            new Dictionary<string, EnemyPlan> { ["every"] = new("every", start), ["support"] = new("support", start) };
        var banners = new Dictionary<string, BannerPlan>();
        WordLines.Read(file, text, errors, (place, line, words) =>
        {
            string Rest() =>
                line[(line.IndexOf(words[1], words[0].Length, StringComparison.Ordinal) + words[1].Length)..];
            EnemyPlan Enemy() => enemies.TryGetValue(words[1], out var known)
                ? known : enemies[words[1]] = new EnemyPlan(words[1], place);
            switch (words[0])
            {
                case "joints" or "fly" or "scarf":
                    standing.Add(PoseLine.Read(place, words[0], "", words.Skip(1)));
                    break;
                case "hold" or "coat" or "mood":
                    standing.Add(PoseLine.Read(place, words[0], words[1], words.Skip(2)));
                    break;
                case "enemy": Enemy().ReadPieces(Rest()); break;
                case "icon": Enemy().ReadIcon(words); break;
                case "move": Enemy().ReadMove(Rest()); break;
                case "banner": banners.Add(words[1], BannerPlan.Read(place, Rest())); break;
                default:
                    throw new FormatException($"\"{words[0]}\" is unknown; "
                        + "expected enemy, icon, move, banner, joints, fly, scarf, hold, coat or mood");
            }
        });
        return new PoseFile(new StandingRules(file, standing), enemies, banners);
    }
}
