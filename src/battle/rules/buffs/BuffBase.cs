namespace kvo.battle;

/// <summary>What makes somebody stronger or weaker for a while.</summary>
public abstract partial class BuffBase;
