namespace kvo.battle;

/// <summary>
/// Stops somebody who was hit while walking for half a second. Each further hit starts the time again.
/// </summary>
sealed class BuffHitStop() : BuffBase(15)
{
    public override void Action(BattleObject? target, BuffParamData param)
    {
        if (target is Character { IsActingInvincible: false } character)
            character.Status.SetValid(CharacterStatus.Type.HitStop);
    }
}
