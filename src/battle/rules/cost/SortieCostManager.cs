namespace kvo.battle;

/// <summary>
/// The points with which the player sends and moves units. They come back with time; whoever pays asks before whether
/// there are enough.
/// </summary>
public sealed class SortieCostManager(GameSystem battle)
{
    public const int MaxCostPoint = 9999;

    /// <summary>Steps for one point, when nothing makes it faster.</summary>
    const int CostIncreaseInterval = Clock.FramesPerSecond;

    /// <summary>Makes units cheaper or dearer. Two with the same numbers are two.</summary>
    public sealed class CostChangeData(InvokingCondition invokingCondition, int point)
    {
        /// <summary>Which units it means.</summary>
        public InvokingCondition InvokingCondition => invokingCondition;
        public int Point => point;
    }

    /// <summary>
    /// Makes the points come faster, in percent; each further one with the same numbers by so much less.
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

    /// <summary>No points come by themselves.</summary>
    public bool IsDisablePointCounter { get; set; }

    public void SetPoint(int point) => Point = Math.Min(MaxCostPoint, point);
    public void PlusPoint(int point) => SetPoint(Point + point);
    public void MinusPoint(int point) => SetPoint(Point - point);

    /// <summary>One step.</summary>
    public void Action()
    {
        if (IsDisablePointCounter)
        {
            m_pointCounter = 0;
            return;
        }

        // What was counted before a change of the speed still counts, so there may be several points at once.
        for (m_pointCounter++; m_pointCounter >= m_costIncreaseInterval; m_pointCounter -= m_costIncreaseInterval)
            PlusPoint(1);
    }

    /// <summary>What that unit costs now. Asking changes nothing.</summary>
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
            if (change.Point > 0) faster += Math.Max(0, change.Point - before * change.PenaltyPoint);
        }
        m_costIncreaseInterval = Math.Max(1, CostIncreaseInterval * 100 / (100 + faster));
    }
}
