using kvo.api;
using kvo.database;
using kvo.server.players;
using kvo.server.rules;

namespace kvo.server.quests;

/// <summary>Whether a player can play a quest now, and what it costs. The client calculates the same.</summary>
public sealed class QuestGate(Call call, cQuestData quest)
{
    readonly QuestRecord? m_record = call.Player.Quests.Find(quest.id);

    /// <summary>The price: stamina, or an item instead. The first victory is cheaper.</summary>
    public ResourceOrder Cost
    {
        get
        {
            if (quest.IsConsumption())
                return new ResourceOrder(Resources.Id(quest.consumption_category, quest.consumption_name), quest.mana);

            int percent = m_record?.wins > 0
                ? 100 : call.Data.Settings.GetData(ExtraDefine.Int.Game_PlayerProp_FirstDiscountStaminaRate);
            int mana = quest.mana * percent / 100;
            return new ResourceOrder("wallet.instant.stamina", Math.Max(0, mana));
        }
    }

    /// <param name="times">How many times the quest is won at once.</param>
    public void Check(int times = 1)
    {
        if (!IsOfOldFestival && !call.TimesOfDecision.Any(IsOpenAt)) throw Refusal.Because("OUT_OF_SCHEDULE");
        if (call.Rank.Level < quest.needRank
            || quest.limitMemberId > 0 && call.Units.OfCard(quest.limitMemberId) is null
            || quest.needQuestIndex >= 0 && !(call.Player.Quests.Find(quest.needQuestIndex)?.record_rating > 0))
            throw Refusal.Because("NOT_QUALIFIED");
        int earlier = times - 1;
        if (quest.IsLimit((m_record?.tries ?? 0) + earlier, (m_record?.wins ?? 0) + earlier))
            throw Refusal.Because("LIMIT_OVER_OF_QUEST_EXEC");
    }

    public ResourceOrder Pay(int times = 1)
    {
        var cost = new ResourceOrder(Cost.rid, Cost.val * times);
        if (quest.IsConsumption() ? !call.Purse.TryTake(cost.rid!, cost.val) : !call.Stamina.TryTake(cost.val))
            throw Refusal.Because("NOT_ENOUGH_COST");

        if (!quest.IsConsumption()) call.Missions.Count("stamina", cost.val);
        return cost;
    }

    bool IsOfOldFestival => call.Data.SubStories.table.Any(story => story.chapter == quest.chapter);

    bool IsOpenAt(DateTime time) => GameCalendar.IsInTerm(time, quest.openTime, quest.closeTime)
        && (IsOnItsDay(time) || IsInTemplate(time));

    bool IsOnItsDay(DateTime time) => quest.unlockWeeks.Length > 0 && !quest.unlockWeeks.All(day => day)
        && quest.unlockWeeks[(int)time.DayOfWeek];

    bool IsInTemplate(DateTime time)
    {
        if (quest.termId == "") return true;
        if (call.Data.Terms.Get(quest.termId) is not { } template) return false;

        var (start, end) = template.MakeTerm(time);
        return time >= start && time < end;
    }
}
