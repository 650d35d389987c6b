/*
 * Looks up endless challenge buffs by id in a master table that Init must fetch first, and wraps
 * the row in a new ChallengeBuff on each call.
 */
namespace kvo.client.battle.rules;

public sealed class EndlessChallengeBuffDataBase : Singleton<EndlessChallengeBuffDataBase>
{
    cEndlessChallengeBuffDataTable m_EndlessChallengeBuffDataTable = new();

    public void Init() => m_EndlessChallengeBuffDataTable = MasterData.Table<cEndlessChallengeBuffDataTable>(MasterDataTables.FILE_NAME_ENDLESS_CHALLENGE_BUFF_DATA);

    public ChallengeBuff? GetChallengeBuff(int buffId)
    {
        if (m_EndlessChallengeBuffDataTable.GetData(buffId) is { } row) return new ChallengeBuff(row);

        // An unknown id is logged and gives null.
        Log.Error($"バフデータが見つかりませんでした[{buffId}]");
        return null;
    }
}
