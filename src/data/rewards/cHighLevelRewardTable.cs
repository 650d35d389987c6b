/*
 * Lists plain cReward entries, which have a count but, unlike drops, no chance.
 */
namespace kvo.database;

public sealed class cHighLevelRewardTable : cRewardTableBase<cReward>;
