namespace kvo.client.flow;

/// <summary>Checks whether the player has accepted the present terms of use, and shows them.</summary>
public sealed class UseTerms
{
    const int NotAgreed = -1;

    public eMessage UseTermsMessage => eMessage.USE_TERMS_ANDROID;
    public eMessage PrivacyPolicyMessage => eMessage.PRIVACY_POLICY_ANDROID;
    public int Version { get; } = ExtraDefine.GetDefineData(ExtraDefine.Int.Game_UseTerms_Version);

    public bool NeedsUseTermsConfirmation
    {
        get
        {
            int agreed = cSaveUtl.Load(cSaveUtl.SaveKind.UseTermsVersion, NotAgreed);
            return agreed == NotAgreed || agreed != Version;
        }
    }

    public void AgreeUseTerms() => cSaveUtl.Save(Version, cSaveUtl.SaveKind.UseTermsVersion);

    public Routine? ShowUseTermsConfirmationPopup(Action onAgree) =>
        WindowPageManager.Instance.OpenDialog<UseTermsConfirmationPopup>(
            "UI/UseTerms/UseTermsConfirmationPopup.prefab", popup => popup.Setup(() =>
            {
                AgreeUseTerms();
                onAgree();
            }), onlyOnce: true);

    public Routine? ShowUseTermsPopup(eMessage msg) => WindowPageManager.Instance.OpenDialog<UseTermsPopup>(
        "UI/UseTerms/UseTermsPopup.prefab", popup => popup.Setup(msg), onlyOnce: true);

    public Routine? ShowTermsPopup() => ShowUseTermsPopup(UseTermsMessage);
    public Routine? ShowPrivacyPolicyPopup() => ShowUseTermsPopup(PrivacyPolicyMessage);
}
