namespace kvo.battle;

/// <summary>Whoever is hit on his way stops for half a second. Each further hit begins it anew.</summary>
sealed class BuffHitStop() : BuffBase(15)
{
    public override void Action(BattleObject? target, BuffParamData param)
    {
        if (target is Character { IsActingInvincible: false } character)
            character.Status.SetValid(CharacterStatus.Type.HitStop);
    }
}
