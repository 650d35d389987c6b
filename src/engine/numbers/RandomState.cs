namespace kvo.engine.numbers;

/// <summary>The state of a <see cref="RandomGenerator"/>: 128 bits that determine all its later numbers.</summary>
public readonly record struct RandomState(uint A, uint B, uint C, uint D);
