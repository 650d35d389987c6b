namespace kvo.battle;

/// <summary>Something that happens at a certain time of its entry.</summary>
/// <param name="EventId">The row of the battle events that describes it.</param>
/// <param name="Timing">In steps, from the time at which the entry begins to count.</param>
/// <param name="JustFlag">Whether it is tried only once. Otherwise it is tried until it takes effect, or until
/// everybody has come.</param>
/// <param name="AbilityParams">Numbers that replace those of the row, for each of its talents.</param>
public sealed record cBattleEventData1(
    int EventId, int Timing, bool JustFlag, IReadOnlyList<oAbilityParam1> AbilityParams)
{
    public Ability CreateAbility(BattleTables tables) =>
        Ability.Create(
            tables.BattleEventTable.GetData(EventId)!, AbilityParams, Trigger.BattleEvent, eSimultaneousPattern.Single);
}
