using System.Collections;

namespace kvo.client.home;

/// <summary>
/// What follows an entry, one after the other: a new rank, guides to what has just been unlocked, announcements, news.
/// </summary>
public sealed partial class HomeStateController
{
    enum EnterType
    {
        Usually = 0,

        /// <summary>The home goes on after a login bonus, or after the end of the tutorial.</summary>
        AfterTutorialAction = 1,
    }

    void AfterTutorialAction()
    {
        if (!IsEffective) return;

        WindowPlayerRankupPage.UpdateRank(() =>
        {
            if (!TutorialManager.Instance.AfterTutorialUnlockQuest(AfterTutorialBrowsing))
                StartRoutine(AfterEnterHomeFlow(EnterType.AfterTutorialAction));
        }, WindowPageController.ParentType.Main, CanvasOrder.HomeRewards);
    }

    /// <summary>Shows one guide and looks for the next.</summary>
    void AfterTutorialBrowsing(string key, string helpId) =>
        TutorialManager.Instance.UpdateAfterTutorialBrowsing(key,
            () => WindowPageHelp.OpenUnasked(helpId, AfterTutorialAction));

    IEnumerator AfterEnterHomeFlow(EnterType enterType)
    {
        // Whoever has just begun wants to play: what is new can wait until tomorrow.
        if (UserData.Instance.IsFirstDay) yield break;

        yield return WindowAnnounceImagePopup.OpenNew(AnnounceImageViewLog.Load());
        if (enterType == EnterType.Usually || ExtraDefine.GetDefineData(ExtraDefine.Int.Game_News_AutoShow) == 0)
            yield break;

        if (m_isNewsLoading)
        {
            // The end of the load lowers this cover.
            CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, true);
            m_isActiveNewsLoadingCover = true;
            while (m_isNewsLoading) yield return null;
        }
        if (m_hasAnyNotViewNews) ShowNews(isShowErrorDialog: false);
    }
}
