using System.Collections;

namespace kvo.client.account;

/// <summary>
/// Everything that has to happen before the player can enter: login, master data, and the player's state.
/// </summary>
public static class TitleLoad
{
    const int PageSize = 100;

    /// <summary>
    /// Logs in. The callback gets whether login and the preparation of the player have both succeeded.
    /// </summary>
    public static IEnumerator Login(Action<bool>? callback)
    {
        cPrayManager.Instance.Init();
        var login = LoginCreator.Create();
        yield return login.Start();
        bool isReady = false;
        // Without a login there is no player to prepare.
        if (login.State == LoginState.Success)
            yield return ServerAccessManager.Instance.InitializePlayer(_ => isReady = true, null);
        callback?.Invoke(isReady);
    }

    /// <summary>
    /// Prepares what depends on the master data. Look-ups update themselves (<see cref="TableSingleton{T}"/>); only
    /// the others are listed here.
    /// </summary>
    public static IEnumerator LoadInitData(Action? callback)
    {
        yield return DataBaseManager.Instance.Preload();

        cWalletManager.Instance.Init();
        UserData.Instance.Init();
        yield return SoundManager.Instance.SetupBase();
        yield return cUserStatusTableData.Instance.LoadUserStatusJsonData();
        yield return GachaDataBase.Instance.LoadGachaData();
        WindowPlayerRankupPage.UpdateRank(null, WindowPageController.ParentType.Main);
        callback?.Invoke();
    }

    /// <summary>
    /// Sends one request after the other, and loads each list completely before the next. It stops as soon as a
    /// request has finally failed, because the player is sent back to the title then.
    /// </summary>
    public static IEnumerator LoadUserData(Action<bool>? callback = null)
    {
        var server = ServerAccessManager.Instance;
        var load = new DataLoad();
        yield return load.Run(server.GetPlayer, server.GetPrefs, server.GetUnits, server.GetBoms, server.GetDeck,
            server.GetLendUnits);
        if (!load.HasFailed) UserData.Instance.GetFormationData().ForgetForeignChoice();
        foreach (var category in (eStoryCategory[])[eStoryCategory.Other, eStoryCategory.Unit, eStoryCategory.Costume])
            yield return load.RunPaged(
                (onSuccess, onError) => server.GetStories(category, onSuccess, onError), server.GetStoriesByToken);
        yield return load.Run(server.GetWallets);
        yield return load.RunPaged(server.GetItems, server.GetItemsByToken);
        yield return load.RunPaged(server.GetShopPurchasedCount, server.GetShopPurchasedCountByToken);
        yield return load.RunPaged(server.GetShopPeriod, server.GetShopPeriodByToken);
        yield return load.RunPaged(server.GetShopSpecialFavorState, server.GetShopSpecialFavorStateByToken);
        yield return load.Run(
            static (_, _) => UserData.Instance.ServerAccessTryGetShopSpecialFavors(requireSyncNow: true),
            static (_, _) => GachaDataBase.Instance.ServerGetGachaData());
        yield return load.RunPaged(
            (onSuccess, onError) => server.GetGachaState(null, PageSize, onSuccess, onError),
            server.GetGachaStateByToken);
        yield return load.RunPaged(
            (onSuccess, onError) => server.GetQuests(0, 0, PageSize, onSuccess, onError), server.GetQuestsByToken);
        yield return load.RunPaged(server.GetFollowFriends, server.GetFollowFriendsByToken);
        yield return load.Run(static (_, _) => UserData.Instance.SyncSkinAll());
        callback?.Invoke(!load.HasFailed);
    }
}
