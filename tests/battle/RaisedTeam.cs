/*
 * Turns card ids and a level into PlayerData by looking up rank, class, experience and gear in the
 * shared tables of SampleGame. At raises the usual team of SamplePlayer, and Raise a single card.
 */
namespace kvo.battle.tests;

/// <summary>
/// A team as players have it when they reach a quest: with the class and the gear of its level, some levels of skills,
/// and some awakenings.
/// </summary>
static class RaisedTeam
{
    /// <summary>
    /// Level 30 gives skill level 1 + 30 / 12 = 3 and the awakenings 1 and 2. The caps are reached
    /// at levels 48 and 75.
    /// </summary>
    const int LevelsToASkill = 12, MostSkill = 5, LevelsToAnAwakening = 15, MostAwakenings = 5;

    public static IReadOnlyList<PlayerData> At(int level) => [.. SamplePlayer.Team.Select(card => Raise(card, level))];

    public static PlayerData Raise(int id, int level)
    {
        var tables = SampleGame.Tables;
        var card = (cUnitCard)tables.GetUnitCard(id, eBattleObjectType.Player)!;
        int lastRank = tables.UnitRankInfoTable.table.Max(static info => info.rank);
        // A card stops at the highest level of its rarity in the last rank. Rank and experience
        // follow from this capped level, but skills and awakenings from the requested one.
        int reached = Math.Min(level, tables.GetMaxLevel(card.rarityId, lastRank));
        int rank = tables.GetUnitRank(id, reached, eBattleObjectType.Player);
        return new PlayerData(tables, card, tables.GetJobData(card.classId, rank)!,
            tables.GetUnitExp(id, reached, eBattleObjectType.Player), card.SkillIds[0],
            skillLevel: Math.Min(1 + level / LevelsToASkill, MostSkill), rank,
            maxAwakingCost: MostAwakenings, useAwakingCost: MostAwakenings,
            [.. tables.GetTargetEquipmentPatterns(id, rank)!.pattern
                .Select(static piece => new EquipmentBasisData(piece, 0))],
            attachAbilityIds: null,
            awakeAbilityIds: [.. Enumerable.Range(1, Math.Min(level / LevelsToAnAwakening, MostAwakenings))],
            CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal);
    }
}
