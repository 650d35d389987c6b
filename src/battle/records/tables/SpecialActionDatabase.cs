/*
 * Finds rows by id in five tables, one method for each; a result can be null, which callers have
 * to handle, and unlike EndlessChallengeBuffDataBase nothing is logged then.
 */
namespace kvo.battle;

/// <summary>The special actions of bosses, besides their usual attacks.</summary>
public sealed class SpecialActionDatabase(
    cSpecialActionDataTable actions, cSpecialActionGroupDataTable groups, cMissileDataTable missiles,
    cAbilityDataTable abilities, cSpecialAttackDataTable attacks)
{
    public cSpecialActionData? GetSpecialActionData(int id) => actions.GetData(id);
    public cSpecialActionGroupData? GetSpecialActionGroupData(int id) => groups.GetData(id);
    public cMissileData? GetSpecialMissileData(int missileId) => missiles.GetData(missileId);
    public cAbilityData? GetSpecialAbilityData(int id) => abilities.GetData(id);
    public cSpecialAttackData? GetSpecialAttackData(int id) => attacks.GetData(id);
}
