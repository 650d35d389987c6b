using System.Collections;
using kvo.api;
using kvo.client.account;

namespace kvo.client.net;

/// <summary>What happens when a call doesn't simply succeed.</summary>
public sealed partial class ServerAccessManager
{
    const int Maintenance = 90000001;
    const int ClientTooOld = 90000009;
    const int AssetsChanged = 90000010;
    const int Ok = 200;
    const float ParkingSeconds = 30f;
    const int DialogOrder = 2921;

    /// <summary>What they offer depends on the game day.</summary>
    static readonly HashSet<Type> disallowedRequestTypesInDateChange =
    [
        typeof(KvoStartQuestRequest), typeof(KvoCycleExecQuestRequest), typeof(KvoGetGachaListRequest), typeof(KvoGetGachaProbabilitiesRequest),
        typeof(KvoDrawGachaRequest), typeof(KvoExchangeShopItemRequest), typeof(KvoReceiveMissionRewardRequest),
    ];

    /// <summary>The home hasn't run its change of day yet.</summary>
    static bool IsDateChanged => ClientTime.TryGetTimestamp("LoginBonus") is { } last && ClientTime.IsAheadDateInGame(last);

    void OnError(RequestTask task, Exception error, Action<Exception>? onError)
    {
        task.Error = error;
        if (task.Service.IgnoreError)
        {
            EndTask(task);
            return;
        }
        if (!task.Service.CanRetry) reservedTasks.Clear();
        onError?.Invoke(error);
        switch (StatusCodeOf(task))
        {
            case Maintenance: OnMaintenance(task); break;
            case ClientTooOld: OnClientVersionChange(); break;
            case AssetsChanged: OnAssetBundleVersionChange(task); break;
            default: OnConnectionError(task); break;
        }
    }

    /// <summary>The same request isn't sent again for a while.</summary>
    void OnMaintenance(RequestTask task)
    {
        var type = task.Service.Request.GetType();
        if (errorTaskCache.TryAdd(type, task)) StartRoutine(Unpark(type));
        OpenMaintenanceDialog(cMessageExpand.GetMessage(eMessage.TITLE_MAINTENANCE, cMessageExpand.GetMessage(eMessage.GAME_TITLE).message), () =>
        {
            if (SceneChanger.Instance.GetNowScene() is not { SceneType: SceneType.Title }) SceneChanger.Instance.MoveScene(SceneType.Title);
            EndTask(task);
        });
    }

    IEnumerator Unpark(Type type)
    {
        yield return Wait.RealSeconds(ParkingSeconds);
        errorTaskCache.Remove(type);
    }

    /// <summary>Nothing goes on with this client: the notice comes back after each OK.</summary>
    static void OnClientVersionChange() => OpenMessageDialog(cMessageExpand.GetMessage(eMessage.TITLE_APPLICATION_UPDATE), static () =>
    {
        NativeApi.OpenUrl(ClientSettings.StorePage);
        OnClientVersionChange();
    });

    void OnAssetBundleVersionChange(RequestTask task) => OpenMessageDialog(cMessageExpand.GetMessage(eMessage.ASSET_BUNDLE_VERSION_UPDATED), () => BackToTitle(task));

    void OnConnectionError(RequestTask task)
    {
        long status = task.Service.Request.HttpStatusCode;
        int code = StatusCodeOf(task);
        var message = status == Ok ? cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_UNKNOWN)
            : code != 0 ? cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_WITH_API_STATUS_CODE, status, code)
            : cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_WITH_HTTP_STATUS_CODE, status);
        OpenErrorDialog(message, task.Service.CanRetry ? () => SendAgain(task) : null, () => BackToTitle(task));
    }

    void OnDateChanged()
    {
        reservedTasks.Clear();
        OpenMessageDialog(cMessageExpand.GetMessage(eMessage.GAME_DATE_CHANGED), static () => SceneChanger.Instance.MoveScene(SceneType.Home));
    }

    void BackToTitle(RequestTask task)
    {
        SceneChanger.Instance.MoveScene(SceneType.Title);
        EndTask(task);
    }

    static void OpenMessageDialog(MessageData message, Action action) => WindowPopupPage.Open(message, WindowPopupPage.Layout.Ok, popup =>
    {
        popup.OnDecideAction = action;
        OpenAbove(popup);
    });

    static void OpenMaintenanceDialog(MessageData message, Action action) => WindowMaintenancePopup.Open(message, popup =>
    {
        popup.OnOkAction = action;
        OpenAbove(popup);
    });

    static void OpenErrorDialog(MessageData message, Action? retry, Action goToTitle)
    {
        const WindowConnectionErrorPopupPage.Layout goToTitleOnly = WindowConnectionErrorPopupPage.Layout.GoToTitle;
        WindowConnectionErrorPopupPage.Open(message, retry == null ? goToTitleOnly : goToTitleOnly | WindowConnectionErrorPopupPage.Layout.Retry, popup =>
        {
            popup.OnRetry = retry;
            popup.OnGoToTitle = goToTitle;
            OpenAbove(popup);
        });
    }

    static void OpenAbove(WindowCreatePage popup)
    {
        popup.SetCanvasOrder(DialogOrder);
        popup.OpenAsDialog();
    }
}
