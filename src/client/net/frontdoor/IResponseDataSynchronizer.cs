/*
 * Gives ChangeSet.Apply one handler for each part of a reply, so that it needn't know which object
 * keeps what. Apply calls a handler only with a part that isn't null, but a list may be empty.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Decides which part of a reply changes which part of the player's state.</summary>
public interface IResponseDataSynchronizer
{
    Action<UserMetaData> SyncMetaData { get; }
    Action<StaminaModule> SyncStamina { get; }
    Action<ExpModule> SyncExp { get; }
    Action<IEnumerable<ServerData.PlayerUnit>> SyncUnits { get; }
    /// <summary>
    /// Takes the same type as SyncUnits, so the compiler wouldn't notice if the two were swapped.
    /// </summary>
    Action<IEnumerable<ServerData.PlayerUnit>> SyncBoms { get; }
    Action<IEnumerable<PlayerTeam>> SyncTeams { get; }
    Action<StoryState> SyncStoryState { get; }
    Action<IEnumerable<ServerData.PlayerWallet>> SyncWallets { get; }
    Action<IEnumerable<PlayerItem>> SyncItems { get; }
    Action<IEnumerable<PlayerEquipment>> SyncEquipments { get; }
    Action<IEnumerable<PlayerSubSkill>> SyncSubSkills { get; }
    Action<IEnumerable<player.Prefs>> SyncPrefs { get; }
    /// <summary>
    /// ChangeSet.Fill derives the gacha state from the same records, so one change can reach both
    /// handlers.
    /// </summary>
    Action<IEnumerable<LimitCounter>> SyncLimitCounters { get; }
    Action<IEnumerable<PeriodInfo>> SyncPeriods { get; }
    Action<GachaState> SyncGachaState { get; }
    Action<MissionState> SyncMissionState { get; }
    Action<IEnumerable<PlayerQuest>> SyncQuests { get; }
    Action<IEnumerable<int>> SyncLendUnits { get; }
    Action<FriendState> SyncFriendState { get; }
}
