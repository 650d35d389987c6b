namespace kvo.client.battle;

/// <summary>
/// Actions that happen some steps later, such as banners and results. They wait while the battle is suspended.
/// </summary>
public sealed partial class GameScene
{
    sealed class ReserveTimeManage(int reserveTime, Action function)
    {
        int m_counter;

        /// <summary>Counts down one step. True when the action has been called.</summary>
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

        // An action may add others, which count their first step at once.
        for (int i = 0; i < m_reserveTimeFunctionList.Count;)
        {
            var reserved = m_reserveTimeFunctionList[i];
            if (reserved.Action()) m_reserveTimeFunctionList.Remove(reserved);
            else i++;
        }
    }
}
