/*
 * Works in two stages: ActExecute notes the target's entry id and queues a main phase function,
 * and ExecuteFunction later plays the motion, shows the effect and removes the enemy.
 */
namespace kvo.battle;

/// <summary>Lets an enemy die while the clock stands still.</summary>
[TalentKind(TalentDefine.Type.Death)]
public sealed class TalentActionDeath : TalentAction
{
    int m_targetEntryId = -1;

    protected internal override void ActExecute(in TalentCall call)
    {
        // Every Target setting except Owner means the guest.
        if ((Target == TalentDefine.Target.Owner ? call.Owner : call.Guest) is not { } target) return;

        m_targetEntryId = target.EntryId;
        AddMainPhaseFunction(call.Battle);
    }

    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data)
    {
        var enemies = data.Battle.EnemyManager;
        // Looked up again by id, because the enemy may have gone since the call.
        if (enemies.GetObjectByEntryId(m_targetEntryId) is not { } enemy) yield break;

        foreach (var wait in HeldMotion.Play(enemy, CharacterState.Type.Lost)) yield return wait;
        ShowEffect(data.Battle, Enemy.DeadEffect, enemy.GetPosition());
        enemies.DestroyObjectByEntryId(m_targetEntryId);
    }
}
