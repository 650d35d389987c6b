/*
 * Calculates a unit's values from its class, its card and its level. Setup takes the range from
 * the class, picks a point in it by the level, scales it by the card's percentage, and then adds
 * the unit's own abilities and its gear. The level and the highest level must be set before, and
 * SetLevel alone doesn't start a new calculation. The properties show the resulting fields or read
 * directly from the class or card what buffs don't change.
 */
namespace kvo.battle;

public partial class PlayerData
{
    /// <summary>The attack speed of all units, in percent.</summary>
    const int GenericAttackSpeed = 100;

    /// <summary>
    /// Written by Setup and changed afterwards by the buff methods, so their content depends on
    /// which of these have run.
    /// </summary>
    int m_cost, m_life, m_power, m_defense, m_magicDefense;
    int m_attackRange, m_attackSpeed, m_attackInterval, m_blockNum, m_moveSpeed;
    eSummonPointType m_additionalSummonType;

    public override int Life => m_life;
    public override int Power => m_power;
    public override int Defense => m_defense;
    public override int MagicDefense => m_magicDefense;
    public override eDamageCalcType HitType => m_jobData.hitType;
    public string hitTypeText => HitType.GetHitTypeText();
    public override int AttackRange => m_attackRange;
    /// <summary>
    /// Already contains the general 100, which EnemyData only adds in its property.
    /// </summary>
    public override int AttackSpeed => m_attackSpeed;
    public override int AttackInterval => m_attackInterval;
    public override int AttackCount => m_jobData.attackCount;
    public override int TargetNum => m_jobData.targetNum;
    public override eEngageType TargetType => m_jobData.targetType;
    public override eEngageType ReceiveType => m_baseData.receiveType;
    /// <summary>
    /// The card's own missile comes first; without a positive id the class decides.
    /// </summary>
    public override int MissileIndex => m_baseData.missileId > 0 ? m_baseData.missileId : m_jobData.missile;
    public override ExtraDefine.AttackSortConfig SortConfig => m_jobData.sortConfig;
    public override int ModeChangeId => 0;

    /// <summary>
    /// For this and the following motions the card's number is used if it has one, otherwise that
    /// of the class.
    /// </summary>
    public override int AttackMotion => GetBasePriorityNum(m_baseData.attackMotion, m_jobData.attackMotion);
    public override int AttackMotionBlock =>
        GetBasePriorityNum(m_baseData.attackMotionBlock, m_jobData.attackMotionBlock);
    public override int AttackSkillMotion =>
        GetBasePriorityNum(m_baseData.attackSkillMotion, m_jobData.attackSkillMotion);
    public override int AttackSkillMotionBlock =>
        GetBasePriorityNum(m_baseData.attackSkillMotionBlock, m_jobData.attackSkillMotionBlock);
    public override int AttackExtraMotion =>
        GetBasePriorityNum(m_baseData.attackExtraMotion, m_jobData.attackExtraMotion);

    public override int MoveSpeed => m_moveSpeed;
    public int MoveCost => m_jobData.moveCost;
    public eMoveActionType moveAction => m_baseData.moveAction;
    /// <summary>
    /// Every other action counts as moving on the ground.
    /// </summary>
    public override CharacterType.Move MoveType =>
        moveAction is eMoveActionType.Fly or eMoveActionType.FlyShoot
            ? CharacterType.Move.Fly : CharacterType.Move.Ground;
    public override eSummonPointType SummonType => m_jobData.summonType;
    public override eSummonPointType AdditionalSummonType => m_additionalSummonType;
    public override int BlockNum => m_blockNum;
    public override int NeedBlockNum => 0;
    public int BlockRange => Tables.GetDefineData(ExtraDefine.Int.Game_PlayerProp_BlockRange);

    /// <summary>The reach that is drawn on the field. Units that only block have no attack range.</summary>
    public int drawRange => AttackRange >= 0 ? AttackRange : BlockRange;

    /// <summary>The reach that screens show.</summary>
    public int DrawRange => AttackRange >= 0 ? AttackRange : ReceiveRange;

    /// <summary>How many frames have to pass before it can be sent again.</summary>
    public int ReSortieInterval => m_baseData.reSortieInterval;

    /// <summary>Calculated with single precision in this order, like on the server and in recorded battles.</summary>
    public static int CalcBaseParam(int defaultNum, int maxNum, float levelRate, int revisionNum) =>
        (int)(((maxNum - defaultNum) * levelRate + defaultNum) * revisionNum / 100f);

    /// <summary>
    /// How far the unit has grown. The level is divided by the highest one, so that even there a little is missing to
    /// the highest values.
    /// </summary>
    public static float LevelRate(int level, int maxLevel) =>
        maxLevel == 0 ? 0f : Math.Clamp((level - 1) / (float)maxLevel, 0f, 1f);

    /// <summary>
    /// A number below 1 means that the card has none: 3 and 7 give 3, but 0 and 7 give 7.
    /// </summary>
    public static int GetBasePriorityNum(int baseNum, int deriveNum) => baseNum >= 1 ? baseNum : deriveNum;

    /// <summary>Calculates all values from the level.</summary>
    protected void Setup()
    {
        // Level 26 of 50 gives (26 - 1) / 50 = 0.5, level 1 gives 0.
        float levelRate = LevelRate(Level, MaxLevel);
        m_cost = m_jobData.cost + m_baseData.cost;
        // The class has the amounts and the card only a percentage. With 100 to 1100 life, a rate
        // of 0.5 and 120 percent, the result is 600 * 120 / 100 = 720.
        m_life = CalcBaseParam(m_jobData.minLife, m_jobData.maxLife, levelRate, m_baseData.life);
        m_power = CalcBaseParam(m_jobData.minPower, m_jobData.maxPower, levelRate, m_baseData.power);
        m_defense = CalcBaseParam(m_jobData.minDefense, m_jobData.maxDefense, levelRate, m_baseData.defense);
        m_magicDefense =
            CalcBaseParam(m_jobData.minMagicDefense, m_jobData.maxMagicDefense, levelRate, m_baseData.magicDefense);
        // From here to the move speed, the values come from the class alone and don't grow with
        // the level.
        m_attackRange = m_jobData.attackRange;
        m_attackSpeed = GenericAttackSpeed + m_jobData.attackSpeed;
        m_attackInterval = m_jobData.attackInterval;
        m_blockNum = m_jobData.blockNum;
        m_moveSpeed = m_jobData.moveSpeed;
        // The starting rate comes from the rarity, with its fraction cut off; ApplyBuffParam then
        // scales it, so it must be set before the abilities are applied.
        SkillFirstWaitRate = (int)Tables.GetRarity(Rarity).skillFirstRate;
        // ApplyBuffParam starts from the present resistances. Without this reset, another Setup
        // would add the unit's own effects to those from before.
        foreach (var (type, _) in CharacterStatusResistance.Buffs) StatusResistance.Set(type, 0);
        // Must come after the values above, which it changes, and before the gear, which
        // percentages of the unit's own abilities aren't meant to include.
        ApplyStatusBuff();
        ApplyEquipment();
    }
}
