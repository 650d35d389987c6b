namespace kvo.battle;

/// <summary>A thing of the field that attacks: it knows when it may, and at whom.</summary>
public abstract partial class AttackObject(GameSystem battle) : FieldObject(battle)
{
    protected abstract void StartAttack();
    protected abstract void EndAttack();
}
