/*
 * Reads and changes the player's profile, preferences, wallets, items and stamina on the server.
 * The functions given to Request fill the result, and the synchronizer then brings it into the
 * player's state, except in the two calls for account deletion. FillPlayer, FillWallets and
 * FillItems are shared by calls with the same kind of reply. Where a reply doesn't repeat a
 * changed name or text, the result is built from the values that were sent.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>The player's profile, preferences, wallet and stamina.</summary>
public sealed partial class ServerAccessManager
{
    public Routine? GetPlayer(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetPlayerRequest(["stamina", "composition", "experience"]), onSuccess, onError,
            static (result, data) =>
        {
            // Must come first: it makes sure that the player is there and creates metaData, and
            // the next line relies on both.
            FillPlayer(result, data);
            result.metaData!.TutorialProgress = data.player!.tutorial;
            result.stamina = new StaminaModule(First(data.modules?.stamina));
        });

    /// <summary>Reads a player without changing the player's state, because the account may be another one.</summary>
    public Routine? GetPlayerForAccountDeletion(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetPlayerRequest(["experience"]), onSuccess, onError, FillPlayer, isApplied: false);

    /// <summary>
    /// Differs from GetWalletsForAccountDeletion only in that the result is applied to the player's
    /// state.
    /// </summary>
    public Routine? GetWallets(Action<GetWalletsResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetWalletAllRequest(0), onSuccess, onError, FillWallets);

    /// <summary>Reads wallets without changing the player's state.</summary>
    public Routine? GetWalletsForAccountDeletion(Action<GetWalletsResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetWalletAllRequest(0), onSuccess, onError, FillWallets, isApplied: false);

    /// <summary>
    /// Reads one page of up to PageSize entries. Nothing here fetches the rest: the caller passes
    /// the sequenceToken of the result to GetItemsByToken.
    /// </summary>
    public Routine? GetItems(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetItemListRequest(PageSize), onSuccess, onError,
            static (result, data) => FillItems(result, data.items, data.sequence_token));

    /// <summary>
    /// Sends only the token, without a page size. The result has the token for the page after this
    /// one.
    /// </summary>
    public Routine? GetItemsByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetItemListContinueRequest(sequenceToken), onSuccess, onError,
            static (result, data) => FillItems(result, data.items, data.sequence_token));

    /// <summary>
    /// The categories are collected from the player's state when the method is called, not when the
    /// request is sent. A reply without a list fails, while an empty list gives empty prefs.
    /// </summary>
    public Routine? GetPrefs(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetPrefsListRequest("player", "@me",
            [.. UserData.Instance.AllPrefs.Select(static prefs => prefs.Category!)]),
            onSuccess, onError, static (result, data) =>
                result.prefs = [.. Needed(data.prefs_list)
                    .Select(static prefs => player.Prefs.Create(prefs.prefs_name, prefs.payload))]);

    /// <summary>
    /// ToJson runs at the call, so changes made to the prefs while the request waits aren't sent.
    /// The result is built from the reply, not from the argument. Needed checks data.prefs in the
    /// first argument, which is evaluated before the second one uses it.
    /// </summary>
    public Routine? UpdatePrefs(player.Prefs prefs, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoSetPrefsRequest(prefs.OwnerDomain, prefs.OwnerId, prefs.Category, prefs.ToJson()), onSuccess,
            onError, static (result, data) =>
                result.prefs = [player.Prefs.Create(Needed(data.prefs).prefs_name, data.prefs!.payload)]);

    /// <summary>
    /// An empty list of sheets is a valid reply; a missing one fails the call.
    /// </summary>
    public Routine? UpdateLoginBonus(Action<UpdateLoginBonusResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetLoginBonusRequest(0), onSuccess, onError, static (result, data) =>
            result.sheets = [.. Needed(data.sheets).Select(static sheet => new LoginBonusStatus(sheet))]);

    /// <summary>
    /// Changes the name of the account. The name that other players see is changed by <see
    /// cref="UpdateSocialUserText"/>.
    /// </summary>
    public Routine? UpdatePlayerName(string name, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoSetNicknameRequest(name), onSuccess, onError, result =>
        {
            // The new object has only the player's code and the new name; it isn't a copy of the
            // known data. Before MetaData is loaded there is no code to build it with, so nothing
            // is set here.
            if (UserData.Instance.MetaData is { } player)
                result.metaData = new UserMetaData(player.Code) { Nickname = name };
        });

    /// <summary>
    /// Changes the name or the text that other players see. The player's state is updated after the reply.
    /// </summary>
    public Routine? UpdateSocialUserText(string key, string text, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError)
    {
        // Kept in a variable because the function below asks it for its key once the reply is in.
        var request = new KvoUpdateSocialUserTextRequest(key, text);
        return Request(request, onSuccess, onError, result =>
        {
            // A name goes into both Nickname and PlayerText: "Mia" gives Nickname "Mia" and
            // PlayerText ("Mia", ""). Another key sets only the second part of PlayerText, and the
            // name is left empty there.
            if (UserData.Instance.MetaData is { } player)
                result.metaData = request.KeyIs() == UpdateSocialUserTextRequest.EnumKey.player_name
                    ? new(player.Code) { Nickname = text, PlayerText = new(text, "") }
                    : new(player.Code) { PlayerText = new("", text) };
        });
    }

    public Routine? VisitHome(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError,
        bool ignoreError = false) =>
        Request(new KvoVisitHomeRequest(0), onSuccess, onError, ignoreError: ignoreError);

    /// <summary>Restores stamina with stones or with the given potion.</summary>
    public Routine? RestoreStamina(cWalletData wallet, int count, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) => wallet.IsStone
        ? Request(new KvoRestoreStaminaByCoinRequest(count), onSuccess, onError)
        : Request(new KvoRestoreStaminaByItemRequest(wallet.Name, count), onSuccess, onError);

    /// <summary>
    /// The request must name the "experience" module, as both callers do, because First fails the
    /// call without it. The player's text is optional, and a missing code or nickname becomes an
    /// empty text.
    /// </summary>
    static void FillPlayer(ResponseDataBase result, GetPlayerResponse200Data data)
    {
        var player = Needed(data.player);
        result.metaData = new UserMetaData(player.player_code ?? "") { Nickname = player.nickname ?? "" };
        if (data.player_text is { } text) result.metaData.PlayerText = new(text.name ?? "", text.bio ?? "");
        result.exp = new ExpModule(First(data.modules?.experience));
    }

    static void FillWallets(GetWalletsResponseData result, GetWalletAllResponse200Data data) =>
        result.wallet = [.. Needed(data.wallets).Select(static wallet => new ServerData.PlayerWallet(wallet))];

    /// <summary>
    /// Takes the array and the token separately because its two callers have different reply types.
    /// The token is passed on unchanged, even if it is null.
    /// </summary>
    static void FillItems(ResponseDataBase result, ItemStack[]? items, string? sequenceToken)
    {
        result.item = [.. Needed(items).Select(static item => new PlayerItem(item))];
        result.sequenceToken = sequenceToken;
    }

    /// <summary>
    /// Fails the call for a missing list as well as for an empty one: the inner check catches null,
    /// the outer one an absent first entry. Further entries are ignored.
    /// </summary>
    static T First<T>(T[]? list) where T : class => Needed(Needed(list).FirstOrDefault());
}
