namespace kvo.battle;

/// <summary>
/// One use of a talent. Talents of the map have neither owner nor guest.
/// </summary>
/// <param name="Owner">Whose talent it is.</param>
/// <param name="Guest">The other one: who is hit, who hits, who is healed.</param>
/// <param name="Option">Where actions read and leave numbers for whoever asked them.</param>
public readonly record struct TalentCall(
    GameSystem Battle, BattleObject? Owner, BattleObject? Guest, TalentOption? Option);
