/*
 * Compares the texts of skills with their effects, for the skills of unit cards and for support
 * units. Each test hands Read a function that builds two battles, one with the effect and one
 * without, and Reading calls it once to measure changes and again for phrases that need a fight.
 * The function must therefore build fresh battles on each call.
 */
namespace kvo.battle.tests.texts;

public sealed class SkillTextTests
{
    /// <summary>
    /// Reading counts 30 steps to a second, so 500 steps watch an effect for about 16.7 s.
    /// </summary>
    const int Steps = 500, MaxSkillLevel = 5;

    [Fact]
    public void Every_skill_does_exactly_what_its_text_says()
    {
        // Faults are collected over all skills and levels, so that one run shows them together.
        var faults = new List<string>();
        foreach (var card in SampleGame.Tables.UnitCards)
            foreach (int id in card.SkillIds.Append(card.specialSkill).Where(static id => id > 0))
                foreach (int level in new[] { 1, MaxSkillLevel })
                {
                    var skill = SampleGame.Tables.Skills.CreateSkill(id, Loner.Create(card, level))!;
                    faults.AddRange(Read(skill, level, SampleGame.Tables.GetRarity(card.rarityId), fights =>
                    {
                        Cast with = new(Loner.Create(card, level, fights)),
                            without = new(Loner.Create(card, level, fights));
                        // Both owners get the skill but one executes it, so having it makes no
                        // difference between the battles.
                        foreach (var cast in new[] { with, without }) cast.Owner.SetSkill(id);
                        // Without a remaining wait the skill can be executed before the first
                        // step.
                        with.Owner.Skill!.SetRemainTime(0);
                        Assert.True(with.Owner.ExecuteSkill(isCheckAutoSkill: false));
                        return (with, without);
                    }));
                }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Every_support_unit_does_exactly_what_its_text_says()
    {
        const int First = 201, Count = 8;
        var faults = new List<string>();
        foreach (int id in Enumerable.Range(First, Count))
            foreach (int level in new[] { 1, MaxSkillLevel })
            {
                var skill = Supporter(id, level).GetSkill()!;
                faults.AddRange(Read(skill, level, SampleGame.Tables.GetRarity(1), _ =>
                {
                    // The support unit works by its presence, so nothing is executed, and the flag
                    // for fighting is ignored.
                    var cast = new Cast();
                    cast.Battle.TokenManager.AddBattleObject(
                        new(Supporter(id, level), eBattleObjectType.Player, null, Vector2.Zero));
                    return (cast, new());
                }));
            }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    static BomData Supporter(int id, int skillLevel)
    {
        var tables = SampleGame.Tables;
        var card = tables.GetUnitCard(id, eBattleObjectType.Bom)!;
        return new(
            tables, tables.BomDataTable.GetBomData(id)!, null, card, tables.GetJobData(card.classId, 0)!, skillLevel,
            rank: 0, abilityLevel: 1);
    }

    static IEnumerable<string> Read(Skill skill, int level, Rarity rarity, Func<bool, (Cast, Cast)> begin)
    {
        string text = skill.GetText(rarity);
        var reading = new Reading(begin, Steps);
        reading.Read(text);
        return reading.Faults.Select(fault => $"{skill.GetName()}, Lv {level}: {text}\n    {fault}");
    }
}
