namespace kvo.database;

/// <summary>A story that can be read, and the next one of its chain.</summary>
public class StoryData : DataRow
{
    public int story_category; // eStoryCategory
    public string story_id = ""; // its quest or unit
    public string title = "";
    public string chapter_name = ""; // the book that holds the scenario
    public string scenario_name = "";
    public int next_id; // 0: the last one
    public int next_view_id;
    public int view_priority;
    public bool restricted;
    public bool always;
    public cRewardTable rewardtable = new();

    public bool IsRewardItem => rewardtable.Rewards.Any(reward => reward.Count > 0);
}
