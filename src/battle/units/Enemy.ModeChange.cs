namespace kvo.battle;

/// <summary>Changes an enemy into another one at the same place, whatever it is doing.</summary>
public partial class Enemy
{
    protected override void ModeChange()
    {
        var before = GetElementBaseData();
        int percent = Life == 0 ? 100 : Math.Max(1, LifePercent);
        int life = Life;
        int maxLife = MaxLife;
        int moveSpeed = Data.MoveSpeed;
        m_modeChangeTrackTime = InGameObjectData.GetTrackTime();
        m_modeChangeTargetAnimation = m_modeChangeBeforeAnimation;
        m_startState = ActionState;
        var randomPos = m_randomPos;
        var position = GetPosition();
        var blocker = AttackData.BlockCharacter;
        bool isLookAtRight = IsLookAtRight;

        before.Data = Battle.Setup.Tables.CreateEnemyData(m_modeChangeId, ((EnemyData)Data).StatusRevision)!;
        Setup(before);
        // Not before: an ability that asked for the change takes this back when it ends, and the enemy would walk on
        // while it is put on its road.
        ClearTakeoverAbility();

        SetLookAtRight(isLookAtRight);
        if (percent < 100 && MaxLife == maxLife) LifePoint.SetPoint(life, isForce: true);
        else LifePoint.SetPercent(percent);
        m_randomPos = randomPos;
        ConvertMoveCounter(moveSpeed, m_moveSpeed);
        m_oldMoveSpeed = m_moveSpeed;
        SetPosition(position);
        AttackData.ReBlock(blocker);
    }
}
