namespace kvo.battle;

/// <summary>A unit's strongest skill.</summary>
public sealed class SpecialSkill(cSkillData data, PlayerData ownerPlayerData) : Skill(data, ownerPlayerData);
