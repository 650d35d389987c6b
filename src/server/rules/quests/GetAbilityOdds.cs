/*
 * Tells how likely each sub skill is as a prize of a quest. The odds come from SubSkillPrizes,
 * from which StartQuest also draws.
 */
using kvo.api;
using kvo.server.quests;

namespace kvo.server.rules.quests;

sealed class GetAbilityOdds : Rule<KvoGetSubSkillProbabilitiesRequest, GetSubSkillProbabilitiesResponse200Data>
{
    protected override GetSubSkillProbabilitiesResponse200Data Answer(
        KvoGetSubSkillProbabilitiesRequest request, Call call)
    {
        var quest = call.Data.Quests.GetData(request.quest_id)
            ?? throw Refusal.Invalid($"there is no quest {request.quest_id}");
        var prizes = new SubSkillPrizes(call, quest);
        // A chance is a fraction, so 0.125 is sent as "12.5%". Without a prize table the id is
        // empty text.
        return new GetSubSkillProbabilitiesResponse200Data(prizes.Table?.Id ?? "",
            [.. prizes.Odds.Select(prize => new SubSkillPrizeProbability(prize.SubSkill,
                $"{prize.Chance * 100:0.0}%"))]);
    }
}
