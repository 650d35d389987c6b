/*
 * Builds one banner for each story when the page is created, and afterwards only shows, hides and
 * reorders them. The year tab, sort button and filter button hold the current choice, and a press
 * on any of them leads to UpdateSortFilter. A visit stores that choice in the user data, where
 * OnCreate finds it again, and then changes the state through the manager from SetupStateManager.
 */
using kvo.scene;

namespace kvo.client.quest;

/// <summary>
/// Old festivals, which can still be played. The player chooses the year, the order, and whether completed ones are
/// shown.
/// </summary>
public sealed class cQuestStatePageSubStory : cQuestStatePageBase
{
    [Template] StandingPicture unitViewer = null!;

    /// <summary>The ids of its buttons are the years.</summary>
    [Template] cToggleButtonGroup yearTab = null!;
    [Template] int m_firstYear;
    [Template] cToggleButton filterButton = null!;
    [Template] cToggleButton sortButton = null!;

    /// <summary>Holds the photographs.</summary>
    [Template] SceneObject m_content = null!;
    [Template] SubStoryBanner bannerPrefab = null!;

    /// <summary>Says that no festival of the year is left to show.</summary>
    [Template] SceneObject m_empty = null!;

    readonly List<SubStoryBanner> banners = [];
    WindowStateManager? stateManager;

    public override void SetupStateManager(WindowStateManager stateManager) => this.stateManager = stateManager;

    protected override void OnCreate()
    {
        bannerPrefab.Object.IsActive = false;
        foreach (var story in EventDataBase.Instance.GetSubStoryDataTable().table)
        {
            var banner = bannerPrefab.Object.Copy(m_content).Get<SubStoryBanner>()!;
            banner.Setup(story, Visit);
            banners.Add(banner);
        }
        AddStartOpenFunction(() => CreateUnitStandingPicture(Guide.ResourceId, unitViewer));
        var choice = UserData.Instance.SubStoryChoice;
        // The stored choice goes into the controls before the handlers are attached; the call at
        // the end then arranges the list once.
        yearTab.Select(choice.Year ?? m_firstYear);
        sortButton.SetState(choice.IsOldestFirst);
        filterButton.SetState(choice.HidesCompleted);
        yearTab.SetPressEvent(UpdateSortFilter);
        sortButton.SetPressEvent((_, _) => UpdateSortFilter(yearTab.GetSelectButtonNumber));
        filterButton.SetPressEvent((_, _) => UpdateSortFilter(yearTab.GetSelectButtonNumber));
        UpdateSortFilter(yearTab.GetSelectButtonNumber);
    }

    void UpdateSortFilter(int year)
    {
        // Both sorts are stable, so banners with equal dates keep the order of the table in either
        // direction.
        var ordered = sortButton.ButtonState
            ? banners.OrderBy(static banner => banner.EventDate)
            : banners.OrderByDescending(static banner => banner.EventDate);
        foreach (var banner in ordered)
        {
            banner.Object.IsActive =
                banner.EventDate.Year == year && !(filterButton.ButtonState && banner.IsCompleted);
            // Hidden banners are moved too. Each goes to the last index and pushes the earlier
            // ones forward: with three alone in the parent, all are sent to 2, and the first ends
            // at 0.
            banner.Object.SiblingIndex = banners.Count - 1;
        }
        m_empty.IsActive = !banners.Exists(static banner => banner.Object.IsActive);
    }

    void Visit(cEventData festival)
    {
        // Stored before the state changes, while the controls can still be read.
        UserData.Instance.SubStoryChoice.Keep(
            yearTab.GetSelectButtonNumber, sortButton.ButtonState, filterButton.ButtonState);
        // When no command can be built for the tag, the page stays open.
        if (StateCommandBuilder.BuildStateCommand(
            TransitionCategory.QuestEvent, new StateCommandFactory(), festival.tag) is { } command)
            stateManager?.ChangeState(command);
    }
}
