namespace kvo.battle;

/// <summary>A buff of a value, and how strong it is.</summary>
public sealed record BuffParam(BuffData Data, BuffParamData.BuffTiming Timing, int Value);
