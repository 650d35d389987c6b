using kvo.engine.formats;

namespace kvo.battle.tests.texts;

/// <summary>Units of the sample game with a single ability.</summary>
static class Loner
{
    const int Level = 40;

    /// <param name="change">Adds abilities.</param>
    /// <param name="fights">False lets all others wait for a battle that never begins.</param>
    /// <param name="awakened">How many of its awakening points it has used.</param>
    public static PlayerData Create(
        cUnitCard card, int skillLevel = 1, bool fights = false, Action<cUnitCard>? change = null, int attached = 0,
        int awakened = 0)
    {
        var tables = SampleGame.Tables;
        var own = JsonMapper.Read<cUnitCard>(JsonMapper.Write(card));
        var job = JsonMapper.Read<cJobData>(JsonMapper.Write(tables.GetJobData(card.classId, 0)!));
        (own.ability, own.mainTribe, own.awakingAbilityId1, job.ability) = ([], 0, 0, 0);
        if (!fights) job.attackInterval = 1_000_000;
        change?.Invoke(own);
        return new(
            tables, own, job, tables.GetUnitExp(card.id, Level, eBattleObjectType.Player), own.skillId1, skillLevel,
            rank: 0, maxAwakingCost: 0, useAwakingCost: awakened, equipmentBasisData: null,
            attachAbilityIds: [attached], awakeAbilityIds: [1],
            CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal);
    }
}
