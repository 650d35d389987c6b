namespace kvo.battle;

/// <summary>What a talent does. There is one class for each kind.</summary>
public abstract partial class TalentAction;
