namespace kvo.database;

/// <summary>Something that happens at a certain time.</summary>
public sealed class oBattleEventData1
{
    int m_dataId;
    int m_eventId;
    int m_timing; // frames
    bool m_justFlag; // tried only once

    public int DataId => m_dataId;
    public int EventId => m_eventId;
    public int Timing => m_timing;
    public bool JustFlag => m_justFlag;
}
