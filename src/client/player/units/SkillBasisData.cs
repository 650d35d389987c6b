/*
 * Pairs a skill's level with whether it is unlocked.
 */
namespace kvo.client.player;

public sealed class SkillBasisData(int level, bool unlocked)
{
    public int Level { get; set; } = level;
    public bool Unlocked { get; set; } = unlocked;
}
