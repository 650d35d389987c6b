/*
 * Connects each part of a reply with the object that keeps it: UserData for most, and the managers
 * of wallets, equipment, abilities and quests for the rest. The class has no state of its own;
 * each property finds its target when it is read and returns a delegate to it, which
 * ChangeSet.Apply calls.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

public sealed class ResponseDataSynchronizer : IResponseDataSynchronizer
{
    /// <summary>
    /// Looked up at each access instead of being stored, so a handler belongs to the instance that
    /// is present when its property is read.
    /// </summary>
    static UserData Player => UserData.Instance;

    public Action<UserMetaData> SyncMetaData => Player.SetMetaData;
    public Action<StaminaModule> SyncStamina => Player.SetStaminaData;
    public Action<ExpModule> SyncExp => Player.SetExpData;
    public Action<IEnumerable<ServerData.PlayerUnit>> SyncUnits => Player.SetUnitData;
    public Action<IEnumerable<ServerData.PlayerUnit>> SyncBoms => Player.SetBomData;
    public Action<IEnumerable<PlayerTeam>> SyncTeams => Player.SetFormationData;
    public Action<StoryState> SyncStoryState => Player.UpdateStories;
    public Action<IEnumerable<ServerData.PlayerWallet>> SyncWallets => cWalletManager.Instance.UpdateWalletData;
    /// <summary>
    /// Two receivers go through the same items, so the sequence must bear being enumerated more
    /// than once.
    /// </summary>
    public Action<IEnumerable<PlayerItem>> SyncItems => static items =>
    {
        cWalletManager.Instance.UpdateItemData(items);
        Player.AddSkins(items);
    };
    public Action<IEnumerable<PlayerEquipment>> SyncEquipments => EquipmentManager.Instance.SetEquipData;
    public Action<IEnumerable<PlayerSubSkill>> SyncSubSkills => AbilityDataBase.Instance.SetAbilityData;
    public Action<IEnumerable<player.Prefs>> SyncPrefs => Player.UpdatePrefs;
    public Action<IEnumerable<LimitCounter>> SyncLimitCounters => Player.UpdateShopState;
    public Action<IEnumerable<PeriodInfo>> SyncPeriods => Player.UpdateShopState;
    public Action<GachaState> SyncGachaState => Player.UpdateGachaState;
    public Action<MissionState> SyncMissionState => Player.UpdateMissionState;
    public Action<IEnumerable<PlayerQuest>> SyncQuests => QuestDataBase.Instance.Update;
    public Action<IEnumerable<int>> SyncLendUnits => Player.UpdateLendUnits;
    public Action<FriendState> SyncFriendState => Player.UpdateFriendState;
}
