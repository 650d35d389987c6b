/*
 * Keeps a wave's enemies and events in two separate lists, where each entry has its own Timing.
 * Both holders start as empty objects, so a wave without either can still be read.
 */
namespace kvo.database;

/// <summary>A wave: enemies and events by their time.</summary>
public sealed class oMapEntryData
{
    int m_entryId;
    int m_startTime; // frames
    bool m_autoBoot;
    oBattleEventData m_event = new();
    oMapDeployData m_deploy = new();
    int m_nextEntryId;

    public int EntryId => m_entryId;
    public int StartTime => m_startTime;
    public bool AutoBoot => m_autoBoot;
    public oBattleEventData Event => m_event;
    public oMapDeployData Deploy => m_deploy;
    public int NextEntryId => m_nextEntryId;
}
