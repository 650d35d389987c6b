namespace kvo.battle;

/// <summary>Base of talents that let somebody play a motion while the clock stands still.</summary>
public abstract class TalentActionChangeMotion : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected internal sealed override void ActExecute(in TalentCall call) => AddMainPhaseFunction(call.Battle);

    /// <summary>Plays the motion. Afterwards the character continues what it was doing.</summary>
    protected static IEnumerable<IShown?> CallChangeAnimation(Character? character, CharacterState.Type stateType)
    {
        if (character is null) yield break;

        foreach (var wait in HeldMotion.Play(character, stateType)) yield return wait;
        character.RestartMotion();
    }
}
