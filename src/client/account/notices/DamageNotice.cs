using System.Collections;

namespace kvo.client.account;

/// <summary>Tells the player that the saved game was found damaged at the start.</summary>
public static class DamageNotice
{
    /// <summary>The message. It is shown once.</summary>
    public static string Text { get; set; } = "";

    public static IEnumerator Show()
    {
        if (Text == "") yield break;

        WindowPopupPage? page = null;
        yield return WindowPopupPage.Open("セーブデータ", Text, WindowPopupPage.Layout.Ok, popup =>
        {
            page = popup;
            popup.ComesUnasked = true;
            popup.OpenAsDialog();
        });
        Text = "";
        while (Life.IsAlive(page)) yield return null;
    }
}
