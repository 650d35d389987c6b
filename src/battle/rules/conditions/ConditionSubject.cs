namespace kvo.battle;

/// <summary>
/// What a condition is checked for. Outside of battles, for example for the texts of menus, there are only records.
/// </summary>
readonly record struct ConditionSubject(
    GameSystem? Battle, BattleObject? Target, CharacterDataBase? Data, BattleObject? Owner,
    CharacterDataBase? OwnerData);
