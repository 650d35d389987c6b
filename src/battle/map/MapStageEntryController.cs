namespace kvo.battle;

/// <summary>Brings the enemies onto the field in time: entry by entry, wave by wave.</summary>
public sealed partial class MapStageEntryController
{
    public void AddOpenGroup(int entryId) => throw new NotImplementedException();
    public void SetGroupSlaveMasterAppIndex(int entryId, int appIndex) => throw new NotImplementedException();
    public bool IsAllEventFinished(bool isCheckNoNeedFlag) => throw new NotImplementedException();
    public bool CallNextGroup() => throw new NotImplementedException();
    public int GetAppEnemyTotal() => throw new NotImplementedException();
    public IReadOnlyDictionary<eBuffType, int> ActivateBuffs => throw new NotImplementedException();

    /// <summary>Draws who carries the drop of the quest; false, and no draw, when nobody can.</summary>
    public bool LotteryItemDropEnemy() => throw new NotImplementedException();
}
