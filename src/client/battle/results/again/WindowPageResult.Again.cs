using ParentType = kvo.client.ui.WindowPageController.ParentType;

namespace kvo.client.battle;

/// <summary>Plays the same quest again: as a battle, or by the units alone.</summary>
public sealed partial class WindowPageResult
{
    /// <param name="isStamina">Whether the run costs what the quest costs.</param>
    public void Retry(bool isStamina) => QuestAgain.Ask(QuestAgain.SelectedQuest, isStamina, GoBattle, OnClose);

    /// <summary>
    /// Begins the quest again. The callback of whoever opened the results is dropped, because the next battle has its
    /// own end. But that one opens no quest, and only tells a story that is still to be told, so what belongs to this
    /// victory comes first.
    /// </summary>
    public void GoBattle()
    {
        var quest = QuestAgain.SelectedQuest;
        GameScene.StartQuest(quest.Id, quest.IsStoryNew, isAgain: true, begin =>
        {
            Object.Destroy();
            if (SceneChanger.Instance.GetNowScene() is GameScene won) won.FinishVictory(begin);
            else begin();
        });
    }

    /// <summary>Asks how often the units shall play again, if they can do it at least once.</summary>
    public void DelegateRetry()
    {
        if (!QuestAgain.IsSameDay(GoHome)) return;

        if (QuestDelegation.IsPossible(QuestAgain.SelectedQuest, times: 1, DelegateRetry))
            WindowPageManager.Instance.OpenDialog<cResultDelegateConfirm>(eResultPopupData.PopUp_1.GetPrefabPath(),
                page => page.Setup(ActDelegationStart), layer: ParentType.Result);
    }

    public void ActDelegationStart(int ticketUseCount) =>
        QuestDelegation.Begin(QuestAgain.SelectedQuest, ticketUseCount, m_data.FinishCallback, result =>
        {
            if (!IsAlive) return;

            // Otherwise the page of the last runs would wait below the new one and lead home a second time.
            m_page?.Close();
            Setup(result, popupMessage: null);
        });

    /// <summary>Leads home from the results of units, below which the page of their quest is still open.</summary>
    void GoHome()
    {
        OnClose();
        // A story that belongs to the runs leads home by itself.
        if (!SceneChanger.Instance.IsChanging) SceneChanger.Instance.MoveScene(SceneType.Home);
    }
}
