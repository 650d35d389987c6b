namespace kvo.battle;

/// <summary>A unit's strongest skill.</summary>
public sealed partial class SpecialSkill(cSkillData data, PlayerData ownerPlayerData) : Skill(data, ownerPlayerData);
