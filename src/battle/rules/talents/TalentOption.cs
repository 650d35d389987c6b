namespace kvo.battle;

/// <summary>The numbers that talents change while something is worked out, such as a blow.</summary>
public sealed partial class TalentOption;
