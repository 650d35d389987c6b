namespace kvo.database;

/// <summary>A story of a unit, and the conditions that unlock it.</summary>
public sealed class UnitStoryData : StoryData
{
    public string requireItemCategory = "";
    public string requireItemName = "";
    public int unlockLevel;
    public int shopId; // sells the item

    public int UnitCardId => int.Parse(story_id);
    public bool IsUnlockLevel => unlockLevel != 0;
    public bool IsRequestItem => requireItemCategory != "";

    public bool IsOverLevel(int currentLevel) => unlockLevel == 0 || currentLevel >= unlockLevel;
}
