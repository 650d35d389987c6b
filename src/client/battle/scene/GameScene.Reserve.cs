namespace kvo.client.battle;

/// <summary>
/// What happens some steps later: before banners and results. It waits while the battle is suspended.
/// </summary>
public sealed partial class GameScene
{
    sealed class ReserveTimeManage(int reserveTime, Action function)
    {
        int m_counter;

        /// <summary>True when it was due.</summary>
        public bool Action()
        {
            if (m_counter++ != Math.Max(0, reserveTime)) return false;

            function();
            return true;
        }
    }

    readonly List<ReserveTimeManage> m_reserveTimeFunctionList = [];

    void Reserve(int steps, Action function) => m_reserveTimeFunctionList.Add(new(steps, function));

    void CountReservedActions()
    {
        if (Battle!.IsSuspended) return;

        // One may add others, which have their first turn at once.
        for (int i = 0; i < m_reserveTimeFunctionList.Count;)
        {
            var reserved = m_reserveTimeFunctionList[i];
            if (reserved.Action()) m_reserveTimeFunctionList.Remove(reserved);
            else i++;
        }
    }
}
