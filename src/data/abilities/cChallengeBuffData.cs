namespace kvo.database;

/// <summary>How the enemies of an endless battle grow.</summary>
public sealed class cChallengeBuffData : DataRow
{
    public List<cWaveBuffList> buffList = [];
    public List<cAssignBuffList> waveBuffList = [];
    public List<cAssignBuffList> countBuffList = [];
}
