namespace kvo.battle;

/// <summary>
/// Pushes enemies along their road when they are too close to the unit that blocks them, until they are out of its
/// way.
/// </summary>
public partial class Enemy
{
    /// <summary>In field units for each step.</summary>
    const float PushBackSpeed = 0.05f;

    /// <summary>In pixels: the enemy is pushed while it is closer than this to the unit's blocking range.</summary>
    const int PushBackRange = 25;

    bool m_pushOutDoing;
    bool m_isPushedBack;

    // Hot: every enemy, every step.
    void UpdatePushOut()
    {
        if (AttackData.BlockCharacter is { IsToken: false, IsMoving: false } blocker
            && blocker.InBlockRange(GetPosition(), PushBackRange))
        {
            PushOut(blocker);
            LookAtBlockTarget();
        }
        else
        {
            m_pushOutDoing = false;
        }
    }

    void PushOut(BattleObject blocker)
    {
        if (!IsNowRouteAvailable || (m_nowRouteIndex == 0 && m_moveCounter == 0)
            || m_moveWaitCounter < m_moveRoute[m_nowRouteIndex].WaitCount) return;
        if (!m_pushOutDoing && !ChoosePushDirection(blocker)) return;

        float speed = GetCorrectionOldMoveSpeed();
        float pushSpeed = PushBackSpeed * Battle.SizeRate;
        ConvertMoveCounter(speed, pushSpeed);
        m_moveCounter += m_isPushedBack ? -1 : 1;
        int index = m_nowRouteIndex;
        if (m_isPushedBack) MoveBack(pushSpeed);
        else MoveForward(pushSpeed);
        ConvertMoveCounter(pushSpeed, speed);
        if (index != m_nowRouteIndex) UpdateSpeedScale();
    }

    /// <summary>Chooses the shorter way out, once for each push. False when there is none.</summary>
    bool ChoosePushDirection(BattleObject blocker)
    {
        int back = FindWayOut(blocker, m_nowRouteIndex, -1);
        int ahead = FindWayOut(blocker, m_nowRouteIndex + 1, 1);
        if (back < 0 && ahead < 0) return false;

        m_isPushedBack = ahead < 0 || (back >= 0 && IsFartherFrom(m_moveRoute[ahead].Pos, blocker));
        m_pushOutDoing = true;
        return true;
    }

    /// <summary>The first point that isn't blocked; -1 if there is none, or if a jump lies before it.</summary>
    int FindWayOut(BattleObject blocker, int index, int direction)
    {
        for (; index >= 0 && index < m_moveRoute.Count; index += direction)
        {
            if (!blocker.InBlockRange(m_moveRoute[index].Pos, PushBackRange)) return index;
            if (m_moveRoute[index].IsWarp) return -1;
        }
        return -1;
    }

    bool IsFartherFrom(Vector2 place, BattleObject other) =>
        SquaredDistance(GetPosition(), place) > SquaredDistance(other.GetPosition(), place);

    static float SquaredDistance(Vector2 from, Vector2 to)
    {
        float x = to.X - from.X;
        float y = to.Y - from.Y;
        return x * x + y * y;
    }
}
