namespace kvo.client.account;

/// <summary>
/// What the player hears when his login can't be read or written. Whoever played on without it would lose everything at
/// the next start.
/// </summary>
static class LoginFile
{
    public static void SayNotSaved() => Say(eMessage.LOGIN_NOT_SAVED);

    public static void SayLocked() => Say(eMessage.LOGIN_LOCKED);

    static void Say(eMessage message) => WindowPopupPage.Open(
        cMessageExpand.GetMessage(message), WindowPopupPage.Layout.Ok, static popup => popup.OpenAsDialog());
}
