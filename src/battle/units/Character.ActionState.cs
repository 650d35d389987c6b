namespace kvo.battle;

/// <summary>What he does at the moment, and what may interrupt it.</summary>
public abstract partial class Character
{
    public CharacterState.Type ActionState => throw new NotImplementedException();

    /// <summary>Takes effect at the beginning of the next step.</summary>
    /// <param name="force">He begins anew also when he does it already.</param>
    public void ChangeState(CharacterState.Type state, bool force = false) => throw new NotImplementedException();

    /// <summary>He waits in another pose, because a skill has begun or ended.</summary>
    public void ResetWaitMotion() => throw new NotImplementedException();

    // What the kinds do in each state: an update in every step, a start and an end around it.
    protected virtual void WaitUpdate() { }
    protected virtual void MoveStart() { }
    protected virtual void MoveUpdate() { }
    protected virtual void MoveEnd() { }
    protected virtual void AttackingUpdate() { }

    /// <summary>In every step, before what belongs to the state.</summary>
    protected virtual void ActionUpdate() { }

    protected virtual string GetSkeletonAnimName(CharacterState.Type state) => throw new NotImplementedException();
}
