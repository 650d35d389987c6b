/*
 * Wins battles and lets something go wrong around them: a faulty reply, a recording that can't be
 * kept, a store that can't be written, a battle that can't be loaded. A fault is added to the
 * server's options for one operation after the battle has begun, so that it strikes at the victory
 * and not on the way there. Afterwards the tests compare gold, stamina and clear count with their
 * values from before, or look at where the player comes out.
 */
using kvo.client;
using kvo.client.battle;
using kvo.client.flow;
using kvo.client.net;
using kvo.client.player;
using kvo.client.quest;
using kvo.engine.scene;
using kvo.server.hosting;

namespace kvo.journeys;

/// <summary>
/// Whatever goes wrong after a battle was won, the player gets home, and gets the rewards once or not at all.
/// </summary>
public sealed class BattleTroubleJourneys
{
    /// <summary>
    /// Quest is opened by winning QuestBefore, so the tests win that one first.
    /// </summary>
    const int QuestBefore = 10006, Quest = 10101;

    public static TheoryData<string, Fault> Troubles => new()
    {
        { "quest/end", Fault.CutLine },
        { "quest/end", Fault.LostReply },
        { "quest/end", Fault.HalfReply },
        { "quest/end", Fault.Broken },
        { "quest/end", Fault.Maintenance },
        { "battle_log/put", Fault.NoAnswer },
        { "battle_log/put", Fault.Broken },
    };

    [Theory]
    [MemberData(nameof(Troubles))]
    public void The_rewards_of_a_battle_are_given_once_in_spite_of_server_faults(string operation, Fault trouble)
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        game.Win(QuestBefore);
        long gold = PlayerValues.Gold;
        game.Fight(Quest);
        var faults = game.Game.Server.Options.Faults;
        // The copy made by with ties the fault to a single operation, so other requests are
        // answered as usual.
        faults.Add(trouble with { Path = operation });
        game.WinFight();
        game.ReturnHome();
        // A fault leaves the list when it strikes. If one were left, the victory would have met no
        // trouble and the test would prove nothing.
        Assert.True(faults.IsEmpty, $"{operation} was never asked for");
        game.Driver.Wait(1f);
        var record = QuestDataBase.Instance.GetDataFromId(Quest);
        Assert.InRange(record.ClearCount, 0, 1);
        // Count and gold must agree. With a ClearCount of 0 the gold is unchanged, and with 1 it
        // has grown by the quest's gold exactly once.
        Assert.Equal(gold + record.ClearCount * record.Gold, PlayerValues.Gold);
    }

    [Fact]
    public void The_story_after_a_victory_is_told_also_when_the_reply_was_lost()
    {
        const int QuestWithStory = 10102;
        using var game = new PlayedGame { ExpectsTrouble = true };
        // The server has counted the victory but the client never hears of it, so the story can
        // only follow from what the next login brings.
        EndAtTitle(game, QuestWithStory, Fault.LostReply with { Path = "quest/end" });
        game.Driver.Tap("Sky");
        game.Driver.WaitFor<AdvScene>();
    }

    /// <summary>The last quest of the first chapter has no story after the battle.</summary>
    [Fact]
    public void The_quest_that_a_victory_has_opened_is_selected_also_when_the_player_never_left_the_results()
    {
        const int LastOfChapter = 10006, FirstOfNext = 10101;
        using var game = new PlayedGame { ExpectsTrouble = true };
        EndAtTitle(game, LastOfChapter, Fault.Broken with { Path = "battle_log/put" });
        game.EnterFromTitle();
        // The choice is read from the saved settings, where it must stand although the results
        // were never closed.
        Assert.Equal(FirstOfNext, cSaveUtl.Load(cSaveUtl.SaveKind.SelectQuest, 0));
    }

    [Fact]
    public void A_victory_is_shown_although_the_server_can_not_keep_its_recording()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        game.Win(QuestBefore);
        game.Fight(Quest);
        game.Game.Server.Options.Faults.Add(Fault.Notice with { Path = "battle_log/put" });
        game.WinFight();
        game.Driver.WaitFor("記録できませんでした");
        game.Show("battle-not-kept");
        game.Driver.Tap("OK");
        game.Driver.WaitFor<WindowPageResultSummary>();
    }

    [Fact]
    public void A_victory_is_kept_until_the_disk_can_be_written_again()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        game.Win(QuestBefore);
        long gold = PlayerValues.Gold;
        game.Fight(Quest);
        var store = game.Game.Server.World.Store;
        // SQLite then refuses each write but still reads, much like a full disk. The game can go
        // on, but the victory can't be stored.
        store.Run("pragma query_only = on");
        game.WinFight();
        game.Driver.WaitFor("保存エラー");
        game.Show("battle-not-stored");
        game.Driver.Tap("もう一度");
        // The button goes away while the request is under way. Without this wait the next line
        // would find the button of the first failure instead of the second.
        game.Driver.WaitUntil(() => !game.Driver.CanTouch("もう一度"), "the request was sent again");
        game.Driver.WaitFor("もう一度");
        Assert.False(game.Game.Host.ReportClosing(), "The victory would be lost, so the player is asked.");
        game.Driver.Tap("いいえ");
        store.Run("pragma query_only = off");
        game.Driver.Tap("もう一度");
        game.Driver.WaitFor<WindowPageResultSummary>();
        Assert.Equal(gold + QuestDataBase.Instance.GetDataFromId(Quest).Gold, PlayerValues.Gold);
    }

    [Fact]
    public void A_battle_that_can_not_be_loaded_leads_back_home_and_costs_nothing()
    {
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        game.Win(QuestBefore);
        ComeBack(static () => Begin(99999, txid: ""));

        int stamina = UserData.Instance.Stamina;
        // Only the client's row gets a map that does not exist. The server still starts the quest
        // and takes the stamina, and the loading fails afterwards.
        QuestDataBase.Instance.GetDataFromId(Quest).Row.mapDataIndex = 99999;
        ComeBack(() => ServerAccessManager.Instance.StartQuest(Quest, FormationData.ChosenNumber, rentalOwner: null,
            reply =>
            {
                Assert.True(UserData.Instance.Stamina < stamina);
                Begin(Quest, reply.txid);
            }, onError: null));
        // The reply had lowered the stamina, so equality here means that the cost was given back
        // on the way home.
        Assert.Equal(stamina, UserData.Instance.Stamina);

        void ComeBack(Action begin)
        {
            // The old home is kept so that its end can be awaited. Otherwise the next WaitFor
            // would be content with the home that is just being left.
            var home = game.Driver.WaitFor<HomeScene>();
            begin();
            game.Driver.WaitUntil(() => !Life.IsAlive(home), "the home has been left");
            game.Driver.WaitFor<HomeScene>();
            game.Driver.WaitUntil(() => game.Driver.CanTouch("ユニット"), "the home takes touches");
        }

        static void Begin(int quest, string txid) => GameScene.CallGameScene(quest, playStory: false, txid,
            subSkills: null, isReplay: false, useReplayUnit: false, playPreAdv: false);
    }

    /// <summary>Wins a quest for the first time and goes to the title because of the trouble that follows.</summary>
    static void EndAtTitle(PlayedGame game, int quest, Fault trouble)
    {
        // The way to the quest is won first, because the fault must meet the first victory in it.
        // The caller gets the game at the title, not yet logged in.
        game.GoHome();
        game.WinWayTo(quest);
        game.Fight(quest, tellsStory: true);
        game.Game.Server.Options.Faults.Add(trouble);
        game.WinFight();
        game.Driver.Tap("タイトルへ");
        game.GoToTitle();
    }
}
