/*
 * Joins an enemy's table row with the values that hold for one battle. The constructor copies the
 * numbers that can change into fields and scales four of them by the stage's percentage; the buff
 * methods then change these fields. The properties show the fields as they are at that moment,
 * read what never changes from m_baseData, or return constants for things that only units have,
 * such as a class. Whoever reads a value before the buffs are applied gets the lower or higher one
 * from before.
 */
namespace kvo.battle;

/// <summary>An enemy with the strength that its stage asks for.</summary>
public sealed partial class EnemyData : CharacterData<cEnemyData>
{
    /// <summary>
    /// Own copies of the row's numbers, so that buffs change this enemy and not the table row.
    /// </summary>
    int m_life, m_power, m_defense, m_magicDefense;
    int m_attackRange, m_attackSpeed, m_attackInterval, m_attackCount, m_targetNum, m_moveSpeed;

    /// <param name="statusRevision">Percent.</param>
    public EnemyData(BattleTables tables, cEnemyData enemyData, int statusRevision) : base(tables, enemyData)
    {
        StatusRevision = statusRevision;
        // Only these four follow the percentage; ranges, speeds and counts are the same at every
        // strength. The calculation uses whole numbers and drops the fraction: 333 at 150 percent
        // gives 499.
        m_life = enemyData.life * statusRevision / 100;
        m_power = enemyData.power * statusRevision / 100;
        m_defense = enemyData.defense * statusRevision / 100;
        m_magicDefense = enemyData.magicDefense * statusRevision / 100;
        m_attackRange = enemyData.attackRange;
        m_attackInterval = enemyData.attackInterval;
        m_attackCount = enemyData.attackCount;
        m_attackSpeed = enemyData.attackSpeed;
        m_targetNum = enemyData.targetNum;
        m_moveSpeed = enemyData.moveSpeed;

        // The row fills nine of the twelve kinds. StunTerminal, PetrifactionTerminal and
        // PoisonDamage aren't set here.
        StatusResistance.Set(CharacterStatusResistance.Type.Stun, enemyData.stunResistance);
        StatusResistance.Set(CharacterStatusResistance.Type.Petrifaction, enemyData.petrifactionResistance);
        StatusResistance.Set(CharacterStatusResistance.Type.Poison, enemyData.poisonResistance);
        StatusResistance.Set(CharacterStatusResistance.Type.BlowOff, enemyData.blowOffResistance);
        StatusResistance.Set(CharacterStatusResistance.Type.KnockBack, enemyData.knockBackResistance);
        StatusResistance.Set(CharacterStatusResistance.Type.BaseStatus, enemyData.baseStatusResistance);
        StatusResistance.Set(CharacterStatusResistance.Type.MoveSpeed, enemyData.moveSpeedResistance);
        StatusResistance.Set(CharacterStatusResistance.Type.AttackSpeed, enemyData.attackSpeedResistance);
        StatusResistance.Set(CharacterStatusResistance.Type.AttackInterval, enemyData.attackIntervalResistance);
    }

    /// <summary>
    /// Kept as it was passed in; buffs don't change it.
    /// </summary>
    public int StatusRevision { get; }

    /// <summary>The place of its gauges.</summary>
    public Vector2 UiOffset => new(0f, m_baseData.uiOffset / 100f);
    public int HelpWindowId => m_baseData.helpWindowId;
    public bool IsUninvolved => m_baseData.isUninvolved;

    public override eBattleObjectType ObjectType => eBattleObjectType.Enemy;
    public override int ClassId => 0;
    /// <summary>
    /// Enemies have no rarity of their own. They use the id of the table's row for Unknown, or 0 if
    /// there is no such row.
    /// </summary>
    public override int Rarity =>
        Tables.RarityTable.table.FirstOrDefault(
            static row => row.idName == nameof(CharacterType.RarityType.Unknown))?.id ?? 0;
    /// <summary>
    /// Enemies don't grow by levels; their strength comes from StatusRevision.
    /// </summary>
    public override int Level => 0;
    public override int MaxLevel => 1;
    public override CharacterType.DrawIllust PictureDrawIllust => CharacterType.DrawIllust.Normal;
    public override CharacterType.DrawIllust SdCharaDrawIllust => CharacterType.DrawIllust.Normal;
    public override CharacterType.DrawIllust IconDrawIllust => CharacterType.DrawIllust.Normal;

    public override int Life => m_life;
    public override int Power => m_power;
    public override int Defense => m_defense;
    public override int MagicDefense => m_magicDefense;
    public override eDamageCalcType HitType => m_baseData.hitType;
    public override int AttackRange => m_attackRange;
    /// <summary>
    /// The field holds the difference to the normal speed of 100, so -20 means 80. PlayerData adds
    /// the 100 when it calculates its field, so the two fields can't be compared directly.
    /// </summary>
    public override int AttackSpeed => 100 + m_attackSpeed;
    public override int AttackInterval => m_attackInterval;
    public override int AttackCount => m_attackCount;
    public override int TargetNum => m_targetNum;
    public override eEngageType TargetType => m_baseData.targetType;
    public override int MissileIndex => m_baseData.missile;
    public override ExtraDefine.AttackSortConfig SortConfig => m_baseData.sortConfig;
    public override int ModeChangeId => m_baseData.modeChangeId;

    /// <summary>
    /// Decides by the way of moving which attacks can reach the enemy. Any other way than Ground or
    /// Fly gives None.
    /// </summary>
    public override eEngageType ReceiveType => m_baseData.moveType switch
    {
        CharacterType.Move.Ground => eEngageType.Ground,
        CharacterType.Move.Fly => eEngageType.Fly,
        _ => eEngageType.None,
    };

    public override int MoveSpeed => m_moveSpeed;
    public override CharacterType.Move MoveType => m_baseData.moveType;
    public override eSummonPointType SummonType => eSummonPointType.None;
    public override eSummonPointType AdditionalSummonType => eSummonPointType.None;
    /// <summary>
    /// Together with NeedBlockNum the reverse of a unit, which has a block number from its class
    /// and needs 0 itself.
    /// </summary>
    public override int BlockNum => 0;
    public override int NeedBlockNum => 1;
}
