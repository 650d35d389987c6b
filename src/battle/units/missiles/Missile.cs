namespace kvo.battle;

/// <summary>A shot on its way.</summary>
public abstract partial class Missile;
