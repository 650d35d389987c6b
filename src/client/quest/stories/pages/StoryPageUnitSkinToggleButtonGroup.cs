/*
 * Keeps the chosen look and reports taps through two callbacks. Setup fills the fixed icons and
 * then selects the look the unit wears, so a callback already runs during Setup.
 */
namespace kvo.client.quest;

/// <summary>The looks of a unit, one below the other. Only those that the player has can be selected.</summary>
public sealed class StoryPageUnitSkinToggleButtonGroup : Component
{
    [Template] StoryPageUnitSkinIcon[] icons = [];

    Action<int> onSelectSkin = static _ => { };
    Action<int> onSelectUnavailableSkin = static _ => { };

    public int CurrentIndex { get; private set; }

    public void Setup(StoryPageStateDetailData data, Action<int> onSelectSkin, Action<int> onSelectUnavailableSkin)
    {
        (this.onSelectSkin, this.onSelectUnavailableSkin) = (onSelectSkin, onSelectUnavailableSkin);
        int count = Math.Min(icons.Length, data.Skins.Count);
        for (int i = 0; i < icons.Length; i++)
        {
            icons[i].Object.IsActive = i < count;
            if (i >= count) continue;

            // Each click needs its own copy; the loop variable is shared and would end as
            // icons.Length.
            int index = i;
            icons[i].Setup(data.Skins[i], data.PlayerData, () => Select(index));
        }
        Select(data.Skins.ToList().FindIndex(skin => skin.ResourceId == data.PlayerData.ResourceId));
    }

    public void Select(int index)
    {
        // Also catches the -1 from FindIndex when the worn look isn't listed.
        if (index < 0 || index >= icons.Length) index = 0;
        bool isAvailable = icons[index].IsAvailable;
        // Tapping a missing look 2 while 0 is chosen leaves the frame on 0, but passes 2 to the
        // callback.
        if (isAvailable) CurrentIndex = index;
        for (int i = 0; i < icons.Length; i++) icons[i].SelectFrame(i == CurrentIndex);
        (isAvailable ? onSelectSkin : onSelectUnavailableSkin)(index);
    }
}
