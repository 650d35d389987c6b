namespace kvo.database;

/// <summary>An ability that a circle has.</summary>
public sealed class oMapAbilityData1
{
    int m_dataId;
    int m_abilityId;
    TalentDefine.TriggerTiming m_triggerTiming;
    eSimultaneousPattern m_pattern;
    List<oAbilityParam1> m_abilityParam = []; // one for each of its talents

    public int DataId => m_dataId;
    public int AbiId => m_abilityId;
    public TalentDefine.TriggerTiming Trig => m_triggerTiming;
    public eSimultaneousPattern Patt => m_pattern;
    public IReadOnlyList<oAbilityParam1> Params => m_abilityParam;
}
