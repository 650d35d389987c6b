using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.quests;

/// <summary>The rewards of quests, and the player's results.</summary>
public sealed class QuestLedger(Call call)
{
    const int ClearedInPerson = 2, MostStars = cQuestData.MostStars;

    public QuestRecord RecordOf(cQuestData quest) => call.Player.Quests.Has(quest.id)
        ? call.Player.Quests.Change(quest.id)
        : call.Player.Quests.Put(new QuestRecord
        {
            category = quest.category, section = quest.Chapter,
            quest_id = quest.id, subskills = [], t_cleared_menus = []
        });

    /// <summary>
    /// Lets the player try or win limited quests again when their festival has come back since the last login day.
    /// </summary>
    public void BeginDay(DateTime lastDay)
    {
        foreach (var record in call.Player.Quests.Where(static record => record.tries > 0).ToList())
        {
            if (call.Data.Quests.GetData(record.quest_id) is { } quest && IsCountedAnew(quest, lastDay))
                CountAnew(quest);
        }
    }

    /// <summary>Whether a limited quest's festival has ended since a moment.</summary>
    public bool IsCountedAnew(cQuestData quest, DateTime since)
    {
        return quest.questlimit_timing != "" && End(since) != End(call.GameTime);

        DateTime? End(DateTime moment)
        {
            // What arrives right after the end was on its way before, and belongs to the festival.
            if (!GameCalendar.IsInTerm(moment, quest.openTime, quest.closeTime)) moment -= Call.LongestWay;
            return GameCalendar.TermAt(moment, quest.openTime, quest.closeTime).End;
        }
    }

    public void CountAnew(cQuestData quest)
    {
        var record = RecordOf(quest);
        record.tries = 0;
        // The limit counts the same victories by which the client tells whether the first one is still to come. So a
        // quest that can be won again also has its first price and rewards again.
        if (quest.questlimit_timing == "game_clear") record.wins = 0;
    }

    /// <summary>
    /// Gives back the price and the try of a quest that was started but not ended, for players whose battle was lost
    /// together with the connection or the game.
    /// </summary>
    public void TakeBackStart()
    {
        foreach (var run in call.Player.QuestRuns.Where(static run => run.IsUnderWay).ToList())
        {
            call.Player.QuestRuns.Remove(run.Txid);
            if (call.Data.Quests.GetData(run.Quest) is not { } quest) continue;

            new QuestGate(call, quest).Repay(run.Cost);
            var record = RecordOf(quest);
            record.tries = Math.Max(0, record.tries - 1);
        }
    }

    /// <summary>Notes that the player has left the last battle. If it hasn't ended, it was given up.</summary>
    public void LeaveBattle()
    {
        foreach (var run in call.Player.QuestRuns.Where(static run => run.IsUnderWay).ToList())
            call.Player.QuestRuns.Change(run.Txid).IsUnderWay = false;
    }

    /// <summary>Stores a victory and gives its rewards.</summary>
    /// <param name="stars">The stars of the win, from 0 to 3.</param>
    public QuestReport Win(cQuestData quest, int stars, IReadOnlyCollection<PlayerUnit> team)
    {
        var record = RecordOf(quest);
        bool isFirst = record.wins == 0, isFirstWithAllStars = stars >= MostStars && record.record_rating < MostStars;
        call.Missions.Count("star", Math.Max(0, stars - record.record_rating));
        // Each missing star counts as an enemy that got through.
        call.Missions.Count("kill", Math.Max(0, call.Data.EnemiesOf(quest) - (MostStars - stars)));
        record.flags |= ClearedInPerson;
        record.record_rating = Math.Max(record.record_rating, stars);
        if (isFirst) call.Stories.OpenQuest(quest.id);

        var clear = Repeat(quest, team, times: 1, isFirst);
        return new QuestReport
        {
            First = isFirst ? Give(quest.beginningRewardtable.Rewards) : [],
            AllStars = isFirstWithAllStars ? Give(quest.highLevelRewardtable.Rewards) : [],
            Clear = clear,
        };
    }

    /// <summary>Gives the rewards of every victory: experience, gold, and others by chance.</summary>
    public ResourceOrder[] Repeat(cQuestData quest, IReadOnlyCollection<PlayerUnit> team, int times,
        bool isFirst = false)
    {
        RecordOf(quest).wins += times;
        CountWins(quest, times);
        call.Rank.Gain(quest.playerExp * times);
        if (quest.gold > 0) call.Delivery.Give(Resources.Gold, quest.gold * times);
        foreach (var unit in team)
            call.Missions.Count("unit_level",
                call.Units.Train(call.Player.Units.Change(unit.instance_id), (long)quest.unitExp * times));
        return Give(Enumerable.Range(0, times).SelectMany(_ => Drawn(quest.cleartable.Rewards, isFirst)));
    }

    public IEnumerable<cProbabilityReward> Drawn(IEnumerable<cProbabilityReward> rewards, bool isFirst = false) =>
        rewards.Where(reward => call.Random.Next(100) < reward.GetProbability(isFirst)).ToList();

    /// <summary>
    /// Gives things and lists them, each once with its total number. A unit that the player had before is followed by
    /// what it brings instead.
    /// </summary>
    public ResourceOrder[] Give(IEnumerable<cReward> rewards) =>
        [.. from reward in rewards.GroupBy(reward => reward.Id(), reward => (int)reward.Count)
            let given = call.Delivery.Give(reward.Key, reward.Sum())
            from part in given.derived!.Prepend(given)
            select new ResourceOrder(part.rid, part.val)];

    public ResourceOrder Give(ResourceOrder order)
    {
        call.Delivery.Give(order.rid!, order.val);
        return order;
    }

    void CountWins(cQuestData quest, int times)
    {
        call.Missions.Count("quest_clear", times);
        call.Missions.Count($"quest_{quest.id}", times);
        string? kind = (eQuestCategory)quest.category switch
        {
            eQuestCategory.Daily => "daily_clear",
            eQuestCategory.BossChallenge => "boss_clear",
            eQuestCategory.NormalDungeon or eQuestCategory.PremiumDungeon => "dungeon_clear",
            eQuestCategory.Event =>
                call.Data.Events.table.FirstOrDefault(running => running.chapter == quest.chapter) is { } running
                ? $"{running.tag}_clear" : null,
            _ => null,
        };
        if (kind is not null) call.Missions.Count(kind, times);
    }
}
