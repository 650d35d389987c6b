/*
 * Plays one scripted attack between two given fighters and lasts until no missile is under way.
 * Subclasses only choose the two fighters.
 */
namespace kvo.battle;

/// <summary>Base of attacks that belong to the story of a quest. The clock stands still meanwhile.</summary>
public abstract class TalentActionAttackUnitToUnit : TalentActionChangeMotion
{
    protected internal override int ParamRequiredCount => 2;

    protected static IEnumerable<IShown?> CallAttackFunction(Character? attacker, Character? blocker)
    {
        if (attacker is null || blocker is null) yield break;

        attacker.SetLookAtRight(blocker.GetPosition().X >= attacker.GetPosition().X);
        // Set before the animation, so that its hits strike this blocker and not the targets that
        // the attacker would choose itself.
        attacker.SetAttackHitFunction(hit => attacker.AttackData.ActAttack(blocker, attacker.GetShotPos(hit)));
        foreach (var wait in CallChangeAnimation(attacker, CharacterState.Type.Attacking)) yield return wait;
        // Without this, later attacks would go on striking the same blocker.
        attacker.SetDefaultAttackHitFunction();

        while (attacker.Battle.MissileManager.IsEnableDoingMissile) yield return null;
    }
}
