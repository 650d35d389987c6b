using System.Collections;
using ServerData;

namespace kvo.client.account;

/// <summary>
/// Removes the account from this machine, after showing it and asking twice. The game's own server also deletes the
/// player. Another server isn't told, but nobody can log in to the account any more, and the next login creates a new
/// player.
/// </summary>
public sealed class AccountDeleter
{
    public sealed record AccountData(string Code, string Nickname, int Level, long StonePaid);

    AccountData? targetAccount;
    Action? onDelete;

    public IEnumerator OpenAccountDeletionPopup(Action? onDelete)
    {
        if (targetAccount == null)
        {
            yield return CanvasCoverManager.Instance.Cover(LoadAccountData());
            if (targetAccount == null) yield break;
        }
        this.onDelete = onDelete;
        WindowPageManager.Instance.OpenDialog<cPopupAccountDeletion>(
            "UI/Title/AccountDeletionPopup.prefab", popup => popup.Setup(targetAccount, Delete), onlyOnce: true);
    }

    /// <summary>Forgets the account that was shown, because this machine may get another one.</summary>
    public void Forget() => targetAccount = null;

    public IEnumerator LoadAccountData()
    {
        var login = LoginCreator.Create();
        yield return login.Start();
        if (login.State == LoginState.Failure) yield break;

        ResponseDataBase? player = null;
        yield return ServerAccessManager.Instance.GetPlayerForAccountDeletion(reply => player = reply, null);
        if (player == null) yield break;

        yield return ServerAccessManager.Instance.GetWalletsForAccountDeletion(reply =>
            targetAccount = new AccountData(
                player.metaData!.Code, player.metaData.PlayerText.Name, player.exp!.level,
                reply.wallet!.Find(static wallet => wallet.rid == "wallet.point.paid_coin")?.count ?? 0), null);
    }

    public bool Delete()
    {
        try
        {
            // The login goes last, so that everything is still there if the player can't be deleted.
            if (targetAccount is { Code: var code }) KnownPlayer.Find(code)?.Delete();
            if (!cSaveUtl.RemoveAll()) return false;

            SoundManager.Instance.ReadVolumes();
            ClientCredential.BeginAnew();
            targetAccount = null;
            onDelete?.Invoke();
            return true;
        }
        catch (Exception error)
        {
            Log.Error(error, "deleting the account");
            return false;
        }
    }
}
