/*
 * Hands its talents to the target's AddGiveTalent whenever Action runs; a null target is skipped.
 */
namespace kvo.battle;

/// <summary>A buff that lends talents.</summary>
public sealed class BuffTalent(IReadOnlyList<Talent> talents, int terminalTime) : BuffBase(terminalTime)
{
    public override void Action(BattleObject? target, BuffParamData param) => target?.AddGiveTalent(talents);
}
