namespace kvo.battle;

/// <summary>The value that a kind of buff changes, and how.</summary>
public sealed record BuffData(bool IsPlus, BuffParamData.BuffTarget Target, BuffParamData.BuffType Type);

/// <summary>The condition of a kind of buff.</summary>
/// <param name="IsInvalid">Whether it makes immune to the condition instead.</param>
public sealed record StatusBuffData(CharacterStatus.Type Status, bool IsInvalid = false);
