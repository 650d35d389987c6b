using kvo.api;

namespace kvo.client.units;

/// <summary>
/// Shows the player's decks, one at a time, and lets the player change them. Each change is sent at once. A page puts
/// the part "kit/deck.view" into its template and calls <see cref="Setup"/>.
/// <para><c>.Edit.cs</c> changes a whole deck, <c>.Units.cs</c> shows its units.</para>
/// </summary>
public sealed partial class HomeDeckViewController : Component, IDeckView
{
    /// <summary>Copied for each deck's tab.</summary>
    [Template] cToggleButton m_tabOrigin = null!;
    [Template] cToggleButtonGroup m_toggleGroup = null!;

    /// <summary>How many tabs are shown at a time.</summary>
    [Template] int m_tabMax = 1;

    readonly Dictionary<int, cToggleButton> m_category = [];
    cDeckViewStateData m_stateData = new();
    int m_selectDeckId;

    /// <summary>The group of tabs that is shown.</summary>
    int m_counter;

    DeckData Deck => UserData.Instance.GetFormationData().GetDeckData(m_selectDeckId);

    void IDeckView.Setup(QuestData quest)
    {
        m_friendRoot.IsActive = true;
        bool isAlone = quest.Category is eQuestCategory.BossChallenge or eQuestCategory.SpecialChallenge;
        m_friend.Empty.AllowUnless(isAlone ? eMessage.TEAM_NO_RENTAL : null);
        m_friendInvitation.IsActive = !isAlone;
        m_friendRefusal.IsActive = isAlone;
        Setup(new cDeckViewStateData());
    }

    /// <summary>Called once by the page.</summary>
    public void Setup(cDeckViewStateData stateData)
    {
        Friends.UnselectFriend();
        m_stateData = stateData;
        m_selectDeckId = FormationData.ChosenNumber;
        m_toggleGroup.SetPressEvent(SelectTeamTab);
        BindSlots();
        BindFriend();
        for (int number = 1; number <= WireLimits.Decks; number++) AddTab(number);
        m_tabOrigin.Object.IsActive = false;
        SelectDeck();
    }

    /// <summary>Shows the next tabs, and the first ones again after the last.</summary>
    public void OnCountButton() => ShowTabs((m_counter + 1) % (m_category.Count / m_tabMax));

    /// <summary>Points a new player to the empty place, and to the next quest when there is a unit in it.</summary>
    public void TutorialStepAction()
    {
        var tutorial = TutorialManager.Instance;
        if (tutorial.CurrentTutorialStep == eTutorialStep.Trans_Deck)
            tutorial.SetupTutorial(m_slots[tutorial.TUTORIAL_DECK_SLOT].Empty, eMessage.TUTORIAL_DECK_SLOT);
        if (tutorial.CurrentTutorialStep == eTutorialStep.Trans_Quest5)
            tutorial.FooterAttractCover(eHomeStateData.Quest, eMessage.TUTORIAL_QUEST_5_FOOTER);
    }

    void AddTab(int number)
    {
        var tab = m_tabOrigin.Object.Copy().Get<cToggleButton>()!;
        tab.Object.IsActive = true;
        tab.SetText(UserData.Instance.GetFormationData().GetDeckData(number).DeckName);
        m_toggleGroup.Add(tab, number, asChild: true);
        m_category[number] = tab;
    }

    void ShowTabs(int page)
    {
        m_counter = page;
        foreach (var (number, tab) in m_category) tab.Object.IsActive = (number - 1) / m_tabMax == page;
    }

    /// <summary>
    /// Shows the deck as it is now, and its tab even if the player has turned to other tabs. Does nothing if this page
    /// has gone before the one that was in front of it.
    /// </summary>
    void SelectDeck()
    {
        if (!IsAlive) return;

        ShowTabs((m_selectDeckId - 1) / m_tabMax);
        m_toggleGroup.Select(m_selectDeckId);
        ShowDeck();
    }

    void SelectTeamTab(int number)
    {
        m_selectDeckId = number;
        FormationData.ChosenNumber = number;
        ReturnBorrowedDuplicate(Deck);
        ShowDeck();
    }
}
