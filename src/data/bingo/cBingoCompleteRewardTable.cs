/*
 * Holds the rewards that each cBingoData carries for its campaign.
 */
namespace kvo.database;

public sealed class cBingoCompleteRewardTable : cRewardTableBase<cReward>;
