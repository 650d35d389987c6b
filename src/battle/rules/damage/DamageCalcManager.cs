namespace kvo.battle;

/// <summary>Hits that wait to be worked out, in the order in which they were struck.</summary>
public sealed partial class DamageCalcManager(GameSystem battle)
{
    GameSystem Battle => battle;

    /// <summary>How the hit falls that is being worked out; none in between. Conditions of talents ask for it.</summary>
    public eDamageCalcType NextHitType { get; internal set; }

    public void Add(DamageCalculator? hit) => throw new NotImplementedException();

    public void Action() => throw new NotImplementedException();

    /// <summary>Only hits that are due at once: delays don't count on while the clock stands still.</summary>
    public void HeldAction() => throw new NotImplementedException();
}
