namespace kvo.client.quest;

/// <summary>Explains this page in the tutorial, and later announces what a won quest has opened.</summary>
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

    void AfterTutorialAction()
    {
        // A command may have led on to the team at once.
        if (IsEffective) StartRoutine(TutorialManager.Instance.ExplainUnlockedQuests());
    }
}
