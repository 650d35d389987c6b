namespace kvo.client.battle;

/// <summary>
/// Lets the battle stand still for a page, a question or a picture. These can overlap: one may begin while another is
/// still closing. The battle goes on when the last of them has gone.
/// </summary>
public sealed partial class GameScene
{
    int m_rests;

    /// <summary>Suspends the battle.</summary>
    /// <returns>Ends this rest. Only its first call counts.</returns>
    internal Action Rest()
    {
        var battle = Views.Battle;
        bool isOver = false;
        m_rests++;
        battle.Suspend();
        return () =>
        {
            if (isOver) return;

            isOver = true;
            if (--m_rests == 0) battle.Resume();
        };
    }
}
