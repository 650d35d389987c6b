namespace kvo.battle;

/// <summary>
/// What a condition is asked about. Outside battles, as for the texts of menus, there are only records.
/// </summary>
readonly record struct ConditionSubject(
    GameSystem? Battle, BattleObject? Target, CharacterDataBase? Data, BattleObject? Owner,
    CharacterDataBase? OwnerData);
