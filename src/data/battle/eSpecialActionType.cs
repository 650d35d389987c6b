namespace kvo.database;

/// <summary>What a special action does, and where it aims.</summary>
public enum eSpecialActionType
{
    None = 0,
    AttackTarget = 1,
    AttackTargetPoint = 2,
    AttackAreaDirection = 3,
    AttackAreaPoint = 4,
    AttackRange = 5,
    AttackAll = 6,
    AttackLaser = 7,
    SummonSlave = 8,
    ResurrectionSlave = 9,
    AddExtraConditionIndex = 10,
    Max = 11,
}
