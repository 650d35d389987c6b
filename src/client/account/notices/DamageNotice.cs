using System.Collections;

namespace kvo.client.account;

/// <summary>Tells the player, before he goes on, that the start found his saved game damaged.</summary>
public static class DamageNotice
{
    /// <summary>What there is to tell. It is told once.</summary>
    public static string Text { get; set; } = "";

    public static IEnumerator Show()
    {
        if (Text == "") yield break;

        WindowPopupPage? page = null;
        yield return WindowPopupPage.Open("セーブデータ", Text, WindowPopupPage.Layout.Ok, popup =>
        {
            page = popup;
            popup.OpenAsDialog();
        });
        Text = "";
        while (Life.IsAlive(page)) yield return null;
    }
}
