/*
 * Describes a mission with its condition, goal, period and rewards. Count and GetConditionCounter
 * both test IsEndlessRecord and replace the raw number by 1 for that condition, so progress must
 * be read through the pair and a change to one must be matched in the other.
 */
namespace kvo.database;

public sealed class cMissionData : DataRow
{
    public string text = "";
    public int category; // eMissionType
    public int category_collective;
    public int condition; // MissionConditionType, or one that the server counts
    public string target = "";
    public int count = -1;
    public string counterName = "";
    public int loop;
    public int disclosureMission = -1;
    public string startDate = "";
    public string endDate = "";
    public int transition = (int)TransitionCategory.QuestEvent;
    public cRewardTable rewardtable = new();
    public bool sendInbox;
    public string sendInboxMessage = "";
    public int add_action_type; // eMissionAddActionType
    public string add_action_key = ""; // the category of the story
    public string add_action_value = ""; // and its id
    public int sort_priority;

    public int Index => id;
    public string Text => text;
    public string Target => target;
    public int Category => category;
    public int Condition => condition;
    public string EndDate => endDate;
    public int Transition => transition;
    public int SortPriority => sort_priority;
    public IReadOnlyList<cReward> Rewards => rewardtable.Rewards;

    /// <summary>For the record of a battle without end, the goal is 1: it is either reached or not.</summary>
    public int Count => IsEndlessRecord ? 1 : count;

    /// <summary>
    /// The category goes in as its number: category 3 with counterName "clear" gives "3.clear".
    /// Without a name the result is empty rather than "3.".
    /// </summary>
    public string CounterFullName => counterName == "" ? "" : $"{category}.{counterName}";
    public bool IsCategoryCollectiveData => category_collective != 0;
    public bool IsPlayRewardStory => add_action_type == (int)eMissionAddActionType.PLAY_REWARD_STORY;

    bool IsEndlessRecord => condition == (int)MissionConditionType.EndlessChallengeBestSubjugation;

    public int GetConditionCounter(int counter) => IsEndlessRecord ? 1 : counter;

    /// <summary>
    /// An id of 0 matches the missions without a page, since 0 is the value that
    /// IsCategoryCollectiveData treats as none.
    /// </summary>
    public bool IsMathCategoryCollective(int id) => category_collective == id;
}
