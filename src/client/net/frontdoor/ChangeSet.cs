/*
 * Carries the changes of a reply into the player's state in three steps that share one
 * ResponseDataBase. Fill converts the player's own records into the parts that are still null,
 * Split takes equipment and abilities out of the items, and Apply hands over what is there. Split
 * has to run between the other two, because Fill may supply the items and Apply expects them
 * sorted.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Applies the changes of a reply to the objects that hold the player's state.</summary>
static class ChangeSet
{
    /// <summary>
    /// Reads the changes that come beside the operation's own reply, which they don't replace. Everything is read
    /// before anything is applied.
    /// </summary>
    public static void Fill(ResponseDataBase data, SyncData changes)
    {
        // Whose records count is judged by the player code already in UserData, so the metaData
        // read here has no influence on the lines below.
        data.metaData ??= changes.player.UserScoped();
        data.exp ??= changes.module_prop.UserScopedExp();
        data.stamina ??= changes.module_prop.UserScopedStamina();
        data.units ??= changes.unit.UserScoped();
        data.bom ??= changes.bom.UserScoped();
        data.wallet ??= changes.wallet.UserScoped();
        data.item ??= changes.item.UserScoped();
        data.quests ??= changes.quest_record.UserScoped();
        data.teams ??= changes.composition.UserScoped();
        // Unlike the lists, this conversion gives a state even without records, so missionState
        // isn't null after Fill and Apply hands it on.
        data.missionState ??= ServerResponseExtension.UserScoped(changes.mission_record, changes.mission_counter);
        data.limitCounters ??= changes.limit.UserScoped();
        data.periods ??= changes.period.UserScoped();
        // Assigned without a null check, because the counters are merged into the state of the
        // reply; without a list of them, that state comes back as it was.
        data.gachaState = changes.limit.UserScopedGachaState(data.gachaState);
        data.storyState = changes.story_record.UserScopedStoryState(data.storyState);
    }

    /// <summary>
    /// Equipment and abilities that units can carry arrive among the items. They are separated here, because the
    /// player's state holds them elsewhere.
    /// </summary>
    public static void Split(ResponseDataBase data)
    {
        if (data.item == null) return;

        var equipment = new List<PlayerEquipment>();
        var abilities = new List<PlayerSubSkill>();
        var others = new List<PlayerItem>();
        foreach (var item in data.item)
        {
            if (cWalletManager.IsEquipmentResourceId(item.rid))
                equipment.Add(new PlayerEquipment { equipmentId = item.rid, count = (int)item.count });
            else if (cWalletManager.IsSubSkillResourceId(item.rid))
                abilities.Add(new PlayerSubSkill(item.rid, item.count));
            else others.Add(item);
        }
        // Set only if something was found, so that otherwise Apply passes over the store. The
        // items are replaced in any case: two pieces of equipment and nothing else leave an empty
        // list, not null.
        if (equipment.Count > 0) data.equip = equipment;
        if (abilities.Count > 0) data.attachAbility = abilities;
        data.item = others;
    }

    public static void Apply(ResponseDataBase data, IResponseDataSynchronizer stores)
    {
        Hand(data.metaData, stores.SyncMetaData);
        Hand(data.prefs, stores.SyncPrefs);
        Hand(data.stamina, stores.SyncStamina);
        Hand(data.exp, stores.SyncExp);
        Hand(data.units, stores.SyncUnits);
        Hand(data.bom, stores.SyncBoms);
        Hand(data.wallet, stores.SyncWallets);
        Hand(data.item, stores.SyncItems);
        Hand(data.equip, stores.SyncEquipments);
        Hand(data.attachAbility, stores.SyncSubSkills);
        Hand(data.teams, stores.SyncTeams);
        Hand(data.limitCounters, stores.SyncLimitCounters);
        Hand(data.periods, stores.SyncPeriods);
        Hand(data.gachaState, stores.SyncGachaState);
        Hand(data.missionState, stores.SyncMissionState);
        Hand(data.quests, stores.SyncQuests);
        Hand(data.lendUnits, stores.SyncLendUnits);
        Hand(data.storyState, stores.SyncStoryState);
        Hand(data.friendState, stores.SyncFriendState);
    }

    /// <summary>
    /// Null means that the reply says nothing about this part, so its store isn't called. An empty
    /// list is handed over.
    /// </summary>
    static void Hand<T>(T? part, Action<T> store) where T : class
    {
        if (part != null) store(part);
    }
}
