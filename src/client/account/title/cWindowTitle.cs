/*
 * Passes touches on to callbacks that the scene gives to Setup; only the options are opened from
 * here. Setup also fills in the versions, shows or hides the button layout and lets the start text
 * blink. Whether the delete button can be used depends on the credential, which is checked again
 * through the page's enable function and on request of the scene.
 */
namespace kvo.ui.title;

/// <summary>The title screen. A touch anywhere starts the game.</summary>
public sealed class cWindowTitle : WindowCreatePage
{
    const int BlinkInterval = 30;

    [Template] TextLabel m_version = null!;
    [Template] TextLabel m_assetBundleVersion = null!;
    [Template] ExpandButton m_accountDeleteButton = null!;
    [Template] SceneObject m_buttonLayout = null!;
    Action? m_touchScreenCallback;
    Action? m_infoCallback;
    Action? m_cashClearCallback;
    Action? m_cooperationCallback;
    Action? m_accountDeleteCallback;

    public void Setup(Action touchScreenCallback, Action infoCallback, Action cashClearCallback,
        Action cooperationCallback, Action accountDeleteCallback, bool showButton)
    {
        m_touchScreenCallback = touchScreenCallback;
        m_infoCallback = infoCallback;
        m_cashClearCallback = cashClearCallback;
        m_cooperationCallback = cooperationCallback;
        m_accountDeleteCallback = accountDeleteCallback;
        m_buttonLayout.IsActive = showButton;
        // The label's own text is the format and is overwritten by the result, so a second Setup
        // would find no placeholder left.
        m_version.Text = MessageData.Format(m_version.Text, Global.GetGameVersion());
        m_assetBundleVersion.Text = MessageData.Format(m_assetBundleVersion.Text, cConstData.AbVer);
        if (Object.Find("StartText") is { } startText)
        {
            var blinking = GeneralDrawObject.CreateGeneral(startText);
            blinking.Setup();
            blinking.StartFade(Color.White, Color.White.WithAlpha(0.5f), BlinkInterval, -1, null);
        }
        // Whatever covered the title may have logged in.
        AddOnEnableFunction(UpdateAccountDeleteButtonInteractable);
    }

    /// <summary>Opens the options, above <paramref name="order"/> if that is given.</summary>
    public static void OpenOption(int? order = null) => WindowPageManager.Instance.OpenDialog<OtherOptionPage>(
        "UI/Menu/Menu_Option.prefab", static page => page.Setup(true), onlyOnce: true, order: order);

    /// <summary>Closes the menu; false when it wasn't open.</summary>
    public bool CloseMenu()
    {
        // The toggle on the button layout holds the menu's state. A missing toggle counts as a
        // closed menu.
        if (m_buttonLayout.Get<Toggle>() is not { IsOn: true } menu) return false;

        menu.IsOn = false;
        return true;
    }

    public void UpdateAccountDeleteButtonInteractable() =>
        m_accountDeleteButton.AllowUnless(ClientCredential.Exists() ? null : eMessage.ACCOUNT_NONE);

    /// <summary>
    /// Repeated touches all get through here. StartLogin ignores them while the player is on the
    /// way.
    /// </summary>
    public void OnTouchTitle() => m_touchScreenCallback?.Invoke();
    public void OnInfoButton() => m_infoCallback?.Invoke();
    public void OnCashClearButton() => m_cashClearCallback?.Invoke();
    public void OnCooperationButton() => m_cooperationCallback?.Invoke();
    public void OnShowOptionButton() => OpenOption();
    public void OnAccountDeleteButton() => m_accountDeleteCallback?.Invoke();
}
