namespace kvo.battle;

/// <summary>
/// The points with which the player sends and moves units. They recover with time. Callers check whether there are
/// enough before they pay.
/// </summary>
public sealed class SortieCostManager(GameSystem battle)
{
    public const int MaxCostPoint = 9999;

    /// <summary>The steps until one point has recovered, at the usual speed.</summary>
    const int CostIncreaseInterval = Clock.FramesPerSecond;

    /// <summary>A change of prices. Two changes with the same numbers both count.</summary>
    public sealed class CostChangeData(InvokingCondition invokingCondition, int point)
    {
        /// <summary>The condition for units with another price.</summary>
        public InvokingCondition InvokingCondition => invokingCondition;
        public int Point => point;
    }

    /// <summary>
    /// Speeds up the recovery of points, in percent. Each further one with the same numbers has a smaller effect.
    /// </summary>
    public sealed class CostRecoverySpeedChangeData(int point, int penaltyPoint)
    {
        public int Point => point;
        public int PenaltyPoint => penaltyPoint;

        public bool IsLike(CostRecoverySpeedChangeData other) =>
            Point == other.Point && PenaltyPoint == other.PenaltyPoint;
    }

    readonly List<CostChangeData> m_costChangeDataList = [];
    readonly List<CostRecoverySpeedChangeData> m_costRecoverySpeedChangeDataList = [];
    int m_pointCounter;
    int m_costIncreaseInterval = CostIncreaseInterval;

    public int Point { get; private set; }

    /// <summary>Whether points don't recover.</summary>
    public bool IsDisablePointCounter { get; set; }

    public void SetPoint(int point) => Point = Math.Min(MaxCostPoint, point);
    public void PlusPoint(int point) => SetPoint(Point + point);
    public void MinusPoint(int point) => SetPoint(Point - point);

    /// <summary>Counts one step.</summary>
    public void Action()
    {
        if (IsDisablePointCounter)
        {
            m_pointCounter = 0;
            return;
        }

        // Steps from before a change of the speed still count, so several points may recover at once.
        for (m_pointCounter++; m_pointCounter >= m_costIncreaseInterval; m_pointCounter -= m_costIncreaseInterval)
            PlusPoint(1);
    }

    /// <summary>The present price of a unit.</summary>
    public int ConvertCost(int cost, CharacterDataBase data)
    {
        foreach (var change in m_costChangeDataList)
            if (change.InvokingCondition.Test(battle, null, data)) cost += change.Point;
        return Math.Max(0, cost);
    }

    public void AddCostChangeData(CostChangeData data) => m_costChangeDataList.Add(data);
    public void RemoveCostChangeData(CostChangeData data) => m_costChangeDataList.Remove(data);

    public void AddCostRecoverySpeedChangeData(CostRecoverySpeedChangeData data)
    {
        m_costRecoverySpeedChangeDataList.Add(data);
        UpdateInterval();
    }

    public void RemoveCostRecoverySpeedChangeData(CostRecoverySpeedChangeData data)
    {
        m_costRecoverySpeedChangeDataList.Remove(data);
        UpdateInterval();
    }

    void UpdateInterval()
    {
        int faster = 0;
        for (int i = 0; i < m_costRecoverySpeedChangeDataList.Count; i++)
        {
            var change = m_costRecoverySpeedChangeDataList[i];
            int before = m_costRecoverySpeedChangeDataList.Take(i).Count(change.IsLike);
            faster += Math.Max(0, change.Point - before * change.PenaltyPoint);
        }
        m_costIncreaseInterval = Math.Max(1, CostIncreaseInterval * 100 / (100 + faster));
    }
}
