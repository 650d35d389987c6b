namespace kvo.battle;

/// <summary>
/// How the enemies of a battle without end become stronger: with each wave in turn, at certain waves, and with each
/// beaten boss.
/// </summary>
public sealed class ChallengeBuff(cChallengeBuffData data)
{
    /// <summary>The buffs of a wave; null for the first one.</summary>
    public cWaveBuffList? GetWaveBuffList(int wave) =>
        wave < 2 || data.buffList.Count == 0 ? null : data.buffList[(wave - 2) % data.buffList.Count];

    public cAssignBuffList[] GetAssignWaveBuffList(int wave) => Assigned(data.waveBuffList, wave);

    /// <summary>The buffs of every wave that begins while this number of bosses is beaten.</summary>
    public cAssignBuffList[] GetAssignCountBuffList(int count) => Assigned(data.countBuffList, count);

    static cAssignBuffList[] Assigned(IEnumerable<cAssignBuffList> lists, int number) =>
        [.. lists.Where(list => list.assignList.Exists(
            assigned => list.isMul && assigned != 0 ? number % assigned == 0 : number == assigned))];
}
