/*
 * Walks through the quests beside the main story: festivals, trainings, caves, bosses and side
 * stories. A journey first shapes the player with wins, gifts or saved selections, then taps its
 * way from the home and checks what the pages show or which battle begins. Several pages choose
 * their first position from the quest saved under SelectQuest, so that value has to be saved
 * before the page opens. OpenWays and Keys are shared by the journeys that need them.
 */
using kvo.client;
using kvo.client.battle;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.quest;
using kvo.client.shop;
using kvo.client.ui;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys.quest;

public sealed class EventJourneys
{
    /// <summary>
    /// Breakfast is the training, WarmCave costs a key, GoldenCave has the rare ability and Storm
    /// is the endless boss. LastBoss is only saved as the quest of the last battle.
    /// </summary>
    const int Breakfast = 40301, WarmCave = 60000, GoldenCave = 70002, Storm = 50400, LastBoss = 50100;

    [Fact]
    public void A_banner_in_the_home_leads_to_its_festival()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        // Saves a quest of another event as the last one, so the festival's page can't take its
        // selection from there.
        cSaveUtl.Save(Breakfast, cSaveUtl.SaveKind.SelectQuest);
        // The banners move by themselves. That of the festival is the first.
        game.Driver.Find("Left/Banners")!.Get<Carousel>()!.SelectIndex(0);
        // Lets the carousel come to rest, since the tap goes to whatever banner is then in the
        // middle.
        game.Driver.Wait(1f);
        game.TapThrough("Left/Banners");
        var stall = game.Driver.WaitFor<EventBackMoveShop>();
        game.Show("quest-event");
        // The last battle was at another festival, so the newest quest is selected.
        Assert.Equal("だれも落ちない", SceneObject.FindAnywhere<QuestViewController>()!.Object
            .GetAllBelow<cQuestContent>(withInactive: false).Single(static row => row.Data.Selected).Data.Data.Name);
        game.TapThrough("ショップ");
        game.Driver.WaitFor<WindowPurchaseBase>();
        game.Show("quest-event-shop");
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        // The stall was found before the shop opened and must still carry its sign after the
        // return.
        Assert.Equal("ショップ", stall.Object.Find<TextLabel>("Sign/Word")!.Text);
        game.TapThrough("BackButton");
        // Back leads to the entrance of the quests, although the player came straight from the
        // home.
        game.Driver.WaitFor<cQuestStatePageEntrance>();
    }

    [Fact]
    public void Two_dishes_can_be_taken_into_a_training()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        game.TapThrough("クエスト");
        // The banners share one name, so a tap by name couldn't choose among them. The training is
        // the last, and it is tapped by its place.
        game.Driver.Tap(Driver.PlaceOf(game.Driver.FindAll("Events/Banner").Last()));
        game.Driver.WaitFor<QuestStatePageTrainingEventContent>();
        game.Driver.Wait(1f);
        game.Show("quest-training-list");
        // Three dishes are tapped but two remain, because the omelette replaces the curry.
        game.TapThrough("甲板で朝げいこ", "辛口カレー", "ふっくら卵焼き", "いそぎの茶づけ");
        game.Show("quest-training");
        game.TapThrough("Panel/Delegate");
        game.Show("delegation-training");
        // The delegation is cancelled, so no run is played and the dishes stay chosen for the
        // battle.
        game.TapThrough("やめる", "地図と切りかえ");
        game.Show("quest-training-map");
        // The map is still there after a look at the team.
        game.TapThrough("Panel/Sortie", "BackButton");
        game.Driver.WaitFor("Panel/Map/Tap");
        game.TapThrough("Panel/Sortie", "出撃する");
        var quest = game.WaitForFight().Quest;
        // Curry and omelette are of the same kind, so only the last choice counts.
        Assert.Equal((Breakfast, 4), (quest.Id, quest.TrainingRank));
        // The dishes are sorted first, since which of them were taken matters and not their order.
        Assert.Equal([1, 3], UserData.Instance.TrainingMenuRecord.Load(Breakfast).Order());
    }

    [Fact]
    public void A_mission_that_units_achieve_in_a_training_is_marked_at_once()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // WinWayTo stops before the quest it is given, so the training itself is won separately.
        game.WinWayTo(Breakfast);
        game.Win(Breakfast);
        // Two tickets are for the two runs that one tap on Plus asks for.
        game.Give("wallet.ticket.quest_skip", 2);
        game.TapThrough("クエスト", "閉じる");
        game.Driver.Tap(Driver.PlaceOf(game.Driver.FindAll("Events/Banner").Last()));
        game.TapThrough("甲板で朝げいこ", "Panel/Delegate", "Plus", "おまかせする");
        game.Driver.WaitFor<WindowPageResultSummary>();
        DelegationJourneys.LeaveResults(game);
        game.TapThrough("Panel/Close");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cQuestMapDetail>() == null, "the window has gone");
        // A badge that isn't found gives null, which Assert.True rejects just as it does false.
        Assert.True(game.Driver.Find("Info/Mission/Badge")?.IsActive);
    }

    [Fact]
    public void A_cave_costs_a_key_for_battles_and_for_delegations()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Win(10005, WarmCave);
        game.Give("wallet.ticket.cave_key", 3);
        // Read after the gift, so keys that the player already had don't disturb the sums below.
        long keys = Keys;
        game.TapThrough("クエスト", "ダンジョン");
        game.Show("quest-dungeon");
        game.TapThrough("ほかほかの洞");
        // The cost is built from several labels. Joined together they read as owned and needed,
        // such as 3/1 for three keys.
        var cost = game.Driver.Find("Sortie/Row/Item")!.GetAllBelow<TextLabel>();
        Assert.Equal($"{keys}/1", string.Concat(cost.Select(static part => part.Text)));
        game.TapThrough("Panel/Delegate");
        game.Show("delegation-dungeon");
        game.TapThrough("おまかせする");
        game.Driver.WaitFor<WindowPageResultSummary>();
        Assert.Equal(keys - 1, Keys);
        DelegationJourneys.LeaveResults(game);
        game.TapThrough("Panel/Sortie", "出撃する");
        Assert.Equal(WarmCave, game.WaitForFight().Quest.Id);
        // With three keys, the delegation leaves two and the battle one.
        Assert.Equal(keys - 2, Keys);
    }

    [Fact]
    public void The_rare_ability_of_a_golden_cave_is_announced_after_the_story()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        var first = QuestDataBase.Instance.GetDataFromId(GoldenCave);
        // The table in use now must still hold its unique ability, otherwise there is nothing to
        // announce and the lookup gives null.
        int rare = first.GetSubSkillPrizeTable(useNextTable: false)!.FindUniqueSubSkillPrize()!.subSkillId;
        (first.Row.afr_btl_story_id, first.Row.afr_btl_story_chapter_id) =
            QuestDataBase.Instance.GetDataFromId(10106).BtlAfterStory;
        // A weight of zero takes an ability out of the draw. Only the rare one keeps a weight, so
        // a single run is certain to bring it.
        game.Arrange(call =>
        {
            foreach (var prize in call.Data.SubSkillWeights.table) prize.weight = prize.subSkillId == rare ? 1 : 0;
        });
        game.TapThrough("クエスト", "ダンジョン", "虹の洞", "Panel/Delegate", "おまかせする");
        game.Driver.WaitFor<WindowPageResultSummary>();
        DelegationJourneys.LeaveResults(game);
        // A player who has everything is told that there is no room for more.
        game.TapThrough("OK");
        // The order is what counts here: the story comes first, and the announcement only after it
        // has been skipped.
        game.Driver.WaitFor<StandAdvScene>();
        game.TapThrough("スキップ");
        game.Driver.WaitFor("とっておきの報酬");
        game.Show("quest-dungeon-rare");
        game.TapThrough("OK");
        Assert.True(QuestDataBase.Instance.GetDataFromId(GoldenCave).IsAcquiredUniqueSubSkill());
    }

    [Fact]
    public void Bosses_have_several_levels_and_the_endless_one_shows_the_record()
    {
        using var game = new PlayedGame();
        OpenWays(game);
        // The record is set above what the panel can show: 1500 is expected to appear as 999
        // below.
        game.Arrange(static call => call.Quests.RecordOf(call.Data.Quests.GetData(Storm)!).ec_best_score = 1500);
        // The list shows the boss of the last battle.
        cSaveUtl.Save(LastBoss, cSaveUtl.SaveKind.SelectQuest);
        game.TapThrough("ボス");
        // 1 is the right end of the list and 0 the left end. The tolerance allows for rounding
        // while it scrolls.
        Assert.Equal(1f, FindPosition(), 0.01f);
        // After a battle elsewhere it begins with the bosses who are still to beat.
        SetWins(0);
        cSaveUtl.Save(WarmCave, cSaveUtl.SaveKind.SelectQuest);
        game.TapThrough("BackButton", "ボス");
        Assert.Equal(0f, FindPosition(), 0.01f);
        // With all of them beaten again, the saved Storm decides the position and not a boss who
        // is still to beat.
        SetWins(1);
        cSaveUtl.Save(Storm, cSaveUtl.SaveKind.SelectQuest);
        game.TapThrough("BackButton", "ボス");
        game.Show("quest-boss");
        string[] levels = ["最大", "9", "8", "7", "6", "5", "4", "3", "2", "1"];
        // These are 41 panels, the record and four times ten levels, from the highest down. A
        // panel without a record gives the number of its level instead.
        Assert.Equal(["999", .. levels, .. levels, .. levels, .. levels],
            SceneObject.FindAnywhere<cQuestStatePageBossChallenge>()!.Object
                .GetAllBelow<cQuestBossChallengeContent>().Where(static panel => panel.Object.IsActive)
                .Select(static panel => (panel.Object.Find<TextLabel>("Record")
                    ?? panel.Object.Find<TextLabel>("Level/Number"))!.Text));
        // The equipment of units leads to the window of a boss. This page has no list that its arrows could follow.
        game.Driver.WaitFor<cQuestStatePageBossChallenge>().OpenDetail(50508);
        game.Driver.WaitFor<cQuestMapDetail>();
        game.Driver.Wait(1f);
        game.Driver.WaitFor("（ほか2種類）"); // nine kinds of enemies, and places for seven icons
        Assert.False(game.Driver.CanTouch("Neighbours/Next"));
        game.TapThrough("Panel/Close", "くわしく見る", "OK", "Reward/Thing/Icon", "閉じる");
        // Several buttons carry these words, so the third is picked by its place. ElementAt counts
        // from zero and fails if there are fewer.
        game.Driver.Tap(Driver.PlaceOf(game.Driver.FindAll("出撃する").ElementAt(2)));
        game.Driver.Wait(1f);
        game.Driver.WaitFor("借りられません");
        // はい answers the question that comes before the battle.
        game.TapThrough("出撃する", "はい");
        Assert.Equal(50508, game.WaitForFight().Quest.Id);

        // The list begins with bosses who are still to beat, so these four are changed together.
        // Changing just one would leave the start to the others.
        void SetWins(int wins) => game.Arrange(call =>
        {
            foreach (int boss in (int[])[50109, 50209, 50309, Storm])
                call.Quests.RecordOf(call.Data.Quests.GetData(boss)!).wins = wins;
        });

        static float FindPosition() => SceneObject.FindAnywhere<cQuestStatePageBossChallenge>()!.Object
            .GetBelow<ScrollView>()!.HorizontalPosition;
    }

    [Fact]
    public void Side_stories_are_listed_by_year()
    {
        using var game = new PlayedGame();
        OpenWays(game);
        // The lower rating sets this festival apart from the others, so that hiding the cleared
        // ones leaves one of the two.
        game.Arrange(static call => call.Player.Quests.Change(40402).record_rating = 1);
        game.TapThrough("外伝");
        Assert.Equal(["雪だるまの夏休み", "雨の日の雨まつり"], Titles());
        game.TapThrough("古い順");
        Assert.Equal(["雨の日の雨まつり", "雪だるまの夏休み"], Titles());
        game.Show("quest-substory");
        game.TapThrough("クリアずみを隠す");
        Assert.Equal(["雨の日の雨まつり"], Titles());
        // The filter is still on when the year changes. The second tap on the same button turns it
        // off again.
        game.TapThrough("2023年", "クリアずみを隠す");
        Assert.Equal(["鬼も内の豆まき"], Titles());

        game.TapThrough("あらすじ");
        game.Show("quest-substory-outline");
        game.TapThrough("WindowBase/Go");
        game.Driver.WaitFor<EventBackMoveShop>();
        game.Driver.Wait(1f);
        game.Driver.Tap("BackButton");
        // The condition runs again at each check, so the assertion inside it watches the whole way
        // back and not just its end.
        game.Driver.WaitUntil(() =>
        {
            // It lies below both pages, and would flash up between them.
            Assert.Null(SceneObject.FindAnywhere<cQuestStatePageEntrance>());
            return game.Driver.CanTouch("あらすじ");
        }, "the side stories are back");
        Assert.Equal(["鬼も内の豆まき"], Titles());
        game.TapThrough("2022年");
        // The order chosen earlier, oldest first, has outlived the change of year and the visit to
        // the festival.
        Assert.Equal(["雨の日の雨まつり", "雪だるまの夏休み"], Titles());

        // Also after a battle at an old festival, the island of festivals leads to the present ones.
        cSaveUtl.Save(40402, cSaveUtl.SaveKind.SelectQuest);
        game.TapThrough("BackButton", "イベント", "BackButton");
        game.Driver.WaitForTouch("イベント");

        // Another player may begin at the title, so the page begins anew after it.
        SceneChanger.Instance.MoveScene(SceneType.Title);
        game.GoHome();
        game.TapThrough("Footer/Quest", "外伝");
        // The newest is first again, as at the beginning, so neither the year nor the order was
        // kept.
        Assert.Equal(["雪だるまの夏休み", "雨の日の雨まつり"], Titles());

        // Hidden banners stay in the scene, so only the active ones count. The titles are read
        // anew at each call.
        static IEnumerable<string> Titles() => SceneObject.FindAnywhere<cQuestStatePageSubStory>()!.Object
            .GetAllBelow<SubStoryBanner>().Where(static photo => photo.Object.IsActive)
            .Select(static photo => photo.Object.Find<TextLabel>("Banner/Title")!.Text);
    }

    static long Keys => cWalletManager.Instance.GetValue(cWalletManager.Ticket, "cave_key");

    /// <summary>Opens the list of quests for a player who has won everything.</summary>
    static void OpenWays(PlayedGame game)
    {
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        game.TapThrough("クエスト");
    }
}
