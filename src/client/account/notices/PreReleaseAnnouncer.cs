namespace kvo.client.account;

/// <summary>Finds out whether the game is open yet, and tells players who tap too early.</summary>
public sealed class PreReleaseAnnouncer
{
    public bool IsPreRelease { get; private set; }
    public string SocialPageUrl => ExtraDefine.GetDefineData(ExtraDefine.String.Game_PreRelease_SocialPageUrl);

    /// <summary>Asks the server. If that fails, nothing changes and there is no callback.</summary>
    public Routine? UpdateStatus(Action<bool>? onCompleted)
    {
        var credential = ClientCredential.Load();
        return ServerAccessManager.Instance.CheckMaintenance(credential?.Id ?? "", credential?.Password ?? "", reply =>
        {
            IsPreRelease = reply.is_before_download;
            onCompleted?.Invoke(IsPreRelease);
        }, null);
    }

    public void OpenDialog(Action? onClose) =>
        WindowPageManager.Instance.OpenDialog<PreReleasePopup>("UI/Title/PreReleasePopup.prefab", popup =>
        {
            popup.Setup(eMessage.TITLE_PRE_RELEASE, SocialPageUrl, onClose);
            popup.SetOrderInLayer(CanvasOrder.AboveCovers);
        });
}
