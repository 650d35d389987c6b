namespace kvo.database;

/// <summary>A story of a character who isn't a unit.</summary>
public sealed class OtherStoryData : StoryData
{
    public int unit_card_id; // whose picture stands for them
    public int unlock_condition_type;
    public string unlock_condition_value = "";

    public int StoryId => int.Parse(story_id);
}
