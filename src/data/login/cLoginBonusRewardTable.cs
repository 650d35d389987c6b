/*
 * Fixes the generic reward table to cReward, for use in cLoginBonusCell.
 */
namespace kvo.database;

public sealed class cLoginBonusRewardTable : cRewardTableBase<cReward>;
