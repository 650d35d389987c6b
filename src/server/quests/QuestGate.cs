/*
 * Decides whether the player may play a quest now, and takes or returns its price. Check throws a
 * refusal and changes nothing. Pay takes the price without calling Check, so the caller has to
 * check first.
 */
using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.quests;

/// <summary>Whether a player can play a quest now, and what it costs.</summary>
public sealed class QuestGate(Call call, cQuestData quest)
{
    /// <summary>
    /// Looked up once, when the gate is made. Without a record, tries and wins count as 0.
    /// </summary>
    readonly QuestRecord? m_record = call.Player.Quests.Find(quest.id);

    public ResourceOrder Cost => new(
        quest.IsConsumption()
            ? Resources.Id(quest.consumption_category, quest.consumption_name) : "wallet.instant.stamina",
        quest.Cost(m_record?.wins ?? 0,
            call.Data.Settings.GetData(ExtraDefine.Int.Game_PlayerProp_FirstDiscountStaminaRate)));

    /// <param name="times">How many times the quest is won at once.</param>
    public void Check(int times = 1)
    {
        // One and the same moment must pass both the term and the weekday. A quest that closed 3
        // seconds ago still passes, by the earlier of the two times.
        if (!call.Data.SubStories.HasChapter(quest.chapter) && !call.TimesOfDecision.Any(IsOpenAt))
            throw Refusal.Because("OUT_OF_SCHEDULE");
        // A needed quest must have been won with at least one star.
        if (call.Rank.Level < quest.needRank
            || quest.limitMemberId > 0 && call.Units.OfCard(quest.limitMemberId) is null
            || quest.needQuestIndex >= 0 && !(call.Player.Quests.Find(quest.needQuestIndex)?.record_rating > 0))
            throw Refusal.Because("NOT_QUALIFIED");
        if (quest.TriesLeft(m_record?.tries ?? 0, m_record?.wins ?? 0) < times)
            throw Refusal.Because("LIMIT_OVER_OF_QUEST_EXEC");
    }

    public ResourceOrder Pay(int times = 1)
    {
        // The price for one win is multiplied, so 10 for 3 wins makes 30.
        var cost = new ResourceOrder(Cost.rid, Cost.val * times);
        if (quest.IsConsumption() ? !call.Purse.TryTake(cost.rid!, cost.val) : !call.Stamina.TryTake(cost.val))
            throw Refusal.Because("NOT_ENOUGH_COST");

        if (!quest.IsConsumption()) call.Missions.Count("stamina", cost.val);
        return cost;
    }

    /// <summary>Gives back what was paid for a battle. The present price may be another one.</summary>
    public void Repay(int paid)
    {
        // Only the id comes from Cost here.
        if (quest.IsConsumption()) call.Purse.Add(Cost.rid!, paid);
        else call.Stamina.Add(paid);
    }

    bool IsOpenAt(DateTime time) => GameCalendar.IsInTerm(time, quest.openTime, quest.closeTime)
        && quest.IsOpenInWeek(time, call.Data.Terms.Get(quest.termId));
}
