namespace kvo.battle;

/// <summary>Which value a buff changes, and how.</summary>
public sealed record BuffData(bool IsPlus, BuffParamData.BuffTarget Target, BuffParamData.BuffType Type);
