using System.Collections;

namespace kvo.client.account;

/// <summary>
/// A player whom the server on this machine knows. When the login is lost, he is offered before a new one begins.
/// </summary>
/// <param name="Reopen">Makes a new login for him.</param>
/// <param name="Delete">Deletes him for good.</param>
public sealed record KnownPlayer(string Code, string Name, int Rank, Func<ClientCredential> Reopen, Action Delete)
{
    /// <summary>Lists the players, the last one first; none where the server runs elsewhere.</summary>
    public static Func<IEnumerable<KnownPlayer>>? List { get; set; }

    public static KnownPlayer? Find(string code) => List?.Invoke().FirstOrDefault(player => player.Code == code);

    /// <summary>Asks for one after the other until the player recognises himself.</summary>
    /// <param name="isReady">Hears whether the login can go on: one that can't be stored is no login.</param>
    public static IEnumerator Offer(Action<bool> isReady)
    {
        foreach (var player in List?.Invoke() ?? [])
        {
            WindowPopupPage? page = null;
            bool isMeant = false;
            yield return WindowPopupPage.Open(
                cMessageExpand.GetMessage(eMessage.LOGIN_KNOWN_PLAYER, player.Name, player.Rank),
                WindowPopupPage.Layout.Yes | WindowPopupPage.Layout.No, popup =>
            {
                page = popup;
                popup.OnDecideAction = () => isMeant = true;
                popup.OpenAsDialog();
            });
            while (Life.IsAlive(page)) yield return null;
            if (!isMeant) continue;

            bool isSaved = player.Reopen().Save();
            if (!isSaved) LoginFile.SayNotSaved();
            isReady(isSaved);
            yield break;
        }
        isReady(true);
    }
}
