namespace kvo.client.quest;

/// <summary>
/// The book of stories: a character on the left, and the character's stories on the right.
/// <para><c>.Units.cs</c> and <c>.Islanders.cs</c> list the characters.</para>
/// </summary>
public sealed partial class StoryPageStateCharacter : StoryPageStateBase<StoryPageStateData>
{
    [Template] cToggleButtonGroup m_toggleButtonGroup = null!;
    [Template] cAttentionToggleButton m_unitTab = null!;
    [Template] cAttentionToggleButton m_npcTab = null!;
    [Template] HomeSummonIconController m_characterScrollView = null!;
    [Template] StoryScrollView m_storyScrollView = null!;
    [Template] Button m_profileButton = null!;
    [Template] Button m_statusButton = null!;
    [Template] StoryChapterScrollView m_storyPageMain = null!;
    [Template] SceneObject m_mainPicture = null!;
    [Template] ToastFastObject m_fastToast = null!;

    /// <summary>The character that was selected last on each tab.</summary>
    readonly Dictionary<StoryStateType.MainState, int> m_selectCharacterId = [];

    /// <summary>Opens the profile of a unit.</summary>
    public Action<cIconKeysDataUnit> OnProfileAction { get; set; } = static _ => { };

    public override void Setup(StoryPageStateData data)
    {
        base.Setup(data);
        m_fastToast.Init();
        m_toggleButtonGroup.SetPressEvent(SelectTab);
        m_toggleButtonGroup.SetEnable((int)StoryStateType.MainState.Other,
            UserData.Instance.StoryState.GetUnlockedStories(eStoryCategory.Other).Any(), eMessage.STORY_NO_ISLANDER);
        m_characterScrollView.Setup(eHomeScrollViewType.Normal,
            SearchContextFactory.CreatePictureUnitSearchContext());
        m_storyScrollView.ReSetupAction = ShowTab;
        if (data.StoryTargetId != 0) m_selectCharacterId[data.Category] = data.StoryTargetId;
        AddOnEnableFunction(ShowTab);
    }

    void SelectTab(int tab)
    {
        StateData.Category = (StoryStateType.MainState)tab;
        ShowTab();
        // The tabs share one list, which the player may have scrolled on another one.
        if (m_characterScrollView.IconKeysDatas.FirstOrDefault(static icon => icon.Selected) is { } selected)
            m_characterScrollView.ScrollIntoView(selected);
    }

    /// <summary>
    /// Updates the tab, because stories may have been read and units may have grown on a page above this one.
    /// </summary>
    void ShowTab()
    {
        if (!IsAlive) return;

        var tab = StateData.Category;
        bool isUnit = tab == StoryStateType.MainState.Unit, isMain = tab == StoryStateType.MainState.Main;
        m_toggleButtonGroup.Select((int)tab);
        m_unitTab.SetAttention(StoryDataBase.Instance.AnyCanAcceptanceUnitStory());
        m_npcTab.SetAttention(StoryDataBase.Instance.AnyCanAcceptanceNpcStory());
        m_profileButton.Object.IsActive = m_statusButton.Object.IsActive = isUnit;
        m_storyScrollView.Object.IsActive = !isMain;
        m_mainPicture.IsActive = m_storyPageMain.Object.IsActive = isMain;
        if (isUnit) ShowUnits();
        else if (isMain) ShowMainStory();
        else ShowIslanders();
    }

    void ShowMainStory()
    {
        m_characterScrollView.SetActive(false);
        SetupStandUnit(Guide.ResourceId, CharacterType.DrawIllust.Normal);
        m_storyPageMain.Setup();
    }

    void ShowCharacters(HomeSummonIconController.AddInfo characters)
    {
        m_characterScrollView.SetData(characters);
        m_characterScrollView.SetActive(true);
    }

    /// <summary>Returns the character to select: the last one, or else the first of the list.</summary>
    T? FindFirst<T>(Func<T, int> id) where T : cIconKeysData
    {
        var shown = m_characterScrollView.GetSelectableIcons<T>().ToList();
        int wanted = m_selectCharacterId.GetValueOrDefault(StateData.Category);
        return shown.Find(icon => id(icon) == wanted) ?? shown.FirstOrDefault();
    }

    void Choose(cIconKeysData icon, int id, int resourceId, IEnumerable<StoryChain> stories)
    {
        m_selectCharacterId[StateData.Category] = id;
        m_characterScrollView.SelectIcon(icon);
        m_storyScrollView.CreateStoryContent(stories);
        SetupStandUnit(resourceId, CharacterType.DrawIllust.Normal);
    }

    void ChooseNobody()
    {
        m_storyScrollView.CreateStoryContent([]);
        DeleteStandUnit();
    }
}
