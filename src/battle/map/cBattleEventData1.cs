namespace kvo.battle;

/// <summary>Something that happens at a time of its entry.</summary>
/// <param name="EventId">The row of the battle events that tells what.</param>
/// <param name="Timing">Steps after the entry's time zero.</param>
/// <param name="JustFlag">It is tried once; otherwise again and again until it takes effect.</param>
/// <param name="AbilityParams">Numbers in place of the row's own, for each of its talents.</param>
public sealed record cBattleEventData1(
    int EventId, int Timing, bool JustFlag, IReadOnlyList<oAbilityParam1> AbilityParams)
{
    public Ability CreateAbility(BattleTables tables) =>
        Ability.Create(
            tables.BattleEventTable.GetData(EventId)!, AbilityParams, Trigger.BattleEvent, eSimultaneousPattern.Single);
}
