namespace kvo.battle;

/// <summary>Talents that were offered for an occasion and run when their moment comes.</summary>
public sealed partial class TalentExecutor;
