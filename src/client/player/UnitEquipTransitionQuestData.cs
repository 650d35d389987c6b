namespace kvo.client.player;

/// <summary>The quest to which the player went from a unit's page, to find equipment for that unit.</summary>
public sealed class UnitEquipTransitionQuestData
{
    public int m_questId;
    public int m_unitInvId;
    public int m_equipSlotId = -1;

    public bool AnyTransitionUnit => m_unitInvId != 0 && m_questId != 0 && m_equipSlotId != -1;
}
