using System.Collections;

namespace kvo.client.flow;

/// <summary>Checks whether the player has accepted the present terms of use, and shows them.</summary>
public sealed class UseTerms
{
    const int NotAgreed = -1;

    bool isOpenConfirmationWindow;
    bool isOpenWindow;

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

    public IEnumerator ShowUseTermsConfirmationPopup(Action onAgree)
    {
        if (isOpenConfirmationWindow) yield break;

        isOpenConfirmationWindow = true;
        using var cover = new CanvasCoverWhileLoadingDialog();
        yield return WindowPageManager.Instance.OpenDialog<UseTermsConfirmationPopup>(
            "UI/UseTerms/UseTermsConfirmationPopup.prefab", popup =>
        {
            popup.Setup(() =>
            {
                AgreeUseTerms();
                onAgree();
            });
            popup.AddStartCloseFunction(() => isOpenConfirmationWindow = false);
        }, onlyOnce: true, dropped: () => isOpenConfirmationWindow = false);
    }

    public IEnumerator ShowUseTermsPopup(eMessage msg)
    {
        if (isOpenWindow) yield break;

        isOpenWindow = true;
        using var cover = new CanvasCoverWhileLoadingDialog();
        yield return WindowPageManager.Instance.OpenDialog<UseTermsPopup>("UI/UseTerms/UseTermsPopup.prefab", popup =>
        {
            popup.Setup(msg);
            popup.AddStartCloseFunction(() => isOpenWindow = false);
        }, onlyOnce: true, dropped: () => isOpenWindow = false);
    }

    public IEnumerator ShowTermsPopup() => ShowUseTermsPopup(UseTermsMessage);
    public IEnumerator ShowPrivacyPolicyPopup() => ShowUseTermsPopup(PrivacyPolicyMessage);
}
