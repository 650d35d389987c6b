namespace kvo.battle;

/// <summary>A gauge that blows fill until its owner goes down.</summary>
public sealed partial class DownData;
