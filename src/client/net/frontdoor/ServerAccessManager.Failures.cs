using System.Collections;
using kvo.api;
using kvo.engine.system;

namespace kvo.client.net;

/// <summary>Handles every result of a call other than plain success.</summary>
public sealed partial class ServerAccessManager
{
    const int Ok = 200;
    const int NotLoggedIn = 401;

    const float ParkingSeconds = 30f;

    /// <summary>
    /// Requests that aren't sent after the game day has changed, because their result depends on the day.
    /// </summary>
    static readonly HashSet<Type> disallowedRequestTypesInDateChange =
    [
        typeof(KvoStartQuestRequest), typeof(KvoCycleExecQuestRequest), typeof(KvoGetGachaListRequest),
        typeof(KvoGetGachaProbabilitiesRequest),
        typeof(KvoDrawGachaRequest), typeof(KvoExchangeShopItemRequest), typeof(KvoReceiveMissionRewardRequest),
    ];

    /// <summary>
    /// Whether a failure leads the player to another scene. What the present one still wants to know about the player
    /// isn't asked, because nobody would see the answer, and another failure would open one more dialog.
    /// </summary>
    bool m_isLeaving;

    /// <summary>Whether the game day has changed and the home hasn't handled that yet.</summary>
    static bool IsDateChanged =>
        ClientTime.TryGetTimestamp(ClientTime.DayChange) is { } last && ClientTime.IsAheadDateInGame(last);

    /// <summary>
    /// Leads the player home if the game day has changed, and says so. Actions that send several requests ask this
    /// first when a later one depends on the day.
    /// </summary>
    /// <returns>Whether the day has changed. The action can't take place then.</returns>
    public bool LeaveIfDateChanged()
    {
        if (IsDateChanged) OnDateChanged();
        return IsDateChanged;
    }

    void OnError(RequestTask task, Exception error, Action<Exception>? onError)
    {
        task.Error = error;
        if (task.Service.IgnoreError)
        {
            EndTask(task);
            return;
        }
        if (!task.Service.CanRetry) DropWaiting();
        // The dialog has to be shown even if the caller's handler throws, because otherwise the cover would stay for
        // good.
        try { onError?.Invoke(error); }
        catch (Exception fault) { Log.Error(fault, $"what follows the failure of {task.Service.Request.API}"); }
        if (task.Service.Request is KvoLoginByClientCredentialRequest { HttpStatusCode: NotLoggedIn })
        {
            OnUnknownLogin(task);
            return;
        }
        switch (StatusCodeOf(task))
        {
            case ApiCodes.Maintenance: OnMaintenance(task); break;
            case ApiCodes.ClientTooOld: OnClientVersionChange(); break;
            case ApiCodes.AssetsChanged: TellAndBackToTitle(task, eMessage.ASSET_BUNDLE_VERSION_UPDATED); break;
            case ApiCodes.LoggedOut: TellAndBackToTitle(task, eMessage.LOGGED_OUT); break;
            default: OnConnectionError(task); break;
        }
    }

    /// <summary>Tells the player that the server is closed. The same request isn't sent again for some time.</summary>
    void OnMaintenance(RequestTask task)
    {
        var type = task.Service.Request.GetType();
        if (errorTaskCache.TryAdd(type, task)) StartRoutine(Unpark(type));
        OpenMaintenanceDialog(cMessageExpand.GetMessage(eMessage.TITLE_MAINTENANCE, Application.ProductName), () =>
        {
            // After the player has entered, the title screen accepts no more touches, so it has to begin again.
            if (SceneChanger.Instance.GetNowScene() is not { SceneType: SceneType.Title }
                || UserData.Instance.MetaData != null)
                GoToTitle();
        }, () => EndTask(task));
    }

    /// <summary>
    /// The server doesn't know the account: it was moved to another machine or lost. The player can begin a new one;
    /// the old id and password are kept.
    /// </summary>
    void OnUnknownLogin(RequestTask task) => OpenQuestion(cMessageExpand.GetMessage(eMessage.LOGIN_UNKNOWN), () =>
    {
        ClientCredential.SetAside();
        GoToTitle();
    }, GoToTitle, () => EndTask(task));

    IEnumerator Unpark(Type type)
    {
        yield return Wait.RealSeconds(ParkingSeconds);
        errorTaskCache.Remove(type);
    }

    /// <summary>
    /// Asks the player to get a newer version of the game. This one can't go on, so the message opens again whatever
    /// the player does.
    /// </summary>
    void OnClientVersionChange() =>
        OpenMessageDialog(cMessageExpand.GetMessage(eMessage.TITLE_APPLICATION_UPDATE),
            static () => NativeApi.OpenUrl(ClientSettings.StorePage), OnClientVersionChange);

    void TellAndBackToTitle(RequestTask task, eMessage message) =>
        OpenMessageDialog(cMessageExpand.GetMessage(message), GoToTitle, () => EndTask(task));

    void OnConnectionError(RequestTask task)
    {
        long status = task.Service.Request.HttpStatusCode;
        int code = StatusCodeOf(task);
        var message = TroubleOf(status) is { } trouble ? cMessageExpand.GetMessage(trouble)
            : status == Ok ? cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_UNKNOWN)
            : code != 0 ? cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_WITH_API_STATUS_CODE, status, code)
            : cMessageExpand.GetMessage(eMessage.NETWORK_ERROR_WITH_HTTP_STATUS_CODE, status);
        OpenErrorDialog(message, task.Service.CanRetry ? () => SendAgain(task) : null, () => EndTask(task));
    }

    /// <summary>Why the server hasn't answered, if the game knows the reason.</summary>
    static eMessage? TroubleOf(long status) => status == 0 ? ClientSettings.HostTrouble?.Invoke() : null;

    /// <summary>
    /// Tells the player that the server did something other than what was asked for. The caller goes on afterwards.
    /// </summary>
    /// <returns>Whether the player has read it. Nobody goes on after a change of scenes.</returns>
    Task<bool> ShowNotice()
    {
        var isRead = new TaskCompletionSource<bool>();
        OpenMessageDialog(cMessageExpand.GetMessage(eMessage.CANCEL_TEXT),
            () => isRead.TrySetResult(true), () => isRead.TrySetResult(false));
        return isRead.Task;
    }

    void OnDateChanged()
    {
        DropWaiting();
        OpenMessageDialog(cMessageExpand.GetMessage(eMessage.GAME_DATE_CHANGED), () => MoveTo(SceneType.Home));
    }

    void GoToTitle() => MoveTo(SceneType.Title);

    void MoveTo(SceneType scene) => StartRoutine(Move(scene));

    IEnumerator Move(SceneType scene)
    {
        m_isLeaving = true;
        var scenes = SceneChanger.Instance;
        var left = scenes.GetNowScene();
        // A scene can only be left after it has been entered completely, even if its set-up has failed.
        while (scenes.IsChanging) yield return null;
        // Another message may have led the player away meanwhile. Nobody needs to go to the same scene twice, and the
        // title has forgotten the player, so that the home would be empty.
        var now = scenes.GetNowScene();
        if (now == left || now.SceneType != SceneType.Title && now.SceneType != scene)
        {
            scenes.MoveScene(scene);
            while (scenes.IsChanging && scenes.GetNowScene() == now) yield return null;
        }
        m_isLeaving = false;
    }
}
