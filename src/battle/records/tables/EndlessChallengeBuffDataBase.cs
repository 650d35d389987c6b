namespace kvo.battle;

/// <summary>How the enemies of battles without end become stronger.</summary>
public sealed class EndlessChallengeBuffDataBase(cEndlessChallengeBuffDataTable buffs)
{
    public ChallengeBuff? GetChallengeBuff(int buffId)
    {
        if (buffs.GetData(buffId) is { } row) return new ChallengeBuff(row);

        Log.Error($"バフデータが見つかりませんでした[{buffId}]");
        return null;
    }
}
