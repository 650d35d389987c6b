namespace kvo.client.events;

/// <summary>The button on a festival's background that explains how its unit grows.</summary>
public sealed class EventBackCharacterGrowth : EventBackBase
{
    public void OnRewardCheck() => WindowPageManager.Instance.OpenDialog<EventCharacterGrowthListPopup>(
        "UI/Event/Event_CharacterGrowthListPopup.prefab", page => page.Setup(EventId, ChapterId), onlyOnce: true);
}
