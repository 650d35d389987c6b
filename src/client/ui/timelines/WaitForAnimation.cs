/*
 * Keeps waiting while the animator is alive, its layer is still in the remembered state and that
 * state's progress is below 1; the first of these to fail ends the wait.
 */
namespace kvo.client.ui;

/// <summary>Waits until an animator has finished or left its present state.</summary>
public sealed class WaitForAnimation : Wait
{
    Animator m_animator;
    int m_layerNo;
    int m_lastStateHash;

    public WaitForAnimation(Animator animator, int layerNo)
    {
        m_animator = animator;
        Init(animator, layerNo, animator.StateHash(layerNo));
    }

    public override bool keepWaiting =>
        m_animator.IsAlive && m_animator.StateHash(m_layerNo) == m_lastStateHash && m_animator.Progress(m_layerNo) < 1f;

    /// <summary>
    /// Aims the same wait at another state; if the layer isn't in the state with this hash at the
    /// next check, the wait ends.
    /// </summary>
    public void Init(Animator animator, int layerNo, int hash)
    {
        m_animator = animator;
        m_layerNo = layerNo;
        m_lastStateHash = hash;
    }
}
