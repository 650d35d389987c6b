using static kvo.database.MasterDataTables;

namespace kvo.battle.tests;

public class SampleTalentTests
{
    [Theory]
    [InlineData(FILE_NAME_ABILITY_DATA), InlineData(FILE_NAME_ABILITY_EXTRA_DATA), InlineData(FILE_NAME_ABILITY_PRAY_DATA), InlineData(FILE_NAME_ABILITY_ATTACH_DATA)]
    [InlineData(FILE_NAME_SPECIAL_ABILITY_DATA), InlineData(FILE_NAME_SUMMON_POINT_DATA), InlineData(FILE_NAME_BATTLE_EVENT), InlineData(FILE_NAME_SKILL_DATA)]
    public void Every_talent_of_the_sample_game_has_what_it_needs_to_act(string table)
    {
        var idle = RowsOf(SampleGame.Find($"MasterData/Data/{table}")!)
            .SelectMany(static owner => owner.Talents.Where(static talent => !IsOfRecord(talent) && new Talent(talent, 0).Action?.ActivateTiming is null or Activate.None)
                .Select(talent => $"{owner.Id}: {talent.talentId} at {(TalentDefine.TriggerTiming)talent.timing}"));
        Assert.Equal([], idle.ToArray());
    }

    /// <summary>It changes values before the battle begins.</summary>
    static bool IsOfRecord(cAbilityTalent talent) =>
        talent is { talentId: <= (int)eBuffType.ParamBuffMax, timing: (int)TalentDefine.TriggerTiming.Status or (int)TalentDefine.TriggerTiming.Organize };

    static IEnumerable<(int Id, IEnumerable<cAbilityTalent> Talents)> RowsOf(object table) => table switch
    {
        cAbilityDataTable abilities => abilities.table.Select(static row => (row.id, (IEnumerable<cAbilityTalent>)row.talentList)),
        cAttachAbilityDataTable abilities => abilities.table.Select(static row => (row.id, (IEnumerable<cAbilityTalent>)row.talentList)),
        cSkillDataTable skills => skills.table.Select(static row => (row.id, (IEnumerable<cAbilityTalent>)row.talentList)),
        _ => throw new NotSupportedException($"{table}"),
    };
}
