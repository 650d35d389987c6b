/*
 * Moves the game's clock and checks which festivals are open, what happens when one ends while its
 * page is shown, and what a quest of a festival demands or tells. WaitForDay comes after GoHome,
 * because it goes through the home's tabs to bring up the new day. ShownBanners and PictureOf
 * identify banners by their pictures. The two journeys about Clouds differ in whether the player
 * owns the unit that the quest needs.
 */
using kvo.client;
using kvo.client.battle;
using kvo.client.home;
using kvo.client.quest;
using kvo.client.ui;
using kvo.database;
using kvo.engine.drawing;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scenario;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys.quest;

public sealed class FestivalJourneys
{
    /// <summary>
    /// The first three are ids of quests, RainMan is the id of a unit. Winning LastOfChapter opens
    /// the festivals, and winning Dumplings the way to Clouds.
    /// </summary>
    const int LastOfChapter = 10106, Dumplings = 40703, Clouds = 40704, RainMan = 32;

    [Fact]
    public void Each_third_of_a_month_has_a_festival_with_its_banners()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(LastOfChapter);
        foreach (var (day, festival, quest, banners) in ((string, string, string, string[])[])
            [
                ("*/*/17", "十五夜のお茶会", "だんごが、ころがる", ["moon", "dawn"]),
                ("*/*/26", "みそかのお返しまつり", "はしごが先か、なべが先か", ["misoka", "dawn"]),
                ("*/*/06", "空島たこまつり", "たこ糸をのばせ", ["kites", "frost"]),
            ])
        {
            WaitForDay(game, day);
            // Intersect keeps the order of the shown banners and drops those that don't belong to
            // a festival. So the order is checked, and also that no other festival's banner is
            // there.
            Assert.Equal(banners, ShownBanners().Intersect(["moon", "misoka", "kites", "frost", "dawn"]));
            game.TapThrough("お知らせ", $"{festival}、開催中です");
            game.Driver.WaitFor<cNewsDialog>();
            game.CloseFirstPages();
            game.TapThrough("クエスト", "イベント");
            Assert.Equal(festival,
                game.Driver.WaitFor<EventBackMoveShop>().Object.Find<TextLabel>("Board/Name")!.Text);
            game.Driver.WaitFor(quest);
            game.Show($"festival-{day[^2..]}");
        }
    }

    [Fact]
    public void A_festival_that_ends_on_the_screen_leads_to_what_is_open()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(LastOfChapter);
        WaitForDay(game, "*/*/06");
        game.TapThrough("クエスト", "イベント");
        game.Driver.WaitFor("たこ糸をのばせ");
        // Two weeks after the 6th the kites are over and the moon festival is open, while the old
        // page still stands on the screen.
        game.Game.Host.Skip(TimeSpan.FromDays(14));
        game.Driver.Tap("ショップ");
        game.Driver.WaitFor("交換できる期間が終わりました");
        game.Driver.WaitFor("小びんのラムネ");
        game.TapThrough("All/Back", "たこ糸をのばせ");
        game.Driver.WaitFor("期間が終わりました");
        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor<cQuestStatePageEntrance>();
        game.Driver.Wait(1f);

        // The banner is found while its festival is open, and tapped after the skip. Single also
        // fails if the festival has two banners.
        var banner = game.Driver.FindAll("Events/Banner").Single(static banner => PictureOf(banner) == "moon");
        game.Game.Host.Skip(TimeSpan.FromDays(10));
        game.Driver.Tap(Driver.PlaceOf(banner));
        game.Driver.WaitFor("期間が終わりました");
        // After the message the page must still work, which the tap on another category shows.
        game.TapThrough("OK", "日替わり");
    }

    [Fact]
    public void The_banner_of_a_locked_festival_says_what_opens_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        WaitForDay(game, "*/*/06");
        // The player has won nothing, so the festival is locked though its banner is shown.
        // IndexOf gives -1 if the banner is missing.
        game.Driver.Find("Left/Banners")!.Get<Carousel>()!.SelectIndex(ShownBanners().ToList().IndexOf("kites"));
        game.Driver.Wait(1f);
        game.TapThrough("Left/Banners");
        game.Driver.WaitFor("「回れ、風車」をクリアすると開きます");
        game.Show("festival-locked");
        game.TapThrough("イベント");
        game.Driver.WaitFor("屋台の丸太運び");
    }

    /// <summary>The server would refuse the quest, and the player would be back at the title.</summary>
    [Fact]
    public void The_map_of_a_quest_about_one_character_leads_nowhere_without_that_unit()
    {
        using var game = new PlayedGame();
        game.GoHome();
        WaitForDay(game, "*/*/20");
        // Opens the way to Clouds but leaves out the unit, which is the only thing that still
        // prevents it.
        game.Win(LastOfChapter, Dumplings);
        SceneChanger.Instance.GetNowScene().ChangeState(
            new QuestStateController.StateCmd(Clouds, redirectToDeck: false));
        game.TapThrough("雲も、お月見", "Panel/Map/Tap");
        game.Driver.WaitFor("Panel/Look");
        game.Driver.Wait(0.5f);
        game.Driver.Tap("出撃する");
        // Gives a wrongly started change of page time to appear before its absence is checked.
        game.Driver.Wait(1f);
        game.Show("quest-place-refused");
        Assert.Null(SceneObject.FindAnywhere<cQuestSortie>());
    }

    [Fact]
    public void A_quest_can_tell_a_story_during_the_battle()
    {
        using var game = new PlayedGame();
        game.GoHome();
        WaitForDay(game, "*/*/20");
        game.Win(LastOfChapter, Dumplings);
        game.Give($"unit.{RainMan}");
        // Starts the quest without its pages, since the battle and its stories are what matters
        // here.
        GameScene.StartQuest(Clouds, playStory: true);
        StoryJourneys.SkipStory(game, "event-moon-3");
        game.Driver.WaitFor<GameScene>();
        game.Driver.WaitFor<ScenarioEngine>();
        // Both parts exist during the story too, so finding them proves nothing. Only a place
        // within the height of the screen counts as shown.
        Assert.False(IsShown("Header/Whole/Auto") || IsShown("Footer/Whole/Points"));
        game.Driver.Tap("スキップ");
        // A false result means that the game stays open for the question. It comes right after the
        // skip, so the battle has to begin properly although the question is on the screen.
        Assert.False(game.Game.Host.ReportClosing(), "The player is asked before the game closes.");
        game.Driver.Wait(15f);
        game.Driver.Tap("いいえ");
        game.WaitForFight();
        Assert.True(IsShown("Header/Whole/Auto") && IsShown("Footer/Whole/Points"));
        // The second story begins only after the win, still on the field.
        game.WinFight();
        game.Driver.WaitFor<ScenarioEngine>();
        game.Driver.Wait(1f);
        game.Show("story-on-field");
        StoryJourneys.SkipStory(game, "event-moon-ending");
        game.Driver.WaitFor("次へ");

        // The buttons of the battle must not be visible behind those of the story.
        bool IsShown(string part) =>
            Driver.PlaceOf(game.Driver.WaitFor(part)).Y is > 0f and var up && up < Screen.Size.Y;
    }

    /// <summary>The pictures of the home's banners, in their order.</summary>
    static IEnumerable<string> ShownBanners() => SceneObject.FindAnywhere<HomeStateController>()!.Object
        .GetBelow<Carousel>()!.Contents.Select(PictureOf);

    /// <summary>
    /// The path and the ending are cut off, so a sprite named banners/moon.png gives moon.
    /// </summary>
    static string PictureOf(SceneObject banner) =>
        Path.GetFileNameWithoutExtension(banner.GetBelow<Button>()!.Get<ImageView>()!.Sprite!.Name);

    /// <summary>Lets time pass until a certain repeating day, and closes what the home shows at first.</summary>
    static void WaitForDay(PlayedGame game, string day)
    {
        // The same day is passed as start and end, so the term ends at its next occurrence. A
        // calendar without an end would fail here.
        var next = GameCalendar.TermAt(ClientTime.Now, day, day).End!.Value;
        game.Game.Host.Skip(next.AddHours(7) - ClientTime.Now);
        // Leaving the home and coming back makes it appear anew, with the pages and banners of the
        // new day.
        game.TapThrough("ユニット", "ホーム");
        game.CloseFirstPages();
    }
}
