using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.quests;

/// <summary>What quests cost and bring, and what is remembered of them.</summary>
public sealed class QuestLedger(Call call)
{
    const int ClearedInPerson = 2;

    public QuestRecord RecordOf(cQuestData quest) => call.Player.Quests.Has(quest.id)
        ? call.Player.Quests.Change(quest.id)
        : call.Player.Quests.Put(new QuestRecord { category = quest.category, section = quest.Chapter, quest_id = quest.id, subskills = [], t_cleared_menus = [] });

    /// <summary>Enters a win and hands over what it brings.</summary>
    /// <param name="stars">1 to 3.</param>
    public QuestReport Win(cQuestData quest, int stars, IReadOnlyCollection<PlayerUnit> team)
    {
        var record = RecordOf(quest);
        bool isFirst = record.wins == 0, isFirstWithAllStars = stars >= 3 && record.record_rating < 3;
        call.Missions.Count("star", Math.Max(0, stars - record.record_rating));
        record.wins++;
        record.flags |= ClearedInPerson;
        record.record_rating = Math.Max(record.record_rating, stars);
        if (isFirst) call.Stories.OpenQuest(quest.id);

        var report = new QuestReport
        {
            First = isFirst ? Give(quest.beginningRewardtable.Rewards) : [],
            AllStars = isFirstWithAllStars ? Give(quest.highLevelRewardtable.Rewards) : [],
            Clear = Give(Drawn(quest.cleartable.Rewards, isFirst)),
        };
        Train(quest, team);
        return report;
    }

    /// <summary>The experience and the gold of every win.</summary>
    public void Train(cQuestData quest, IReadOnlyCollection<PlayerUnit> team, int times = 1)
    {
        call.Rank.Gain(quest.playerExp * times);
        if (quest.gold > 0) call.Delivery.Give(Resources.Gold, quest.gold * times);
        foreach (var unit in team) call.Units.Train(call.Player.Units.Change(unit.instance_id), (long)quest.unitExp * times);
    }

    public IEnumerable<cProbabilityReward> Drawn(IEnumerable<cProbabilityReward> rewards, bool isFirst) =>
        rewards.Where(reward => call.Random.Next(100) < reward.GetProbability(isFirst)).ToList();

    public ResourceOrder[] Give(IEnumerable<cReward> rewards) =>
        [.. rewards.Select(reward => call.Delivery.Give(reward.Id(), (int)reward.Count)).Select(result => new ResourceOrder(result.rid, result.val))];
}
