namespace kvo.client.flow;

/// <summary>Asks the player to accept the terms before the first login. Only the OK button accepts them.</summary>
public sealed class UseTermsConfirmationPopup : WindowCreatePage
{
    Action? agreeUseTerms;

    public void Setup(Action agreeUseTerms) => this.agreeUseTerms = agreeUseTerms;

    public void OnUseTermsButton() => new UseTerms().ShowTermsPopup();
    public void OnPrivacyPolicyButton() => new UseTerms().ShowPrivacyPolicyPopup();

    public void OnOkButton()
    {
        agreeUseTerms?.Invoke();
        Close();
    }
}
