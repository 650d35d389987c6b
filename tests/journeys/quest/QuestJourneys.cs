/*
 * Follows a player through the main quests: from the home to a battle, through the window of a
 * quest and its team, and past the conditions that lock chapters and categories. Each journey sets
 * the progress with Win or WinWayTo and then taps through the pages by their words. The progress
 * decides which quests are open, so the ids that are won and the titles that are tapped belong
 * together. Most end by checking the id of the battle, the quest in the window or the text of a
 * condition.
 */
using kvo.client.player;
using kvo.client.quest;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys.quest;

public sealed class QuestJourneys
{
    [Fact]
    public void A_new_player_gets_from_the_home_into_the_next_battle()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("クエスト");
        // Enter does here what a tap on メイン does in the other journeys.
        game.Driver.Press(Key.Enter);
        game.TapThrough("ヤシロ精のアカリ", "Panel/Sortie", "出撃する");
        Assert.Equal(10005, game.WaitForFight().Quest.Id);
    }

    [Fact]
    public void After_using_a_potion_the_quest_begins_at_once()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(10005, 10006);
        // Without stamina the sortie stops and offers a potion.
        game.Arrange(static call => call.Stamina.TryTake(call.Stamina.Amount));
        game.TapThrough("クエスト", "メイン", "第1章　物干し台の船", "灯とシーツを守れ", "Panel/Sortie", "出撃する");
        game.TapThrough("回復する");
        game.Show("stamina");
        game.TapThrough("使う");
        game.Show("stamina-charge");
        // Nothing is tapped between this OK and the story, so the interrupted sortie must go on by
        // itself.
        game.TapThrough("回復する", "OK");
        StoryJourneys.SkipStory(game, "main-1-1");
        Assert.Equal(10101, game.WaitForFight().Quest.Id);
    }

    [Fact]
    public void The_window_of_a_quest_can_move_on_to_the_next_quest()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(10005, 10006, 10101);
        // The arrows go round the quests that are open, here 10101 and 10102. From the second,
        // Next therefore leads back to the first.
        game.TapThrough("クエスト", "メイン", "第1章　物干し台の船", "三センチの前に", "Next");
        var detail = game.Driver.WaitFor<cQuestMapDetail>();
        Assert.Equal(10101, detail.QuestData.Id);
        // From 10101 this goes to 10102, back to 10101 and, with Previous, round to 10102 again.
        game.TapThrough("Next", "Next", "Previous");
        Assert.Equal(10102, detail.QuestData.Id);
        var maps = detail.Object.Find("Panel/Map/Land")!.Children;
        // Both quests were visited more than once, yet each has a single map, and that of the
        // current quest comes first.
        Assert.Equal(["Map_10102", "Map_10101"], maps.Select(static map => map.Name));
        game.Show("quest-detail");
        game.TapThrough("くわしく見る");
        Assert.Equal("トゲ", game.Driver.WaitFor("Status/Name").Get<TextLabel>()!.Text);

        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        game.TapThrough("Panel/Sortie", "BackButton");
        // The way back from the team must find the quest chosen with the arrows, not the one that
        // was first opened.
        Assert.Equal(10102, game.Driver.WaitFor<cQuestMapDetail>().QuestData.Id);
    }

    [Fact]
    public void A_quest_needs_a_team_and_warns_about_a_weak_one()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(10005, 10006, 10101, 10102, 10103, 10104, 10105, 10106);
        // The second team is empty. It is chosen before the pages open, so the sortie begins with
        // it.
        FormationData.ChosenNumber = 2;
        game.TapThrough("クエスト");
        game.CloseFirstPages();
        game.TapThrough("クエスト", "メイン", "第2章　雪山の社", "雪山の道", "Panel/Sortie");
        game.TapThrough("閉じる", "出撃する");
        game.Driver.WaitFor("チームが空です");
        game.TapThrough("OK");

        // The first team has units, but their levels are too low for this quest. So the refusal
        // becomes a question that はい can answer.
        FormationData.ChosenNumber = 1;
        game.TapThrough("出撃する");
        game.Driver.WaitFor("レベルの確認");
        game.TapThrough("はい");
        Assert.Equal(10201, game.WaitForFight().Quest.Id);
    }

    [Fact]
    public void A_look_at_a_unit_before_the_battle_does_not_bring_the_tabs_back()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("クエスト", "メイン", "ヤシロ精のアカリ", "Panel/Sortie");
        // Holding opens the page of the unit, where a tap would not do.
        game.Driver.Hold("Unit1", 1f);
        game.TapThrough("BackButton");
        // The page of the team is open again and hides the tabs itself, so closing the unit's page
        // must not show them.
        Assert.False(game.Driver.CanTouch("クエスト"));
        game.TapThrough("BackButton", "Panel/Close");
        Assert.True(game.Driver.CanTouch("クエスト"));
    }

    /// <summary>The page of the team changes the header when it closes, while the unit's page still hides it.</summary>
    [Fact]
    public void The_stamina_is_shown_again_when_a_unit_of_the_team_leads_to_another_quest()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.WinWayTo(10104);
        game.TapThrough("クエスト", "メイン", "三センチの前に", "Panel/Sortie", "閉じる");
        game.Driver.Hold("Unit1", 1f);
        // Leads from the unit's equipment straight to another quest, so the pages of the unit and
        // the team close together.
        game.TapThrough("装備・クラス", "雲の上の点呼", "Panel/Sortie");
        game.Driver.WaitForTouch("Header/Parts/Stamina");
    }

    [Fact]
    public void The_next_chapter_names_the_rank_that_it_needs()
    {
        const int lastOfChapter = 10306;
        using var game = new PlayedGame();
        game.GoHome();
        game.WinWayTo(lastOfChapter);
        // WinWayTo leaves the given quest open but not won, and the next chapter needs this win
        // too.
        game.Win(lastOfChapter);
        game.TapThrough("クエスト");
        game.CloseFirstPages();
        game.TapThrough("クエスト", "メイン", "第4章　雲の底");
        game.Driver.WaitFor("プレイヤーLv 14が必要です");
    }

    [Fact]
    public void A_locked_category_names_the_quest_that_unlocks_it()
    {
        const string hard = "「また明日」を\nクリアすると開きます";
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("クエスト");
        var isles = game.Driver.WaitFor<cQuestStatePageEntrance>().Object;
        // The texts are compared in the order of the names below. The labels on the isles break
        // the sentence after を.
        Assert.Equal(
            ["「回れ、風車」を\nクリアすると開きます", "「お茶が冷める前に」を\nクリアすると開きます", "「かぶとの行列」を\nクリアすると開きます", hard],
            ((string[])["Boss", "Special", "Side", "Hard"]).Select(isle =>
                isles.Find<TextLabel>($"{isle}/Closed/Text")!.Text));
        game.TapThrough("Boss");
        // The message after a tap has the same words as the isle, but in one line.
        game.Driver.WaitFor("「回れ、風車」をクリアすると開きます");
        // Unlike the bosses, this category opens its page even while it is locked, and gives the
        // reason there.
        game.TapThrough("ハード");
        Assert.NotNull(SceneObject.FindAnywhere<cQuestStatePageMain>());
        game.Driver.WaitFor(hard);
    }

    [Fact]
    public void Bosses_are_unlocked_by_a_quest_and_introduced_by_a_guide()
    {
        using var game = new PlayedGame();
        game.GoHome();
        const int AfterTheBoss = 10107;
        game.WinWayTo(AfterTheBoss);
        game.TapThrough("クエスト");
        // The guide is still open here, and the bosses become available only once it is closed.
        Assert.False(IsOpen("Boss"));
        game.TapThrough("閉じる");
        Assert.True(IsOpen("Boss"));
        game.Show("quest-entrance");

        // Their sixth level also needs a rank, which this player doesn't have yet.
        game.Win(50100, 50101, 50102, 50103, 50104);
        game.TapThrough("ボス");
        game.Driver.WaitFor("プレイヤーLv 15が必要です");
        game.Show("quest-boss-locked");

        // A locked isle stays in the scene, so its state is read from the button and not from
        // whether it exists.
        static bool IsOpen(string isle) =>
            SceneObject.FindAnywhere<cQuestStatePageEntrance>()!.Object.Find<Button>(isle)!.Interactable;
    }
}
