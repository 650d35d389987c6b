/*
 * Holds the rewards that belong to a single cBingoLine.
 */
namespace kvo.database;

public sealed class cBingoLineRewardTable : cRewardTableBase<cReward>;
