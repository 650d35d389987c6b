namespace kvo.client.quest;

/// <summary>The buttons in the window of a quest.</summary>
public sealed partial class cQuestMapDetail
{
    [Template] Button m_sortieButton = null!;
    [Template] Button m_delegationButton = null!;
    [Template] Button m_scenarioButton = null!;
    [Template] SceneObject m_shiftButtonRoot = null!;
    [Template] TextLabel m_delegationNotPossTicketText = null!;

    /// <summary>Marks special quests, which can't be left to the units.</summary>
    [Template] SceneObject m_SpecialChallenge = null!;

    /// <summary>Names what the player lacks: a character whom the quest is about, or a level.</summary>
    [Template] SceneObject m_battleMember = null!;
    [Template] TextLabel m_questCharaName = null!;

    Action<QuestData, bool>? m_sortie;
    Action<QuestData>? m_delegation;
    Func<QuestData, int, QuestData?>? m_getShiftFunction;

    /// <summary>Asked whether the window may close. Without it, the window always may.</summary>
    public Func<bool>? OnCloseFunc { get; set; }

    /// <summary>
    /// Whether the player came from a unit's page to find equipment here. The arrows to other quests are hidden then.
    /// </summary>
    static bool IsUnitWaiting => UserData.Instance.LoadUnitEquipTransQuest() is { AnyTransitionUnit: true };

    /// <param name="getNeighbour">Returns the quest that lies this many places further.</param>
    public void SetupShiftFunc(bool isActive, Func<QuestData, int, QuestData?> getNeighbour)
    {
        m_shiftButtonRoot.IsActive = isActive && !IsUnitWaiting;
        m_getShiftFunction = getNeighbour;
    }

    /// <summary>
    /// Shows the button that leaves the quest to the units, if the player has won the quest well enough.
    /// </summary>
    public void SetupDelegationButton(QuestData data)
    {
        m_SpecialChallenge.IsActive = data.Category == eQuestCategory.SpecialChallenge;
        string? refusal = QuestCondition.RefusalForUnits(data);
        m_delegationButton.AllowUnless(refusal);
        m_delegationNotPossTicketText.Object.IsActive = QuestCondition.MissingForUnits(data)
            is eMessage.DELEGATION_DISABLE or eMessage.QUEST_DELEGATE_NOT_POSSESS_TICKET;
        m_delegationNotPossTicketText.Text = refusal ?? "";
    }

    public void OnSortieButton(bool isPlayStory)
    {
        if (!CanClosed) return;

        base.Close();
        m_sortie?.Invoke(QuestData, isPlayStory);
    }

    public void OnDelegationButton() => m_delegation?.Invoke(QuestData);

    public void OnShiftButton(int shift)
    {
        if (m_getShiftFunction?.Invoke(QuestData, shift) is { } neighbour) Setup(neighbour);
    }

    public override void Close()
    {
        if (!CanClosed) return;

        if (IsUnitWaiting) AddFinishCloseFunction(GoBackToUnit);
        base.Close();
    }

    bool CanClosed => OnCloseFunc?.Invoke() ?? true;

    void ShowButtons(QuestData data)
    {
        string? missing = QuestCondition.Missing(data);
        bool isMissing = missing != null;
        m_battleMember.IsActive = isMissing;
        m_questCharaName.Text = missing ?? "";
        if (isMissing) m_delegationNotPossTicketText.Object.IsActive = false;
        m_sortieButton.Object.IsActive = m_delegationButton.Object.IsActive = !isMissing;
        foreach (var button in (Button[])[m_sortieButton, m_scenarioButton])
            button.AllowUnless(QuestCondition.Refusal(data));
        m_scenarioButton.Object.IsActive = !isMissing
            && data is { IsClear: true, IsStoryQuest: true, Category: not eQuestCategory.PremiumDungeon };
    }

    /// <summary>Leads back to the unit for which the player came to find equipment.</summary>
    static void GoBackToUnit()
    {
        if (UserData.Instance.LoadUnitEquipTransQuest() is not { } left) return;

        var unit = GameDataFactory.Instance.CreatePossUnitFromInvId(left.m_unitInvId);
        SceneChanger.Instance.GetNowScene().ChangeState(new UnitStateController.StateCmd(
            UnitStateController.MainState.Equipment, unit, openDetail: true, left.m_equipSlotId));
        UserData.Instance.ResetUnitEquipTransQuest();
    }

    void TutorialStepAction() => TutorialManager.Instance.PointOnWayToQuest(
        m_sortieButton, eMessage.TUTORIAL_QUEST_4_ENTER, eMessage.TUTORIAL_QUEST_5_ENTER);
}
