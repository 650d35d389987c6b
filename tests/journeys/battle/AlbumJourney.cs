/*
 * Fills the album with one battle that was really fought and up to nine more that are put on the
 * server with the same recording, then opens it. The test checks the refusal of an outdated entry,
 * scrolls through the list to the oldest one, watches that one and leaves it again. PlaceOfFirst
 * is the measure for scrolling: it tells when the oldest entry has come into the list and whether
 * the list stands as before after the replay.
 */
using System.Numerics;
using kvo.client.battle;
using kvo.client.flow;
using kvo.client.net;
using kvo.client.player;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys;

/// <summary>The album of battles that can be watched again.</summary>
public sealed class AlbumJourney
{
    const int Quest = 10101;

    [Fact]
    public void The_album_lists_recorded_battles_and_explains_why_old_ones_can_not_be_watched()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        BattleTeam.SelectedDeck.SetBom(UserData.Instance.GetAllPossBomData().First().InvId);
        // Taken before the victory, this text later serves as the recording of the additional
        // entries.
        string text = game.Fight(Quest).WriteRecord();
        game.WinFight();
        game.Driver.WaitFor<WindowPageResultSummary>();
        game.Driver.Tap("スキップ");
        game.Driver.Tap("次へ");
        game.Driver.Tap("OK");
        game.Driver.WaitFor<HomeScene>();
        game.Driver.Wait(2f);

        foreach (int quest in LongestNames())
        {
            // No callbacks are given, so the wait below is what keeps one request from running
            // into the next.
            ServerAccessManager.Instance.PutBattleLog(quest, "COMPLETE", rating: 2, defeat: 999, defeatMax: 999, text,
                onSuccess: null, onError: null);
            game.Driver.WaitUntil(static () => !ServerAccessManager.Instance.IsConnecting, "the server has it");
            // A minute between the entries sets their times apart, so that the search by
            // created_at below finds a single newest one.
            game.Game.Host.Skip(TimeSpan.FromMinutes(1));
        }
        game.Arrange(static call =>
        {
            var newest = call.Player.BattleLogs.MaxBy(static log => log.created_at)!;
            // One version less is enough for the album to refuse the entry, which the tap on
            // Refusal relies on.
            newest.version--;
            call.Player.BattleLogs.Put(newest);
        });
        // The entry was changed on the server, so the client must not show what it has fetched
        // earlier.
        UserData.Instance.BattleLog.ClearCache();
        HomeWindowPageBattleLog.Open();
        game.Driver.WaitFor<HomeWindowPageBattleLog>();
        game.Driver.WaitFor("見る");
        game.Show("battle-log-many");

        game.Driver.Tap("Refusal");
        game.Driver.WaitFor("前のバージョンの記録は、もう見られません");

        var list = game.Driver.WaitFor("WindowBase/List").Get<ScrollView>()!;
        // Three jumps in successive frames leave banners no time to fade in between. After a
        // second of rest none may still be at Alpha 0.
        foreach (float height in (float[])[0.7f, 0f, 0.5f])
        {
            list.VerticalPosition = height;
            game.Driver.Frames(1);
        }
        game.Driver.Wait(1f);
        Assert.DoesNotContain(SceneObject.FindAllAnywhere<BattleLogBanner>(), static banner =>
            banner.Object.IsEffective && banner.Object.Get<FadeGroup>()!.Alpha == 0f);
        list.VerticalPosition = 1f;

        while (PlaceOfFirst() == null)
        {
            game.Driver.Drag("WindowBase/List", new Vector2(0f, 200f));
            game.Driver.Wait(1f);
            Assert.Empty(game.Driver.FindFaults());
        }

        game.Driver.Drag("WindowBase/List", new Vector2(0f, 200f));
        game.Driver.Wait(1f);
        var place = PlaceOfFirst();
        var other = SceneObject.FindAllAnywhere<BattleLogBanner>()
            .First(static banner => banner.Info?.QuestId != Quest);
        // The list ends with the oldest battle, so the button with the smallest Y is its own.
        game.Driver.Tap(Driver.PlaceOf(game.Driver.FindAll("見る").MinBy(static word => Driver.PlaceOf(word).Y)!));
        // Of two battles that are pressed together, only the first one is played.
        other.OnReplayButton();
        game.WaitForFight();
        game.Driver.Press(Key.Escape);
        game.Driver.Tap("見るのをやめる");
        game.Driver.WaitUntil(() => PlaceOfFirst() == place, "the album is as before");
    }

    /// <summary>Where the list shows the battle that was really fought, the oldest one; null before it comes.</summary>
    static Vector2? PlaceOfFirst() => SceneObject.FindAllAnywhere<BattleLogBanner>()
        .FirstOrDefault(static banner => banner.Info?.QuestId == Quest) is { } banner
            ? Driver.PlaceOf(banner.Object) : null;

    /// <summary>The quests with the longest names, one of each kind.</summary>
    static IEnumerable<int> LongestNames() => QuestDataBase.Instance.GetAllReleasedQuests()
        .GroupBy(static quest => (quest.Category, quest.IsEndless, quest.IsTrainingEvent))
        .Select(static kind => kind.MaxBy(static quest => quest.Name.Length)!.Id).Take(9);
}
