namespace kvo.battle;

/// <summary>One use of a talent. Talents of the map have neither owner nor guest.</summary>
/// <param name="Owner">The fighter to whom the talent belongs.</param>
/// <param name="Guest">The other fighter of the event: who is hit, who hits, or who is healed.</param>
/// <param name="Option">Values that talents can read and change for the caller.</param>
public readonly record struct TalentCall(
    GameSystem Battle, BattleObject? Owner = null, BattleObject? Guest = null, TalentOption? Option = null);
