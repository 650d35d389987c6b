/*
 * Opens the page or popup that belongs to each button, and marks the album and the films with a
 * badge while they have unseen entries. DoSetup loads both view logs once, and the page keeps them
 * for its lifetime. The same log objects go to the album and film pages together with
 * UpdateUnreadBadge, which counts again when the album starts to close.
 */
namespace kvo.client.home;

/// <summary>
/// The menu with everything that has no tab of its own: items, album, films, options, help and legal texts.
/// </summary>
public sealed class OtherSubMenuPage : cOtherStatePageBase
{
    [Template] StandingPicture standingPicture = null!;
    [Template] SceneObject galleryUnreadBadge = null!;
    [Template] SceneObject movieUnreadBadge = null!;
    GalleryImageViewLog m_galleryViewLog = null!;
    MovieLinkViewLog m_movieViewLog = null!;

    /// <summary>
    /// With backToPrevState set, the back button of the item page leads to this menu and not to the
    /// home.
    /// </summary>
    public void OnItemButton() => SceneChanger.Instance.GetNowScene()
        .ChangeState(new OtherStateController.StateCmd(OtherStateController.MainState.Item, backToPrevState: true));
    /// <summary>
    /// The album adds its ids to this very object, so the recount on closing sees them without
    /// loading the log again.
    /// </summary>
    public void OnGalleryButton() => OtherGalleryPage.Open(m_galleryViewLog, UpdateUnreadBadge);
    public void OnBattleLogButton() => HomeWindowPageBattleLog.Open();
    public void OnMovieButton() => WindowMovieLinkPopup.Open(m_movieViewLog, UpdateUnreadBadge);
    public void OnSerialCodeButton() => SerialCodePopup.Open();

    public void OnDataCooperationButton() =>
        WindowPageManager.Instance.OpenDialog<DataCooperationPasswordRegistrationPopup>(
            "UI/CooperationData/DataCooperationPasswordRegistrationPopup.prefab", popup => popup.Setup());

    public void OnVolumeButton() => OtherOptionPage.Open();

    public void OnFAQButton() =>
        WindowPageManager.Instance.OpenDialog<WindowFAQPage>(
            "UI/Menu/Menu_FAQ.prefab", page => page.Setup(), onlyOnce: true);

    public void OnUseTermsButton() => new UseTerms().ShowTermsPopup();
    public void OnPrivacyPolicyButton() => new UseTerms().ShowPrivacyPolicyPopup();
    public void OnRightNotationButton() => new RightNotation().ShowRightNotationPopup();

    protected override void DoSetup(cOtherStateData data)
    {
        AddStartOpenFunction(() => standingPicture.Show(Guide.ResourceId));
        // Both logs have to exist before UpdateUnreadBadge, which reads them.
        m_galleryViewLog = GalleryImageViewLog.Load();
        m_movieViewLog = MovieLinkViewLog.Load();
        UpdateUnreadBadge();
    }

    void UpdateUnreadBadge()
    {
        // With ids 1, 2 and 3 in the album and 1 and 2 in the log, one is new and the badge shows.
        galleryUnreadBadge.IsActive = m_galleryViewLog.GetNewCount(GalleryDataBase.Instance.GetIdList()) > 0;
        movieUnreadBadge.IsActive = m_movieViewLog.GetNewCount(MovieLinkDataBase.Instance.GetIdList()) > 0;
    }
}
