namespace kvo.battle;

/// <summary>What the end of an enemy means for the battle.</summary>
public partial class Enemy
{
    /// <summary>The effect where somebody dies.</summary>
    internal const string DeadEffect = "ef_10012";

    /// <summary>The lights that are lost when it reaches the lamp.</summary>
    protected int m_coreDamage = 1;

    /// <summary>Whether the effect of a death is shown.</summary>
    protected bool m_playDeadEffect = true;

    protected override InGameObjectData.DestroyType DeadDestroyType => InGameObjectData.DestroyType.Suitable;
    protected override InGameObjectData.DestroyType EvacuateDestroyType => InGameObjectData.DestroyType.Instant;
    protected override InGameObjectData.DestroyType EvacuatePseudoDestroyType => InGameObjectData.DestroyType.Suitable;

    public override void Evacuate(bool isPseudo)
    {
        // Its talents may put out all lights, and then the battle is over before it begins to leave.
        if (!IgnoreDestroyTargetFlag) Battle.Stage.BrokeThrough(this);
        base.Evacuate(isPseudo);
        var master = Battle.EnemyManager.GetBattleEnemyByAppIndex(SlaveMasterAppIndex);
        master?.ExecuteSlaveEvacuatedTalents(IgnoreDestroyTargetFlag);
    }

    protected override void LateDead(TalentOption option)
    {
        base.LateDead(option);
        if (IsBlowOff) PlayEffect(m_dropId);
    }

    protected override void ActStartLost()
    {
        base.ActStartLost();
        if (m_lostCause is not (LostCause.Evacuate or LostCause.EvacuatePseudo) || IgnoreDestroyTargetFlag) return;

        Battle.DamageCoreLife(m_coreDamage);
    }

    protected override void ActFinalLost()
    {
        base.ActFinalLost();
        if (m_lostCause != LostCause.Dead) return;

        Battle.MapManager.ParamExec(CharacterType.ParamActionTiming.Dead, Params);
        CountIfBeaten();
        if (IsBlowOff) return;

        if (m_playDeadEffect) PlayEffect(DeadEffect);
        PlayEffect(m_dropId);
    }

    /// <summary>Called when the enemy has disappeared, or when the battle ends before that.</summary>
    internal void CountIfBeaten()
    {
        if (m_lostCause != LostCause.Dead || !IsOut || IgnoreDestroyTargetFlag) return;

        Battle.AddKillCount();
        if (IsCountUpTarget) Battle.AddBossKillCount();
    }

    void ExecuteSlaveEvacuatedTalents(bool ignoreDestroyTargetFlag) =>
        ExecuteAndForget(
            ignoreDestroyTargetFlag ? Trigger.EvacuateSlaveNoDestroy : Trigger.EvacuateSlaveDestroy, Call());

    void PlayEffect(string name)
    {
        if (name != "") Battle.Stage.Effect(name, GetPosition());
    }
}
