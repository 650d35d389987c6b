/*
 * Remembers, as one record under one save kind, which quest the player entered for which unit and
 * equipment slot. A reset saves a default record, whose slot of -1 makes AnyTransitionUnit false.
 */
namespace kvo.client.player;

public sealed partial class UserData
{
    const cSaveUtl.SaveKind EquipQuest = cSaveUtl.SaveKind.UnitEquipTransQuestOption;

    public bool SaveUnitEquipTransQuest(int questId, int unitInvId, int equipSlotId) =>
        cSaveUtl.Save(new UnitEquipTransitionQuestData
        {
            m_questId = questId, m_unitInvId = unitInvId,
            m_equipSlotId = equipSlotId
        }, EquipQuest);

    public UnitEquipTransitionQuestData? LoadUnitEquipTransQuest() =>
        cSaveUtl.Load<UnitEquipTransitionQuestData>(EquipQuest);
    public void ResetUnitEquipTransQuest() => cSaveUtl.Save(new UnitEquipTransitionQuestData(), EquipQuest);

    /// <summary>Forgets the way back to a unit's page when the player begins another quest.</summary>
    public void ForgetUnitEquipTransQuestUnless(int questId)
    {
        // With quest 12 saved, beginning 12 keeps the record and beginning 15 resets it. A missing
        // or already reset record causes no write.
        if (LoadUnitEquipTransQuest() is { AnyTransitionUnit: true } saved && saved.m_questId != questId)
            ResetUnitEquipTransQuest();
    }

    public bool IsUnitEquipTransQuest(int questId) =>
        LoadUnitEquipTransQuest() is { AnyTransitionUnit: true } saved && saved.m_questId == questId;
}
