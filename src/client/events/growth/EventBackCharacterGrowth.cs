using System.Collections;

namespace kvo.client.events;

/// <summary>The button on a festival's background that explains how its unit grows.</summary>
public sealed class EventBackCharacterGrowth : EventBackBase
{
    /// <summary>Where the festival takes place, unless it is at the shore.</summary>
    [Template] Sprite? m_place = null;

    bool m_isGrowing;

    public void OnRewardCheck()
    {
        if (!m_isGrowing) StartRoutine(ShowSteps());
    }

    /// <summary>
    /// The unit usually grows after a battle. If the game was closed on the results, it does so before the list calls
    /// the steps reached.
    /// </summary>
    IEnumerator ShowSteps()
    {
        m_isGrowing = true;
        try
        {
            yield return FestivalGrowth.Show(
                EventDataBase.Instance.GetEventData(EventId), WindowPageController.ParentType.Main);
        }
        finally { m_isGrowing = false; }
        WindowPageManager.Instance.OpenDialog<EventCharacterGrowthListPopup>(
            "UI/Event/Event_CharacterGrowthListPopup.prefab", page => page.Setup(EventId, ChapterId, m_place),
            onlyOnce: true);
    }
}
