namespace kvo.client.quest;

/// <summary>
/// The dishes in the window of a training. Each makes the enemies stronger, and together they make up the rank. Of
/// each kind only one can be chosen. The map is on the next page.
/// </summary>
public sealed class cTrainingEventQuestMapDetail : Component
{
    [Template] TextLabel rankText = null!;
    [Template] TextLabel maxRankText = null!;
    [Template] TextLabel rewardEventPointText = null!;

    /// <summary>Describes the effects of the chosen dishes.</summary>
    [Template] TextLabel m_chosenText = null!;
    [Template] SceneObject[] infoRoot = [];
    [Template] SceneObject[] mapRoot = [];
    [Template] SceneObject m_menuParent = null!;

    /// <summary>Copied for each dish.</summary>
    [Template] TrainingEventQuestMapDetailMenuToggle menuTogglePrefab = null!;

    readonly List<TrainingEventQuestMapDetailMenuToggle> menuToggles = [];
    TrainingEventDetailViewData viewData = null!;

    public void Setup(QuestData quest)
    {
        viewData = EventDataBase.Instance.GetTrainingEventDetailViewData(quest.Id);
        cTextUtl.SetText(maxRankText, viewData.MaxRank);
        cTextUtl.SetText(rewardEventPointText, viewData.RewardEventPoint);
        menuTogglePrefab.Object.IsActive = false;
        while (menuToggles.Count < viewData.Menus.Count) menuToggles.Add(CreateToggle(menuToggles.Count));

        var chosen = Record.Load(quest.Id);
        for (int i = 0; i < menuToggles.Count; i++)
        {
            menuToggles[i].Object.IsActive = i < viewData.Menus.Count;
            if (i >= viewData.Menus.Count) continue;

            menuToggles[i].Setup(viewData.Menus[i]);
            menuToggles[i].IsOn = chosen.Contains(viewData.Menus[i].Id);
        }
        RefreshSelectedMenus();
        ShowMenuOrMap();
    }

    public void OnSwitchMapButton()
    {
        Record.IsMapShown = !Record.IsMapShown;
        ShowMenuOrMap();
    }

    static TrainingMenuRecord Record => UserData.Instance.TrainingMenuRecord;

    /// <summary>Shows what the player saw last, because a look at the team closes this window.</summary>
    void ShowMenuOrMap()
    {
        foreach (var part in infoRoot) part.IsActive = !Record.IsMapShown;
        foreach (var part in mapRoot) part.IsActive = Record.IsMapShown;
    }

    TrainingEventQuestMapDetailMenuToggle CreateToggle(int index)
    {
        var toggle = menuTogglePrefab.Object.Copy(m_menuParent).Get<TrainingEventQuestMapDetailMenuToggle>()!;
        toggle.Initialize(isOn => OnToggleMenu(index, isOn), () => cToastTypeExpand.MakeToast(eToastType.Fast,
            cMessageExpand.GetText(
                eMessage.EVENT_TRAINING_MENU_OPEN_TERMS, viewData.Menus[index].UnlockDescription)));
        return toggle;
    }

    void OnToggleMenu(int index, bool isOn)
    {
        for (int i = 0; isOn && i < viewData.Menus.Count; i++)
            if (i != index && viewData.Menus[i].Group == viewData.Menus[index].Group) menuToggles[i].IsOn = false;
        RefreshSelectedMenus();
    }

    /// <summary>Shows the chosen dishes, and remembers them for the battle.</summary>
    void RefreshSelectedMenus()
    {
        var chosen = viewData.Menus.Where((_, index) => menuToggles[index].IsOn).ToList();
        cTextUtl.SetText(rankText, chosen.Sum(static menu => menu.Rank));
        m_chosenText.Text = string.Join('\n', chosen.Select(static menu => menu.Description));
        Record.Save(viewData.QuestId, chosen.Select(static menu => menu.Id));
    }
}
