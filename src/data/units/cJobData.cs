namespace kvo.database;

/// <summary>One class of a unit. Its number is the card's <see cref="cUnitCard.classId"/> plus the rank.</summary>
public sealed class cJobData : DataRow
{
    public string name = "";
    public int ability;
    public int cost;
    public eSummonPointType summonType;
    public eDamageCalcType hitType;

    // The values at the lowest and the highest level. The card's own values are percentages of these.
    public int minLife;
    public int maxLife;
    public int minPower;
    public int maxPower;
    public int minDefense;
    public int maxDefense;
    public int minMagicDefense;
    public int maxMagicDefense;

    public int attackRange = -1;
    public int targetNum = 1;
    public int blockNum;
    public int attackSpeed;
    public int attackInterval; // frames
    public int attackCount = 1;
    public eEngageType targetType;
    public int missile;
    public int effect = -1;
    public int moveCost = 5;
    public int moveSpeed;
    public ExtraDefine.AttackSortConfig sortConfig;
    public int attackMotion = -1;
    public int attackMotionBlock = -1;
    public int attackSkillMotion = -1;
    public int attackSkillMotionBlock = -1;
    public int attackExtraMotion = -1;
    public int equipmentPattern;
    public int system_id = -1; // the same for all ranks of a job
}
