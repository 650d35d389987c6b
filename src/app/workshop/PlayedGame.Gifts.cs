using kvo.client.flow;
using kvo.client.net;
using kvo.client.player;
using kvo.database;
using kvo.server.rules;

namespace kvo.app.workshop;

/// <summary>
/// Gives things to the player, to see the game as it is later. The player has to be at home; the gifts have arrived
/// when the call returns.
/// </summary>
sealed partial class PlayedGame
{
    const int NewUnits = 3;

    /// <param name="rid">What to give, such as "unit.16", "wallet.point.gold" or "item.equip.101".</param>
    public void Give(string rid, int count = 1) => Arrange(call => call.Delivery.Give(rid, count));

    /// <summary>Wins quests with all stars.</summary>
    public void Win(params int[] quests) => Arrange(call =>
    {
        foreach (int quest in quests)
            call.Quests.Win(call.Data.Quests.GetData(quest)
                ?? throw new ArgumentException($"There is no quest {quest}."), stars: 3, []);
    });

    /// <summary>Wins all quests that are needed to unlock this one, and raises the player to its rank.</summary>
    public void WinWayTo(int quest) => Arrange(call =>
    {
        var quests = call.Data.Quests;
        var wanted = quests.GetData(quest);
        for (var next = wanted; next?.needQuestIndex >= 0;)
        {
            next = quests.GetData(next.needQuestIndex);
            if (next != null && call.Player.Quests.Find(next.id) is not { record_rating: > 0 })
                call.Quests.Win(next, stars: 3, []);
        }
        call.Rank.Gain(call.Data.PlayerExperience.Table[(uint)(wanted?.needRank ?? 0)]
            - call.Player.Experience.Value.exp);
    });

    /// <summary>
    /// Gives everything in the tables, and wins every quest. Only the last few units are still marked as new.
    /// </summary>
    public void GiveAll()
    {
        Arrange(RichPlayer.Make);
        foreach (int unit in UserData.Instance.GetAllPossUnitInvIds().SkipLast(NewUnits).ToList())
            UserData.Instance.HaveSeenFace(eBattleObjectType.Player, unit);
        ReadGuides();
    }

    /// <summary>Marks the help for new features as read, because a player who owns everything has seen it.</summary>
    void ReadGuides()
    {
        var tutorial = TutorialManager.Instance;
        while (tutorial.AfterTutorialUnlockQuest(Read)) { }
        tutorial.AfterTutorialUnlockRental(Read);

        void Read(string guide, string help)
        {
            tutorial.UpdateAfterTutorialBrowsing(guide, complete: null);
            Driver.WaitUntil(static () => !ServerAccessManager.Instance.IsConnecting, $"{guide} is read");
        }
    }

    /// <summary>Changes the player on the server, like a rule, and waits until the client has the changes.</summary>
    public void Arrange(Action<Call> change)
    {
        var world = Game.Server.World;
        world.Arrange(world.Accounts.PlayerOf(UserData.Instance.MetaData!.Code)!.Value, change);
        // Any reply would bring the changes, but costumes only come with this one.
        UserData.Instance.SyncSkinAll();
        Driver.WaitUntil(static () => !ServerAccessManager.Instance.IsConnecting, "the client has heard of the change");
        if (UserData.Instance.IsLevelup) UserData.Instance.CheckLevelup();
    }
}
