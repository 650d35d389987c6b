using System.Collections;

namespace kvo.client.account;

/// <summary>
/// A player who is stored by the server on this machine. If the login is lost, these players are offered before a new
/// one is created.
/// </summary>
/// <param name="IsPresent">Whether somebody plays with this account already, such as a guest.</param>
/// <param name="Reopen">Creates a new login for this player.</param>
/// <param name="Delete">Deletes this player for good.</param>
public sealed record KnownPlayer(
    string Code, string Name, int Rank, bool IsPresent, Func<ClientCredential> Reopen, Action Delete)
{
    /// <summary>Returns the players, the most recent one first. Null if the server runs elsewhere.</summary>
    public static Func<IEnumerable<KnownPlayer>>? List { get; set; }

    public static KnownPlayer? Find(string code) => List?.Invoke().FirstOrDefault(player => player.Code == code);

    /// <summary>
    /// Asks about one player after the other, until the answer is yes. Those who are playing are left out.
    /// </summary>
    public static IEnumerator Ask(Action<KnownPlayer> yes)
    {
        foreach (var player in (List?.Invoke() ?? []).Where(static player => !player.IsPresent))
        {
            WindowPopupPage? page = null;
            bool isMeant = false;
            yield return WindowPopupPage.Open(
                cMessageExpand.GetMessage(eMessage.LOGIN_KNOWN_PLAYER, player.Name, player.Rank),
                WindowPopupPage.Layout.Yes | WindowPopupPage.Layout.No, popup =>
            {
                page = popup;
                popup.OnDecideAction = () => isMeant = true;
                popup.OpenAboveCovers();
            });
            while (Life.IsAlive(page)) yield return null;
            if (!isMeant) continue;

            yes(player);
            yield break;
        }
    }

    /// <summary>Stores a new login here and with the players. A full disk prevents either.</summary>
    public bool SaveLogin()
    {
        try { return Reopen().Save(); }
        catch (Exception failure)
        {
            Log.Error(failure, "a new login for a known player");
            return false;
        }
    }
}
