namespace kvo.battle;

/// <summary>Base of talents that affect the slaves of their owner at the end of the step.</summary>
public abstract class TalentActionSlaves : TalentAction
{
    int m_ownerAppIndex = CreateElementEnemyData.InvalidSlaveMasterAppIndex;

    protected internal sealed override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not { } owner) return;

        m_ownerAppIndex = owner.AppIndex;
        AddLateFunction(call.Battle);
    }

    protected sealed override void ExecuteLateFunction(GameSystem battle) => ActForSlavesOf(m_ownerAppIndex, battle);

    protected abstract void ActForSlavesOf(int ownerAppIndex, GameSystem battle);
}
