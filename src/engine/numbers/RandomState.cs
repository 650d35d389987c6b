namespace kvo.engine.numbers;

/// <summary>Where a <see cref="RandomGenerator"/> stands: 128 bits that fix all its later draws.</summary>
public readonly record struct RandomState(uint A, uint B, uint C, uint D);
