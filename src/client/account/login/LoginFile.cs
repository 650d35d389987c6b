namespace kvo.client.account;

/// <summary>
/// What the player hears when his login can't be read or written. Whoever played on without it would lose everything at
/// the next start.
/// </summary>
static class LoginFile
{
    public static void SayNotSaved() =>
        Say("保存エラー", "ログイン情報をこの端末に保存できませんでした。\n空き容量を確認して、もう一度お試しください。");

    public static void SayLocked() =>
        Say("読みこみエラー", "ログイン情報のファイルを開けません。\nファイルの読み書きができるか確かめて、\nもう一度お試しください。");

    static void Say(string title, string text) =>
        WindowPopupPage.Open(title, text, WindowPopupPage.Layout.Ok, static popup => popup.OpenAsDialog());
}
