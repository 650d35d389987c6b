namespace kvo.database;

/// <summary>How the enemies of battles without end become stronger.</summary>
public sealed class cChallengeBuffData : DataRow
{
    public List<cWaveBuffList> buffList = [];
    public List<cAssignBuffList> waveBuffList = [];
    public List<cAssignBuffList> countBuffList = [];
}
