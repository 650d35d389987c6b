/*
 * Lists drop rewards, each with its own chance, through the list inherited from cRewardTableBase.
 */
namespace kvo.database;

public sealed class cDropRewardTable : cRewardTableBase<cProbabilityReward>;
