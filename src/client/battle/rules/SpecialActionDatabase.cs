namespace kvo.client.battle.rules;

public sealed class SpecialActionDatabase : Singleton<SpecialActionDatabase>
{
    public cSpecialActionDataTable Actions { get; private set; } = new();
    public cSpecialActionGroupDataTable Groups { get; private set; } = new();
    public cMissileDataTable Missiles { get; private set; } = new();
    public cAbilityDataTable Abilities { get; private set; } = new();
    public cSpecialAttackDataTable Attacks { get; private set; } = new();

    public void Init()
    {
        Actions = MasterData.Table<cSpecialActionDataTable>(MasterDataTables.FILE_NAME_SPECIAL_ACTION_DATA);
        Groups = MasterData.Table<cSpecialActionGroupDataTable>(MasterDataTables.FILE_NAME_SPECIAL_ACTION_GROUP_DATA);
        Missiles = MasterData.Table<cMissileDataTable>(MasterDataTables.FILE_NAME_SPECIAL_MISSILE_DATA);
        Abilities = MasterData.Table<cAbilityDataTable>(MasterDataTables.FILE_NAME_SPECIAL_ABILITY_DATA);
        Attacks = MasterData.Table<cSpecialAttackDataTable>(MasterDataTables.FILE_NAME_SPECIAL_ATTACK_DATA);
    }
}
