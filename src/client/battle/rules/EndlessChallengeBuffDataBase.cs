namespace kvo.client.battle.rules;

public sealed class EndlessChallengeBuffDataBase : Singleton<EndlessChallengeBuffDataBase>
{
    public cEndlessChallengeBuffDataTable Buffs { get; private set; } = new();

    public void Init() => Buffs = MasterData.Table<cEndlessChallengeBuffDataTable>(MasterDataTables.FILE_NAME_ENDLESS_CHALLENGE_BUFF_DATA);
}
