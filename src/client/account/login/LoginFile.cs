namespace kvo.client.account;

/// <summary>
/// Tells the player that the login can't be read or written. Without this notice, everything would be lost at the
/// next start.
/// </summary>
static class LoginFile
{
    public static void SayNotSaved() => WindowPopupPage.Tell(eMessage.LOGIN_NOT_SAVED);

    public static void SayLocked() => WindowPopupPage.Tell(eMessage.LOGIN_LOCKED);
}
