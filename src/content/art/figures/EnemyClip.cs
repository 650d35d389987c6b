/*
 * Carries an enemy's movement to EnemyMotion, which needs at least one key and rising frames.
 */
namespace kvo.content.art.figures;

public sealed record EnemyClip(string Name, int Length, IReadOnlyList<EnemyKey> Keys);
