/*
 * Passes the player's answer to one of the two callbacks from Setup, either of which may be null,
 * and closes the page after the callback has run.
 */
namespace kvo.ui.title;

public sealed class cWindowCheckConsent : WindowCreatePage
{
    Action? m_onConsent;
    Action? m_onCancel;

    public void Setup(Action? onConsent, Action? onCancel)
    {
        m_onConsent = onConsent;
        m_onCancel = onCancel;
    }

    public void OnTerms() => WindowLongTextViewPage.Open("利用規約", "本文");
    public void OnPrivacy() => WindowLongTextViewPage.Open("プライバシーポリシー", "本文");

    public void OnConsent()
    {
        m_onConsent?.Invoke();
        Close();
    }

    public void OnCancel()
    {
        m_onCancel?.Invoke();
        Close();
    }
}
