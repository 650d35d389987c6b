/*
 * Plain running totals that start at zero with each new object and only change when a caller
 * reports something. A copied character gets a fresh object through SeparateValues in
 * CharacterDataBase, so its counts start over instead of being shared with the model.
 */
namespace kvo.battle;

/// <summary>The statistics of a character in one battle.</summary>
public sealed class CharacterStatistics
{
    public int SortieCount { get; set; }
    public int KillCount { get; set; }
    public int EvacuationCount { get; set; }
    public int DeathCount { get; set; }
    public int RevivalCount { get; set; }
    public int AttackCount { get; set; }
    public int SkillCount { get; set; }

    /// <summary>How many steps it was on the field.</summary>
    public int ExistenceTime { get; set; }
    public int GivenDamage { get; set; }
    public int TakenDamage { get; set; }
    public int GivenHealing { get; set; }
    public int TakenHealing { get; set; }

    public void IncrementSortieCount() => SortieCount++;
    public void IncrementKillCount() => KillCount++;
    public void IncrementEvacuationCount() => EvacuationCount++;
    public void IncrementDeathCount() => DeathCount++;
    public void IncrementRevivalCount() => RevivalCount++;
    public void IncrementAttackCount() => AttackCount++;
    public void IncrementSkillCount() => SkillCount++;
    /// <summary>
    /// Adds a single step, so the total is right only if it is called once for each step on the
    /// field.
    /// </summary>
    public void IncrementExistenceTime() => ExistenceTime++;
    /// <summary>
    /// Adds the amount as it comes, without a lower limit: 120 and then 30 make 150.
    /// </summary>
    public void AddGivenDamage(int damage) => GivenDamage += damage;
    public void AddTakenDamage(int damage) => TakenDamage += damage;
    public void AddGivenHealing(int healing) => GivenHealing += healing;
    public void AddTakenHealing(int healing) => TakenHealing += healing;
}
