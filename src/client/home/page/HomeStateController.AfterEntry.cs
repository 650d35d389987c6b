using System.Collections;

namespace kvo.client.home;

/// <summary>
/// What is shown after entering the home, in this order: a new rank, explanations of unlocked features, announcements,
/// and news.
/// </summary>
public sealed partial class HomeStateController
{
    enum EnterType
    {
        Usually = 0,

        /// <summary>The home continues after a login bonus or after the tutorial.</summary>
        AfterTutorialAction = 1,
    }

    void AfterTutorialAction()
    {
        if (!IsEffective) return;

        WindowPlayerRankupPage.UpdateRank(() =>
        {
            if (!TutorialManager.Instance.ExplainUnlockedQuest(AfterTutorialAction))
                StartRoutine(AfterEnterHomeFlow(EnterType.AfterTutorialAction));
        }, WindowPageController.ParentType.Main, CanvasOrder.HomeRewards);
    }

    IEnumerator AfterEnterHomeFlow(EnterType enterType)
    {
        // New players want to play, so the news wait until the next day.
        if (UserData.Instance.IsFirstDay) yield break;

        yield return WindowAnnounceImagePopup.OpenNew(AnnounceImageViewLog.Load());
        if (enterType == EnterType.Usually || ExtraDefine.GetDefineData(ExtraDefine.Int.Game_News_AutoShow) == 0)
            yield break;

        if (m_isNewsLoading)
            yield return CanvasCoverManager.Instance.Cover(WaitForNews(), CanvasCoverManager.Type.Connecting);
        if (m_hasAnyNotViewNews) ShowNews(isShowErrorDialog: false);
    }

    IEnumerator WaitForNews()
    {
        while (m_isNewsLoading) yield return null;
    }
}
