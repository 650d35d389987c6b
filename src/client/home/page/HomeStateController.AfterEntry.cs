using System.Collections;

namespace kvo.client.home;

/// <summary>What is shown after entering the home.</summary>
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
        if (IsEffective) StartRoutine(AfterEnterHomeFlow(EnterType.AfterTutorialAction));
    }

    /// <summary>
    /// Shows one thing after the other. Ranks, explanations and news only come with the first visit of a day.
    /// </summary>
    IEnumerator AfterEnterHomeFlow(EnterType enterType)
    {
        bool isFirstVisit = enterType == EnterType.AfterTutorialAction;
        if (isFirstVisit)
        {
            yield return Celebration.ShowRank(WindowPageController.ParentType.Main, CanvasOrder.HomeRewards);
            yield return TutorialManager.Instance.ExplainUnlockedQuests();
        }
        // New players want to play, so the news wait until the next day.
        if (UserData.Instance.IsFirstDay) yield break;

        yield return WindowAnnounceImagePopup.OpenNew(AnnounceImageViewLog.Load());
        if (!isFirstVisit || ExtraDefine.GetDefineData(ExtraDefine.Int.Game_News_AutoShow) == 0) yield break;

        if (m_isNewsLoading)
            yield return CanvasCoverManager.Instance.Cover(WaitForNews(), CanvasCoverManager.Type.Connecting);
        if (m_hasAnyNotViewNews) ShowNews(isShowErrorDialog: false);
    }

    IEnumerator WaitForNews()
    {
        while (m_isNewsLoading) yield return null;
    }
}
