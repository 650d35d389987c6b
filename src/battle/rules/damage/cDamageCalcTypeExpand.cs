/*
 * Turns a hit type into its Japanese label and sorts it as attack or healing.
 */
namespace kvo.battle;

/// <summary>The properties of each type of hit.</summary>
public static class cDamageCalcTypeExpand
{
    /// <summary>
    /// None and unlisted values give an empty text.
    /// </summary>
    public static string GetHitTypeText(this eDamageCalcType type) => type switch
    {
        eDamageCalcType.Physical => "物理",
        eDamageCalcType.Magic => "魔法",
        eDamageCalcType.Ignore => "貫通",
        eDamageCalcType.Heal => "回復",
        _ => "",
    };

    /// <summary>
    /// Everything except Heal counts, even None.
    /// </summary>
    public static bool IsAttack(this eDamageCalcType type) => type != eDamageCalcType.Heal;
    public static bool IsHealing(this eDamageCalcType type) => type == eDamageCalcType.Heal;
}
