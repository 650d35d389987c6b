namespace kvo.client.events;

public sealed partial class EventCharacterGrowthRewardPopup
{
    /// <param name="over">Called when the player has closed the page, or when it can't be shown.</param>
    public static void Open(IReadOnlyList<EventCharacterGrowthData> steps, Action over) =>
        WindowPageManager.Instance.OpenDialog<EventCharacterGrowthRewardPopup>(
            "UI/Event/Event_CharacterGrowthRewardPopup.prefab", page =>
        {
            page.Setup(steps);
            page.AddFinishCloseFunction(over);
        }, dropped: over);
}
