/*
 * Lists clear rewards as cProbabilityReward, so each has a normal chance and perhaps one for the
 * first victory.
 */
namespace kvo.database;

public sealed class cClearRewardTable : cRewardTableBase<cProbabilityReward>;
