namespace kvo.client.account;

/// <summary>
/// Tells the player that the login can't be read or written. Otherwise he would play on and lose everything at the
/// next start.
/// </summary>
static class LoginFile
{
    public static void SayNotSaved() => Say(eMessage.LOGIN_NOT_SAVED);

    public static void SayLocked() => Say(eMessage.LOGIN_LOCKED);

    static void Say(eMessage message) => WindowPopupPage.Open(
        cMessageExpand.GetMessage(message), WindowPopupPage.Layout.Ok, static popup => popup.OpenAsDialog());
}
