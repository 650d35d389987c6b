using System.Collections;
using ServerData;

namespace kvo.client.net;

/// <summary>Operations of the player's state that need the server.</summary>
public static class cUserDataExpand
{
    const string SpecialFavorsTimestamp = "UpdateSpecialFavors", BannersTimestamp = "UpdateGacha";

    static ServerAccessManager Server => ServerAccessManager.Instance;

    extension(UserData user)
    {
        // Friends

        public void ServerAccessFollowFriend(string playerCode, Action<ResponseDataBase>? complete) =>
            Server.FollowFriend(playerCode, complete, null);

        public void ServerAccessUnFollowFriend(string playerCode, Action<ResponseDataBase>? complete) =>
            Server.UnfollowFriend(playerCode, reply =>
        {
            user.FriendState.UnFollowFriend(playerCode);
            complete?.Invoke(reply);
        }, null);

        public IEnumerator ServerAccessSearchFriend(string playerCode, Action<Friend?> complete)
        {
            if (user.FriendState.FindFriend(playerCode) is { } known) complete(known);
            else yield return Server.SearchFriend(playerCode, reply => complete(reply.friend), null);
        }

        // Costumes

        /// <summary>
        /// Changes a costume at once, and restores the old one if the server refuses. The player may try again then.
        /// </summary>
        public Routine? UpdateEquipSkin(int unitId, int skinId)
        {
            var skin = user.GetSkin(unitId)!;
            int before = skin.CurrentSkinId;
            skin.CurrentSkinId = skinId;
            return Server.EquipSkin(unitId, skinId, _ =>
            {
                skin.CurrentSkinId = skinId;
                user.UpdateHomeUnit(); // The home may lie behind the page on which the costume was chosen.
            }, _ => skin.CurrentSkinId = before);
        }

        public Routine? SyncSkinAll() => Server.GetSkinAll(reply => user.SetSkins(
            reply.skins.Select(item => new CharacterSkin(item.cid, user.GetPossUnitFromCardId(item.cid)?.SkinId ?? 0,
                item.skins ?? []))), null);

        // Shop

        /// <summary>
        /// Asks for the player's special offers. That happens at most once a minute, unless they are needed now.
        /// </summary>
        public IEnumerator ServerAccessTryGetShopSpecialFavors(bool requireSyncNow)
        {
            if (!requireSyncNow && ClientTime.TryGetTimestamp(SpecialFavorsTimestamp) is { } last
                && ClientTime.Now - last < TimeSpan.FromMinutes(1))
                yield break;

            yield return Server.GetShopSpecialFavors(reply => user.UpdateShopState(reply.specialFavors), null);
            ClientTime.UpdateTimestampByNow(SpecialFavorsTimestamp);
        }
    }

    extension(GachaDataBase banners)
    {
        public IEnumerator ServerGetGachaData()
        {
            ClientTime.UpdateTimestampByNow(BannersTimestamp);
            yield return Server.GetGachaList(reply => banners.SetActive(reply.gachaIds), null);
        }

        /// <summary>Asks again which banners are open if a new game day has begun since the last time.</summary>
        public IEnumerator ServerTryGetGachaData()
        {
            if (ClientTime.TryGetTimestamp(BannersTimestamp) is { } last && ClientTime.IsAheadDateInGame(last))
                yield return banners.ServerGetGachaData();
        }
    }

    extension(BattleLogCache cache)
    {
        /// <summary>
        /// Returns the list of recorded battles, at once when it is loaded. After a failure there is no callback,
        /// because the player has been told.
        /// </summary>
        public void LoadInfoAsync(Action<IReadOnlyList<BattleLogInfo>> onCompleted)
        {
            if (cache.Infos is { } known) onCompleted(known);
            else
                Server.GetBattleLogInfoAll(reply => onCompleted(
                    cache.SetInfos(reply.battleLogs.Select(static record => new BattleLogInfo(record)))), null);
        }

        public void LoadLogAsync(string filename, Action<string> onCompleted)
        {
            if (cache.FindLog(filename) is { } known) onCompleted(known);
            else
                Server.GetBattleLogUrl(filename, reply => Server.GetBattleLogData(
                    reply.logUrl, text => onCompleted(cache.AddLog(filename, text)), null), null);
        }
    }
}
