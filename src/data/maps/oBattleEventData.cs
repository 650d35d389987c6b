/*
 * Holds the events of a wave; the list starts empty, not null.
 */
namespace kvo.database;

public sealed class oBattleEventData
{
    List<oBattleEventData1> m_events = [];

    public IReadOnlyList<oBattleEventData1> Events => m_events;
}
