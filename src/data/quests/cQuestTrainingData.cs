namespace kvo.database;

/// <summary>Talents that affect a whole battle or a part of it.</summary>
public sealed class cQuestTrainingData : DataRow
{
    public int trainingId;
    public int start = -1; // frames
    public int duration = -1; // frames; -1: to the end
    public List<cAbilityTalent> talentList = [];
    [NonSerialized] cAbilityTalent[]? m_talent;

    public cAbilityTalent[] talent => m_talent ??= [.. talentList];
}
