/*
 * Measures texts and layouts against the room they have, without playing the game. Every test
 * opens a GameHost with a TextShaper, shows a template and runs one frame before it measures.
 * CheckTemplates does this for all templates whose names begin with a folder and collects what the
 * given function finds wrong. The other tests put the rows of the tables into fixed labels of one
 * template and compare TextSize with the size of the label's place.
 */
using System.Text.RegularExpressions;
using kvo.content;
using kvo.content.tables.sheets;
using kvo.engine.driver;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.window.text;

namespace kvo.journeys.ui;

public sealed class TextsFitTests
{
    /// <summary>
    /// Read once for all tests of the class, which only look at its rows.
    /// </summary>
    static readonly SheetBook Tables = SheetBook.Read(Path.Combine(SourceFolder.Content, "game"), new ContentErrors());

    /// <summary>Texts as they are written, and examples of those that code fills in.</summary>
    [Fact]
    public void Every_text_of_a_template_fits_its_place() => CheckTemplates("UI/", static screen =>
        screen.GetAllBelow<TextLabel>().Where(static label => label.Text != "").Select(Driver.DescribeLackOfRoom));

    /// <summary>A tile that is added to a full grid would hang over the picture below it.</summary>
    [Fact]
    public void The_children_of_every_row_and_grid_fit_its_place() => CheckTemplates("", static screen =>
        screen.GetAllBelow<LayoutGroup>(withInactive: false).Select(Driver.DescribeLackOfRoom));

    /// <summary>
    /// Templates contain names of the game as examples. All other names of the same kind have to fit as well.
    /// </summary>
    [Fact]
    public void Names_of_all_units_skills_and_missions_fit_where_templates_show_one()
    {
        // One array for each kind of text: names of units, names of skills in two groups, those of
        // supports and all others, and texts of missions. A label belongs to a kind only if its
        // text equals one of the entries exactly.
        string[][] kinds =
        [
            [.. Tables["units"].Rows.Select(static unit => $"【{unit["nickname"]}】{unit["charaName"]}")],
            .. Tables["skills"].Rows.GroupBy(static skill => skill["owner"] == "support",
                static skill => skill["name"]).Select(static names => names.ToArray()),
            [.. Tables["missions"].Rows.Select(static mission => mission["text"])],
        ];
        // Both lists are made before anything is measured, because DescribeWith changes the text
        // of the label. Otherwise the kinds would be compared with a text that was only tried, not
        // with the one in the template.
        CheckTemplates("UI/", screen =>
            from label in screen.GetAllBelow<TextLabel>().ToList()
            from text in kinds.Where(kind => kind.Contains(label.Text)).SelectMany(static kind => kind).ToList()
            select DescribeWith(label, text));

        // The label keeps the last text that was tried. That doesn't matter, as its stage is
        // destroyed after the check.
        static string? DescribeWith(TextLabel label, string text)
        {
            label.Text = text;
            return Driver.DescribeLackOfRoom(label);
        }
    }

    /// <summary>Shows the templates of a folder one by one, and fails with everything that doesn't fit.</summary>
    static void CheckTemplates(string folder, Func<SceneObject, IEnumerable<string?>> describeFaults)
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        var assets = new WorkshopAssets(isSilent: true);
        var faults = new List<string>();
        foreach (string name in WorkshopAssets.TemplateNames)
        {
            // An empty folder lets all templates through.
            if (!name.StartsWith(folder, StringComparison.Ordinal)) continue;

            // Each template gets its own stage, so that none is measured together with the one
            // before.
            var stage = new SceneObject("Stage");
            var screen = Stage.Show(assets.FindTemplate(name)!, stage);
            host.Frame();
            // The function may return a lazy query, which runs only here. This has to happen
            // before the stage is destroyed. Null means that something fits, and OfType drops it.
            faults.AddRange(describeFaults(screen).OfType<string>());
            stage.Destroy();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void The_text_of_every_skill_fits_in_battles()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        var zone = Stage.Show(new WorkshopAssets(isSilent: true).FindTemplate("Game_PlayerInfoZone")!);
        host.Frame();
        var (ofUnits, ofSupports) =
            (zone.Find<TextLabel>("Right/Skill/Text")!, zone.Find<TextLabel>("SupportSkill/Text")!);

        var faults = new List<string>();
        foreach (var skill in Tables["skills"].Rows)
        {
            var label = skill["owner"] == "support" ? ofSupports : ofUnits;
            // The duration has to be replaced first, since the second pattern matches everything
            // in brackets. "[power] for [duration]" becomes "260 for 12"; in the other order it
            // would be "260 for 260".
            label.Text = Regex.Replace(Regex.Replace(skill["text"], @"\[duration\]", "12"), @"\[[^]]+\]", "260");
            var (size, room) = (label.TextSize, label.Place.Rect.Size);
            // Collected instead of checked at once, so that one run names all skills that are too
            // long.
            if (size.X > room.X || size.Y > room.Y) faults.Add($"{label.Text} takes {size}, there is {room}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Texts with several paragraphs are shown on pages that scroll.</summary>
    [Fact]
    public void Every_message_with_a_title_fits_the_popup()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        var popup = Stage.Show(new WorkshopAssets(isSilent: true).FindTemplate("Common_MessagePopup")!);
        host.Frame();
        var (title, text) =
            (popup.Find<TextLabel>("WindowBase/Ribbon/Text")!, popup.Find<TextLabel>("WindowBase/Text")!);

        foreach (var message in Tables["messages"].Rows)
        {
            string words = Lines(message["message"]);
            // Messages without a title are left out, and so are those with an empty line. The
            // latter can only be recognized after Lines has made real line breaks.
            if (message["title"] == "" || words.Contains("\n\n")) continue;

            title.Text = Lines(message["title"]);
            // Five digits serve as an example for each number that is filled in.
            text.Text = words.Replace("{0}", "12345").Replace("{1}", "12345");
            // The title is limited by its width, the text by its height. Filling the place exactly
            // is allowed.
            Assert.True(title.TextSize.X <= title.Place.Rect.Width, $"{message["name"]}: the title is too long");
            Assert.True(text.TextSize.Y <= text.Place.Rect.Height,
                $"{message["name"]}: the text has {text.LineCount} lines");
        }
    }

    [Fact]
    public void The_texts_of_the_login_bonus_fit_their_bubbles()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        var sheet = Stage.Show(new WorkshopAssets(isSilent: true).FindTemplate("LoginBonusSheet_1")!);
        host.Frame();
        var speech = sheet.Find<TextLabel>("All/Bubble/Text")!;

        foreach (var day in Tables["login/login_bonus_cell"].Rows)
        {
            speech.Text = Lines(day["speech_text"]);
            // Only the height counts here. The first text that is too high ends the test, and the
            // message quotes it.
            Assert.True(speech.TextSize.Y <= speech.Place.Rect.Height,
                $"\"{speech.Text}\" has {speech.LineCount} lines");
        }
    }

    /// <summary>
    /// The tables write a line break as a backslash and an n. The four characters a\nb become an a,
    /// a real line break and a b; without this the texts would be measured with too few lines.
    /// </summary>
    static string Lines(string cell) => cell.Replace("\\n", "\n");
}
