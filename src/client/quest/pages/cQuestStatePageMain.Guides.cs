namespace kvo.client.quest;

/// <summary>The tutorial leads through this page, and later it tells what a won quest has opened.</summary>
public sealed partial class cQuestStatePageMain
{
    void GuideBeginners()
    {
        var tutorial = TutorialManager.Instance;
        if (tutorial.IsEndTutorial) AfterTutorialAction();
        else if (tutorial.CurrentTutorialStep is eTutorialStep.Trans_Quest4 or eTutorialStep.Trans_Quest5)
            PointAtFirst();
        else if (tutorial.CurrentTutorialStep == eTutorialStep.Trans_Gacha)
            tutorial.FooterAttractCover(eHomeStateData.Gacha, eMessage.TUTORIAL_GACHA_FOOTER);
    }

    void PointAtFirst()
    {
        m_selectedQuest = m_scrollView?.FirstSelect();
        if (m_selectedQuest != null)
            TutorialManager.Instance.PointOnWayToQuest(m_scrollView!.FindQuestContent(m_selectedQuest)?.Button,
                eMessage.TUTORIAL_QUEST_4_SELECT, eMessage.TUTORIAL_QUEST_5_SELECT);
    }

    // Several may be due: each one that closes asks for the next.
    void AfterTutorialAction() => TutorialManager.Instance.AfterTutorialUnlockQuest((key, helpId) => TutorialManager
        .Instance.UpdateAfterTutorialBrowsing(key, () => WindowPageHelp.OpenUnasked(helpId, AfterTutorialAction)));
}
