/*
 * Holds the five master tables behind special actions and finds their rows by id. Init replaces
 * all of them together and has to run before the lookups. BattleCast reads the missiles from here
 * to learn which pictures a battle must load.
 */
namespace kvo.client.battle.rules;

public sealed class SpecialActionDatabase : Singleton<SpecialActionDatabase>
{
    cSpecialActionDataTable m_specialActionTable = new();
    cSpecialActionGroupDataTable m_specialActionGroupTable = new();
    cMissileDataTable m_specialMissileTable = new();
    cAbilityDataTable m_specialAbilityTable = new();
    cSpecialAttackDataTable m_specialAttackTable = new();

    public void Init()
    {
        m_specialActionTable = MasterData.Table<cSpecialActionDataTable>(MasterDataTables.FILE_NAME_SPECIAL_ACTION_DATA);
        m_specialActionGroupTable = MasterData.Table<cSpecialActionGroupDataTable>(MasterDataTables.FILE_NAME_SPECIAL_ACTION_GROUP_DATA);
        m_specialMissileTable = MasterData.Table<cMissileDataTable>(MasterDataTables.FILE_NAME_SPECIAL_MISSILE_DATA);
        m_specialAbilityTable = MasterData.Table<cAbilityDataTable>(MasterDataTables.FILE_NAME_SPECIAL_ABILITY_DATA);
        m_specialAttackTable = MasterData.Table<cSpecialAttackDataTable>(MasterDataTables.FILE_NAME_SPECIAL_ATTACK_DATA);
    }

    /// <summary>
    /// None of these lookups logs a missing row, so callers have to handle null themselves.
    /// </summary>
    public cSpecialActionData? GetSpecialActionData(int id) => m_specialActionTable.GetData(id);
    public cSpecialActionGroupData? GetSpecialActionGroupData(int id) => m_specialActionGroupTable.GetData(id);
    /// <summary>
    /// Same row type as the ordinary missiles, but a separate table: an id is only meaningful
    /// together with the table it belongs to.
    /// </summary>
    public cMissileData? GetSpecialMissileData(int missileId) => m_specialMissileTable.GetData(missileId);
    public cAbilityData? GetSpecialAbilityData(int id) => m_specialAbilityTable.GetData(id);
    public cSpecialAttackData? GetSpecialAttackData(int id) => m_specialAttackTable.GetData(id);
}
