namespace kvo.battle;

/// <summary>Whom an attack hits, how often and with what.</summary>
public sealed partial class AttackData;
