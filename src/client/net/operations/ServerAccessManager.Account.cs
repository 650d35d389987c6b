/*
 * Builds the requests for finding a server, checking versions and maintenance, logging in and
 * linking an account, and queues them. Request fails a call whose reply lacks its data;
 * AppEndpointConfig uses Enqueue directly, so that such a reply can fall back to the address in
 * the settings. The returned routine is null if Enqueue turns the call away, for example while an
 * earlier failure of the same request type is unsettled. A refused link password or serial code
 * still arrives through onSuccess, so callers must look into the result.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Starting the game, login and account.</summary>
public sealed partial class ServerAccessManager
{
    /// <summary>
    /// Goes into the requests for the server address, bundle version, maintenance, credentials and
    /// login, so a change here reaches all five.
    /// </summary>
    const string Provider = "play_store";
    /// <summary>
    /// Sent with the login only.
    /// </summary>
    const string ClientVariation = "cl.play_store.app.n";

    /// <summary>Asks which server to use from now on. If the reply names none, it stays this one.</summary>
    public Routine? AppEndpointConfig(Action<AppEndpointConfigResponse>? onSuccess,
        Action<Exception>? onError = null) =>
        Enqueue(new ServerRequestService<KvoAppEndpointConfigRequest, AppEndpointConfigResponse>(
            new(Provider, Global.GetGameVersion()),
            static (result, reply) =>
                result.gapi_ep = reply is AppEndpointConfigResponse200 { data.gapi_ep: { Length: > 0 } address }
                    ? address : ClientSettings.GameApi,
            new ResponseDataSynchronizer()), onSuccess, onError);

    /// <summary>
    /// A reply without a version still succeeds and gives an empty text, so the caller must be
    /// ready for one.
    /// </summary>
    public Routine? GetAssetBundleVersion(Action<GetAssetBundleVersionResponse>? onSuccess,
        Action<Exception>? onError = null, bool ignoreError = false) =>
        Request(new KvoAssetBundleVersionRequest(Global.GetGameVersion(), Provider), onSuccess, onError,
            static (result, data) => result.ab_version = data.version ?? "", ignoreError);

    public Routine? CheckMaintenance(string id, string password, Action<CheckMaintenanceResponse>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoCheckMaintenanceRequest(Provider, id, password), onSuccess, onError, static (result, data) =>
        {
            // The mode is one value, so at most one of the two flags becomes true. BEFORE_DOWNLOAD
            // gives false and true; a mode besides these two leaves both false.
            var mode = data.ModeIs();
            result.is_maintenance = mode == CheckMaintenanceResponse200Data.EnumMode.MAINTENANCE;
            result.is_before_download = mode == CheckMaintenanceResponse200Data.EnumMode.BEFORE_DOWNLOAD;
        });

    /// <summary>
    /// A missing token becomes an empty text and doesn't fail the call.
    /// </summary>
    public Routine? Handshake(long tms, Action<HandshakeResponse>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoHandshakeRequest(tms), onSuccess, onError,
            static (result, data) => result.token = data.token ?? "");

    public Routine? IssueClientCredential(string token, Action<IssueClientCredentialResponse>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoIssueClientCredentialRequest(Provider, token), onSuccess, onError, static (result, data) =>
        {
            // Missing credentials don't fail the call either, so check both values before they are
            // stored or used for a login.
            result.id = data.id ?? "";
            result.pwd = data.psw ?? "";
        });

    /// <summary>Logs in. Later requests are sent with the values of the reply.</summary>
    public Routine? LoginByClientCredential(ClientCredential credential, string token,
        Action<LoginByClientCredentialResponse>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoLoginByClientCredentialRequest(Provider, credential.Id, credential.Password, ClientVariation,
            Global.GetGameVersion(), cConstData.AbVer, token),
            onSuccess, onError, static (_, data) => Configuration.LogIn(data.access_token, data.kdfp));

    /// <summary>Prepares the player on the server, after the login.</summary>
    public Routine? InitializePlayer(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoInitPlayerRequest(0), onSuccess, onError);

    public Routine? SkipTutorial(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoSkipTutorialRequest(0), onSuccess, onError, static _ =>
        {
            // The new progress isn't read from the reply but set here, straight in the player's
            // state and not through the result. This runs only after a successful reply, and
            // before its change set is applied. Without MetaData nothing is set.
            UserData.Instance.MetaData?.TutorialProgress = UserMetaData.TutorialFinished;
        });

    /// <summary>
    /// No function reads the reply here, so the result gets only what the change set brings.
    /// </summary>
    public Routine? IssueDataLinkPassword(string password, Action<IssueDataLinkPasswordResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoIssueDataLinkPasswordRequest(password), onSuccess, onError);

    public Routine? ConfirmDataLinkPassword(string playerCode, string password,
        Action<ConfirmDataLinkPasswordResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoConfirmDataLinkPasswordRequest(playerCode, password), onSuccess, onError,
            static (result, data) =>
        {
            // The presence of this part decides between acceptance and refusal. After a refusal
            // the four values below are empty texts and zeros, which must not be taken for a real
            // player.
            result.success = data.success != null;
            result.playerCode = data.success?.player_code ?? "";
            result.nickname = data.success?.nickname ?? "";
            result.rank = data.success?.rank ?? 0;
            result.loginAt = data.success?.login_at ?? 0;
            // The switch runs after an acceptance too, so the reason has a meaning only while
            // success is false. A reason that isn't listed becomes the general network message.
            result.rejectedReason = data.RejectedReasonIs() switch
            {
                ConfirmDataLinkPasswordResponse200Data.EnumRejectedReason.INVALID_INPUT_PARAMS =>
                    eMessage.DATA_COOPERATION_INVALID_INPUT,
                ConfirmDataLinkPasswordResponse200Data.EnumRejectedReason.TARGET_OWN =>
                    eMessage.DATA_COOPERATION_TARGET_OWN,
                ConfirmDataLinkPasswordResponse200Data.EnumRejectedReason.PASSWORD_EXPIRED =>
                    eMessage.DATA_COOPERATION_PASSWORD_EXPIRED,
                _ => eMessage.NETWORK_ERROR_UNKNOWN,
            };
        });

    /// <summary>
    /// Sends the same two values as ConfirmDataLinkPassword but reads no refusal from the reply:
    /// the result has only the change set.
    /// </summary>
    public Routine? ExecDataLinkPassword(string playerCode, string password,
        Action<ExecDataLinkPasswordResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoExecDataLinkPasswordRequest(playerCode, password), onSuccess, onError);

    public Routine? UseSerialCode(string serialCode, Action<UseSerialCodeResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoUseSerialCodeRequest(serialCode), onSuccess, onError, static (result, data) =>
        {
            // Null if the code wasn't accepted.
            result.campaignCode = data.successes?.campaign_code;
            // A listed reason decides alone, whether or not there are successes: LIMIT_OVER gives
            // SERIAL_CODE_FAILURE_COUNT_OVER. Without a listed reason, an accepted code gives 0,
            // which stands for no error.
            result.error = data.RejectedReasonIs() switch
            {
                UseSerialCodeResponse200Data.EnumRejectedReason.INVALID_CODE =>
                    eMessage.SERIAL_CODE_FAILURE_INVALID_INPUT,
                UseSerialCodeResponse200Data.EnumRejectedReason.ALREADY_USED =>
                    eMessage.SERIAL_CODE_FAILURE_ALREADY_USED,
                UseSerialCodeResponse200Data.EnumRejectedReason.SERIAL_INVALID_PENALTY =>
                    eMessage.SERIAL_CODE_FAILURE_RESTRICTED,
                UseSerialCodeResponse200Data.EnumRejectedReason.OUT_OF_TERM => eMessage.SERIAL_CODE_FAILURE_EXPIRED,
                UseSerialCodeResponse200Data.EnumRejectedReason.LIMIT_OVER => eMessage.SERIAL_CODE_FAILURE_COUNT_OVER,
                // A refusal with an unknown reason is still a refusal.
                _ => data.successes == null ? eMessage.NETWORK_ERROR_UNKNOWN : 0,
            };
        });
}
