namespace kvo.client.flow;

/// <summary>Asks for agreement before the first login. Closing it any other way than by OK agrees to nothing.</summary>
public sealed class UseTermsConfirmationPopup : WindowCreatePage
{
    Action? agreeUseTerms;

    public void Setup(Action agreeUseTerms) => this.agreeUseTerms = agreeUseTerms;

    public void OnUseTermsButton() => StartRoutine(new UseTerms().ShowTermsPopup());
    public void OnPrivacyPolicyButton() => StartRoutine(new UseTerms().ShowPrivacyPolicyPopup());

    public void OnOkButton()
    {
        agreeUseTerms?.Invoke();
        Close();
    }
}
