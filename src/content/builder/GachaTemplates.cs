using System.Text;
using kvo.content.tables.sheets;

namespace kvo.content.builder;

/// <summary>
/// Creates the banners of the draws and their pages from the table of the draws: the landscape, and the units. A bar
/// in a title is a line break on the small banner.
/// </summary>
static class GachaTemplates
{
    /// <summary>
    /// The height of the ground where nothing stands in front of the figures' feet, and the size of figures there.
    /// </summary>
    const int OpenGround = 618;
    const float OpenScale = 0.74f;

    /// <summary>The places of the figures, by their number. The most important one comes first.</summary>
    static readonly Standing[][] Places =
    [
        [new("Star", 834, 664, 0.82f, 758)],
        [new("Star", 1006, 650, 0.8f, 926), new("Second", 668, 664, 0.82f, 592)],
        [new("Star", 834, 664, 0.82f, 758), new("Second", 572, 650, 0.74f, 496), new("Third", 1090, 650, 0.74f, 1010)],
    ];

    /// <summary>The lanterns that lead up the mountain.</summary>
    static readonly (int X, int Y)[] Steps = [(296, 388), (380, 324), (288, 258), (372, 194)];

    public static IReadOnlyList<TemplateText> Of(SheetBook book, ContentErrors errors)
    {
        var templates = new List<TemplateText>();
        foreach (var banner in book["gacha"].Rows) errors.Try(banner.Place, () => templates.AddRange(Of(book, banner)));
        return templates;
    }

    static IEnumerable<TemplateText> Of(SheetBook book, SheetRow banner)
    {
        yield return Template("Banner", Banner(banner));
        if (banner["gachaType"] != "STEPUP")
        {
            yield return Template("Enclosure", Page(book, banner, []));
            yield break;
        }
        string id = banner["id"].Split('.')[^1];
        SheetRow[] steps = [.. book["gacha/step"].Rows.Where(step => step["step_id"] == id)];
        foreach (var step in steps)
            yield return Template($"Enclosure_step{step["step_no"]}",
                Page(book, banner, steps, Array.IndexOf(steps, step)));

        TemplateText Template(string name, string text) => new(
            $"GachaEnclosure/GachaEnclosure_{banner["enclosure_id"]}/{name}.prefab", banner.Place, text, IsMade: true);
    }

    static string Banner(SheetRow banner) => $"""
        Banner = kit/gacha.banner
          Back.m_sprite = kit.row
          Back.m_color = {banner["color"]}
          Face.m_sprite = face.{banner["people"].Split(' ')[0]}.96
          Title.m_text = "{banner["title"].Replace("|", "\\n")}"
        """;

    static string Page(SheetBook book, SheetRow banner, SheetRow[] steps, int present = 0)
    {
        var text = new StringBuilder();
        text.AppendLine("Enclosure = kit/gacha.page");
        if (steps.Length > 0)
            text.Append("  .m_stepCompleteImages = ")
                .AppendLine(string.Join(", ", steps.Select(static (_, i) => $"Steps/Step{i + 1}/Done")));
        text.AppendLine($"  Place.m_sprite = {banner["place"]}")
            .AppendLine($"  All/Title.m_sprite = word.40.{banner["title"].Replace("|", "")}")
            .AppendLine($"  All/Hint/Text.m_text = \"{banner["hint"]}\"");
        string[] people = banner["people"].Split(' ');
        if (people.Length > Places.Length)
            throw new FormatException($"{people.Length} units are in the picture; there is room for {Places.Length}");

        foreach (var (name, place) in people.Zip(Places[people.Length - 1]))
            AddPerson(text, banner["front"] == "" ? place with { Y = OpenGround, Scale = OpenScale } : place,
                book["units"].Find("recipe", name) ?? throw new FormatException($"there is no unit \"{name}\""), book);
        if (banner["front"] != "") text.AppendLine($"  > Front\n    Thing = kit/gacha.{banner["front"]}");
        if (steps.Length > 0) text.AppendLine("  Steps 1280x720 at 0,0 anchor center");
        for (int i = 0; i < steps.Length; i++)
            text.AppendLine($"""
                    Step{i + 1} = kit/gacha.step at {Steps[i].X},{Steps[i].Y}
                      Cost.m_color = {(i == present ? "#FFC547" : "#2E3770")}
                      Cost/Number.m_color = {(i == present ? "#1F2547" : "#FBF6EA")}
                      Cost/Number.m_text = "{steps[i]["cost_num"]}"
                """);
        return text.ToString();
    }

    static void AddPerson(StringBuilder text, Standing place, SheetRow unit, SheetBook book)
    {
        string pose = $"pose_{unit["resource"]}_0";
        string rarity = book["exp/unit_rarity"].Find("id", unit["rarityId"])?["idName"] ?? "";
        text.AppendLine($"""
              > {place.Holder}
                Figure = pose/{pose}/{pose} 0x0 at {place.X},{place.Y} scale {place.Scale},{place.Scale}
                  .m_isUI = yes
              > Names
                {place.Holder} = kit/gacha.name at {place.NameX},452
                  Rarity.m_sprite = kit.rarity.{rarity}
                  Name.m_text = "{unit["charaName"]}"
            """);
    }

    /// <param name="Y">The ground below the feet.</param>
    /// <param name="NameX">The place of the name in front of the figure.</param>
    sealed record Standing(string Holder, int X, int Y, float Scale, int NameX);
}
