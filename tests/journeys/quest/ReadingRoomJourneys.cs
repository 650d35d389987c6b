/*
 * Plays the book of stories as a player would, with a fresh game for each test. A test goes home,
 * opens the book with OpenBook and then works on the rows that Rows finds at that moment. What a
 * player would need hours for, such as training or winning quests, is arranged directly. SkipStory
 * of StoryJourneys ends a story and checks its name, and TakeReward closes the reward window that
 * may follow; the next touch has to wait for that.
 */
using System.Numerics;
using kvo.client.events;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.ui;
using kvo.client.units;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.skeleton;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.server.hosting;

namespace kvo.journeys.quest;

/// <summary>The book of stories in the home.</summary>
public sealed class ReadingRoomJourneys
{
    /// <summary>
    /// The first three are card ids, which differ from the instance ids that a player's units have.
    /// Level20 is the amount handed to the training, not a level.
    /// </summary>
    const int Haru = 1, Suzu = 2, Kaji = 3, Level20 = 100_000;
    const int LastOfTutorial = 10006, FirstQuest = 10101, SecondQuest = 10102, QuestOfRou = 10305, LastQuest = 10606;

    [Fact]
    public void The_next_story_of_a_unit_is_unlocked_by_its_level()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        OpenBook(game);
        // Comparing with a list of three also fixes the number of rows, on which the indexes below
        // rely.
        Assert.Equal([true, true, true], Rows().Select(static row => row.IsLocked));

        driver.Tap(Driver.PlaceOf(Rows()[1].Object.Find("Locked")!));
        driver.Tap("育成する");
        driver.WaitFor<HomeWindowPageUnitDetailRework>();
        // The unit is trained while its page is open, so the book has to notice the change when
        // Escape leads back to it. The card id is first turned into the instance id, which Change
        // expects.
        game.Arrange(static call =>
        {
            int haru = call.Player.Units.First(static unit => unit.card_id == Haru).instance_id;
            call.Units.Train(call.Player.Units.Change(haru), Level20);
        });
        driver.Wait(1f);
        driver.Press(Key.Escape);
        // The pattern asks for exactly three rows and looks only at the lock of the middle one.
        driver.WaitUntil(static () => Rows() is [_, { IsLocked: false }, _], "the second story opens");
        driver.WaitFor("Foot/StoryRewardCounter");
        driver.WaitUntil(() => driver.Find("Foot/StoryRewardCounter") == null, "the icon shows the number again");
        driver.Wait(1f);
        game.Show("story-unit");

        // Taken before the reading, because the check afterwards only asks for more stones than
        // this, whatever the size of the reward.
        long stones = PlayerValues.Stone;
        Read(game, Rows()[0]);
        StoryJourneys.SkipStory(game, "unit-haru-1");
        TakeReward(game);
        driver.WaitFor("続けて、次のストーリーを読みますか？");
        Assert.True(PlayerValues.Stone > stones);
        driver.Wait(0.5f);
        game.Show("story-next");
        // The first Yes answers the question about the next story. The second one confirms the
        // reading, as in Read.
        driver.Tap("Yes");
        driver.Wait(0.5f);
        driver.Tap("Yes");
        StoryJourneys.SkipStory(game, "unit-haru-2");
        TakeReward(game);
        driver.Wait(1f);
        Assert.Equal(2, Rows().Count(static row => row.Object.Find("Words/Labels/Received")!.IsEffective));
    }

    [Fact]
    public void The_stories_of_a_chapter_can_be_read_one_after_the_other()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        game.Win(LastOfTutorial, FirstQuest, SecondQuest);
        OpenBook(game);
        driver.Tap("メイン");
        driver.Tap("第1章　物干し台の船");
        driver.Wait(0.5f);
        game.Show("story-main");
        // The trouble is announced before the fault is added and withdrawn only after the fault is
        // cleared, so that the failed loading doesn't count against the test. The fault is meant
        // for up to 100 requests, and any left over would spoil the second attempt.
        game.ExpectsTrouble = true;
        game.Game.Server.Options.Faults.Add(Fault.Broken with { Path = "assetbundles/", Times = 100 });
        driver.Tap("読む");
        driver.Tap("Yes");
        driver.WaitFor("読みこめませんでした");
        driver.Wait(1f);
        // Nobody is asked to go on with the next story.
        Assert.Null(driver.Find("Yes"));
        game.Game.Server.Options.Faults.Clear();
        game.ExpectsTrouble = false;

        driver.Tap("読む");
        driver.Tap("Yes");
        StoryJourneys.SkipStory(game, "main-1-1");
        // This goes on with the second story of the chapter.
        driver.Tap("Yes");
        // Who turns the pages with Enter presses it once more before noticing that the last one has gone.
        driver.WaitFor<AdvScene>();
        while (SceneObject.FindAnywhere<AdvScene>() != null)
        {
            driver.Press(Key.Enter);
            driver.Frames(5);
        }
        driver.Press(Key.Enter);
        driver.Wait(2f);
        Assert.Null(driver.Find("Yes"));
        // A touch on the chapter that is already unfolded folds it up, which takes its rows out of
        // reach.
        driver.Tap("第1章　物干し台の船");
        driver.Wait(0.5f);
        Assert.False(driver.CanTouch("読む"));

        // The last chapter unfolds at the lower end of the list, which follows it.
        driver.Tap("Footer/Home");
        driver.Wait(1f);
        game.WinWayTo(LastQuest);
        OpenBook(game);
        driver.Tap("メイン");
        driver.Tap("第6章　あした");
        driver.Wait(0.5f);
        Assert.True(driver.CanTouch("読む"));
    }

    /// <summary>A mission tells the first story of an islander. From then on it is in the book.</summary>
    [Fact]
    public void Islanders_appear_in_the_book_of_stories_after_their_first_story()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        OpenBook(game);
        Assert.False(driver.WaitFor("Tabs/Islanders").Get<Button>()!.Interactable);

        game.Win(QuestOfRou);
        driver.Tap("Footer/Mission");
        driver.WaitFor<HomeWindowPageMission>();
        driver.Tap("通常");
        driver.Wait(1f);
        // The missions share one row type, so the right one is found by the end of its text, and
        // the touch goes to the button of that very row.
        var mission = SceneObject.FindAllAnywhere<cMissionListContent>().First(static row =>
            row.Object.GetAllBelow<TextLabel>().Any(static text => text.Text.EndsWith("舞台うらへ")));
        driver.Tap(Driver.PlaceOf(mission.Object.Find("Receive")!));
        TakeReward(game);
        StoryJourneys.SkipStory(game, "rou-1");
        TakeReward(game);

        OpenBook(game);
        // The filter for units has no effect on the islanders.
        game.TapThrough("しぼる", "Tabs/Filter", "火", "Common_SortFilter/WindowBase/Decide");
        driver.Tap("島の人");
        driver.Wait(1f);
        // Single fails both when the filter hides the story and when another islander's story
        // shows up.
        var story = Assert.Single(Rows());
        Assert.Equal("うしろ向きの踊り", story.Story.Head.title);
        Assert.True(story.Object.Find("Words/Labels/Received")!.IsEffective);
        Assert.False(driver.WaitFor("Tabs/Islanders").Find("Badge")!.IsActive);
        game.Show("story-islanders");
    }

    [Fact]
    public void A_story_that_needs_a_key_tells_when_it_is_for_sale()
    {
        const int Goro = 16, KeyOfDoor = 4801;
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        game.Give($"unit.{Goro}");
        // The shop's entry is changed in place, so the book reads the new dates at the next touch.
        // A start far in the future keeps the key from being on sale whenever the test runs. The
        // message leaves out the year and the leading zero of the hour: 2099/12/25 05:00 becomes
        // 12月25日 5時00分.
        var key = ShopDataBase.Instance.GetData(KeyOfDoor)!;
        (key.startDate, key.endDate, key.endAt) = ("2099/12/25 05:00:00", "", null);
        OpenBook(game);
        // The icon lies further down in the list, and IconOf finds only icons that are effective.
        driver.Drag("9", new Vector2(0f, 300f));
        driver.Wait(1f);
        driver.Tap(IconOf(Goro));
        driver.Wait(1f);
        var locked = Driver.PlaceOf(Rows()[3].Object.Find("Locked")!);
        driver.Tap(locked);
        driver.WaitFor("「ない戸の鍵」は、12月25日 5時00分から交換できます");
        driver.Wait(0.3f);
        // It leaves the filter beside the tabs free.
        Assert.Empty(driver.FindTextsBehind(driver.WaitFor<ToastFastObject>().Object));
        game.Show("story-key");

        // With a start in the past the key is on sale, so the message must change though the story
        // stays locked. The pause before the touch lets the first message go.
        key.startDate = "2020/01/02 05:00:00";
        driver.Wait(3f);
        driver.Tap(locked);
        driver.WaitFor("まだ読めません");
    }

    [Fact]
    public void A_units_profile_shows_its_costumes_and_plays_its_voice()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        OpenBook(game);
        driver.Tap(IconOf(Kaji));
        driver.Wait(1f);
        // A unit that hasn't joined gives this reason even for its first story, while the costume
        // story of Suzu below names the costume that is missing.
        driver.Tap(Driver.PlaceOf(Rows()[0].Object.Find("Locked")!));
        driver.WaitFor("まだ仲間になっていません");
        driver.Tap(IconOf(Suzu));
        driver.Wait(1f);
        var costume = Rows().First(static row => row.Story.Head.story_category == (int)eStoryCategory.Costume);
        driver.Tap(Driver.PlaceOf(costume.Object.Find("Locked")!));
        driver.WaitFor("「ゆかたのスズ」が必要です");
        driver.Wait(0.3f);
        game.Show("story-costume");
        // The first touch on an icon chooses the unit, and one more on the chosen unit opens its
        // profile.
        driver.Tap(IconOf(Suzu));
        driver.WaitFor<StoryPageStateDetail>();
        driver.Wait(1f);
        game.Show("story-detail");

        var looks = driver.WaitFor<StoryPageUnitSkinToggleButtonGroup>();
        driver.Tap("Looks/Second/Unit");
        driver.Wait(0.5f);
        // The second costume isn't owned, so a touch on it must leave the first one chosen.
        Assert.Equal(0, looks.CurrentIndex);
        driver.Tap("ボイス");
        driver.Tap("はじめまして");
        driver.WaitUntil(static () => IsSpeaking, "she speaks");
        // Another line is touched while she still speaks, and a few frames later a voice must
        // still be playing.
        driver.Tap("ホーム 1");
        driver.Frames(5);
        Assert.True(IsSpeaking);
        driver.TakePicture(SourceFolder.Picture("story-detail-voice"));
        driver.WaitUntil(static () => !IsSpeaking, "she has spoken");
        // The voice has ended by now, so this touch starts it again and changes the face. The next
        // touch on the same line stops it and brings back the usual face.
        driver.Tap("ホーム 1");
        Assert.NotEqual(StandingPicture.DefaultAnimationName, Face);
        driver.Tap("ホーム 1");
        Assert.False(IsSpeaking);
        Assert.Equal(StandingPicture.DefaultAnimationName, Face);
        // The wheel scrolls the list on, since the button for the sad face is further down.
        driver.Host.Pointers.Queue.TurnWheel(driver.WaitForTouch("ホーム 1"), new Vector2(0f, -20f));
        driver.Wait(1f);
        driver.Tap("かなしい");
        Assert.NotEqual(StandingPicture.DefaultAnimationName, Face);
        driver.Tap("全身を見る");
        driver.WaitFor<StandingFullPicturePage>();
        driver.Wait(1f);
        driver.Tap("閉じる");
        driver.Wait(1f);
        driver.Press(Key.Escape);
        driver.WaitUntil(static () => Rows().Length > 0, "the book is open again");
    }

    /// <summary>
    /// Gives the place of a unit's icon for a touch. Icons of other things are passed over by the
    /// type of their data, and First throws if the unit has no effective icon.
    /// </summary>
    static Vector2 IconOf(int card) => Driver.PlaceOf(SceneObject.FindAllAnywhere<cIconBase>().First(cell =>
        cell is { Object.IsEffective: true, Data: cIconKeysDataUnit unit } && unit.UnitData.Id == card).Object);

    /// <summary>
    /// A voice button stays pressed as long as its line plays, so one pressed button named Voice is
    /// enough.
    /// </summary>
    static bool IsSpeaking => SceneObject.FindAllAnywhere<cToggleButton>().Any(static button =>
        button is { Object: { Name: "Voice", IsEffective: true }, ButtonState: true });

    /// <summary>The motion of the figure on a unit's profile.</summary>
    static string Face => SceneObject.FindAnywhere<StoryPageStateDetail>()!
        .Object.GetBelow<SkeletonView>()!.Current!.Motion.name;

    /// <summary>
    /// Needs a page with the footer in reach. The second at the end lets the page settle before its
    /// rows are read.
    /// </summary>
    static void OpenBook(PlayedGame game)
    {
        game.Driver.Tap("Footer/Story");
        game.Driver.WaitFor<StoryPageStateCharacter>();
        game.Driver.Wait(1f);
    }

    /// <summary>
    /// Looks for the rows anew at each call, because another unit, tab or chapter changes them.
    /// Rows that aren't effective are left out, so an index counts only what the list really shows.
    /// </summary>
    static StoryScrollViewContentBase[] Rows() =>
        [.. SceneObject.FindAllAnywhere<StoryScrollViewContentBase>().Where(static row => row.Object.IsEffective)];

    /// <summary>
    /// Fails if no reward window comes. The first pause lets the window finish opening, so that
    /// Escape closes it, and the second lets it go before the next touch.
    /// </summary>
    static void TakeReward(PlayedGame game)
    {
        game.Driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
    }

    static void Read(PlayedGame game, StoryScrollViewContentBase row)
    {
        game.Driver.Tap(Driver.PlaceOf(row.Object.Find("Read")!));
        game.Driver.Tap("Yes");
    }
}
