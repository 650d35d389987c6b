namespace kvo.battle;

/// <summary>Which value a buff changes, and how.</summary>
public sealed record BuffData(bool IsPlus, BuffParamData.BuffTarget Target, BuffParamData.BuffType Type);

/// <summary>Which condition a buff brings.</summary>
/// <param name="IsInvalid">It keeps the condition off.</param>
public sealed record StatusBuffData(CharacterStatus.Type Status, bool IsInvalid = false);
