/*
 * Adds to cCharacterBase the combat values of an enemy, as plain fields without methods. Range,
 * speed, interval and targeting stand here directly, while for units the same fields belong to the
 * class row in cJobData. Fields without an initializer start at zero, so moveType is None until
 * the data sets it.
 */
namespace kvo.database;

/// <summary>An enemy. A quest can make all of its values stronger or weaker.</summary>
public sealed class cEnemyData : cCharacterBase
{
    /// <summary>
    /// Declared separately here and in cUnitCard, so code that only holds a cCharacterBase can't
    /// read it.
    /// </summary>
    public int god;
    public int attackRange = -1;
    public int targetNum;
    public int attackSpeed = 100;
    public int attackInterval; // frames
    public ExtraDefine.AttackSortConfig sortConfig;
    public eEngageType targetType;
    public int missile;
    public CharacterType.Move moveType;
    public eDamageCalcType hitType;
    public int moveSpeed;
    /// <summary>
    /// Being in hundredths, 250 stands for 2.5; divide before adding it to a position.
    /// </summary>
    public int uiOffset; // hundredths
    public int earnCost = 1;
    public int attackCount = 1;
    public int helpWindowId;
    public bool isUninvolved;
    public int modeChangeId;

    // The resistances, in percent.
    public int stunResistance;
    public int petrifactionResistance;
    public int poisonResistance;
    public int blowOffResistance;
    public int knockBackResistance;
    public int baseStatusResistance;
    public int moveSpeedResistance;
    public int attackSpeedResistance;
    public int attackIntervalResistance;
}
