using System.Text.RegularExpressions;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.window.text;

namespace kvo.journeys.ui;

public sealed class TextsFitTests
{
    /// <summary>Those that players read as they're written, and samples of what code fills in.</summary>
    [Fact]
    public void Every_text_of_a_template_fits_its_place()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        var assets = new WorkshopAssets(isSilent: true);
        var faults = new List<string>();
        foreach (
            var name in WorkshopAssets.TemplateNames.Where(name => name.StartsWith("UI/", StringComparison.Ordinal)))
        {
            var stage = new SceneObject("Stage");
            var screen = Stage.Show(assets.FindTemplate(name)!, stage);
            host.Frame();
            // What takes the size of its text has room by itself.
            foreach (var label in screen.GetAllBelow<TextLabel>()
                .Where(label => label.Text != "" && label.Object.Get<FitContent>() == null))
            {
                var (size, room) = (label.TextSize, label.Place.Rect.Size);
                if (size.X > room.X + 1f || label.LineCount > 1 && size.Y > room.Y + 1f)
                    faults.Add($"{label.Object.Path}: \"{label.Text}\" takes {size}, there is {room}");
            }
            stage.Destroy();
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Every_skill_can_be_read_where_a_battle_tells_it()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        var zone = Stage.Show(new WorkshopAssets(isSilent: true).FindTemplate("Game_PlayerInfoZone")!);
        host.Frame();
        var (ofUnits, ofSupports) =
            (zone.Find<TextLabel>("Right/Skill/Text")!, zone.Find<TextLabel>("SupportSkill/Text")!);

        var faults = new List<string>();
        var skills = File.ReadLines(Path.Combine(SourceFolder.Content, "game/skills.tsv")).Skip(1)
            .TakeWhile(static line => !line.StartsWith('#')).Select(static line => line.Split('\t'));
        foreach (var skill in skills.Where(static skill => skill.Length > 4))
        {
            var label = skill[1] == "support" ? ofSupports : ofUnits;
            label.Text = Regex.Replace(Regex.Replace(skill[4], @"\[duration\]", "12"), @"\[[^]]+\]", "260");
            var (size, room) = (label.TextSize, label.Place.Rect.Size);
            if (size.X > room.X || size.Y > room.Y) faults.Add($"{label.Text} takes {size}, there is {room}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Texts of several paragraphs have pages of their own, which scroll.</summary>
    [Fact]
    public void Every_message_with_a_title_fits_the_popup()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        var popup = Stage.Show(new WorkshopAssets(isSilent: true).FindTemplate("Common_MessagePopup")!);
        host.Frame();
        var (title, text) =
            (popup.Find<TextLabel>("WindowBase/Ribbon/Text")!, popup.Find<TextLabel>("WindowBase/Text")!);

        var messages = File.ReadLines(Path.Combine(SourceFolder.Content, "game/messages.tsv")).Skip(1)
            .Select(line => line.Replace("\\n", "\n").Split('\t'));
        foreach (var message in messages.Where(message => message[2] != "" && !message[3].Contains("\n\n")))
        {
            title.Text = message[2];
            text.Text = message[3].Replace("{0}", "12345").Replace("{1}", "12345");
            Assert.True(title.TextSize.X <= title.Place.Rect.Width, $"{message[1]}: the title is too long");
            Assert.True(text.TextSize.Y <= text.Place.Rect.Height,
                $"{message[1]}: the text has {text.LineCount} lines");
        }
    }

    [Fact]
    public void Whoever_brings_the_reward_of_a_day_says_it_in_his_bubble()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        var sheet = Stage.Show(new WorkshopAssets(isSilent: true).FindTemplate("LoginBonusSheet_1")!);
        host.Frame();
        var speech = sheet.Find<TextLabel>("All/Bubble/Text")!;

        foreach (string line in File.ReadLines(Path.Combine(SourceFolder.Content, "game/login.tsv"))
            .SkipWhile(static line => !line.EndsWith("speech_text", StringComparison.Ordinal)).Skip(1)
            .TakeWhile(static line => line != ""))
        {
            speech.Text = line.Split('\t')[^1].Replace("\\n", "\n");
            Assert.True(speech.TextSize.Y <= speech.Place.Rect.Height,
                $"\"{speech.Text}\" has {speech.LineCount} lines");
        }
    }
}
