/*
 * Lists delegate rewards with their chances, as a type of its own beside the clear and drop
 * tables.
 */
namespace kvo.database;

public sealed class cDelegateRewardTable : cRewardTableBase<cProbabilityReward>;
