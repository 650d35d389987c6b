namespace kvo.battle;

/// <summary>A buff that gives a condition, or makes immune to one.</summary>
/// <param name="data">Null for one that does nothing.</param>
public sealed class BuffCharacterStatus(StatusBuffData? data, int terminalTime) : BuffBase(terminalTime)
{
    public override CharacterStatus.Type StatusType =>
        data is { IsInvalid: false } ? data.Status : CharacterStatus.Type.None;

    public override void Action(BattleObject? target, BuffParamData param)
    {
        if (data is null || target is not Character character) return;

        if (data.IsInvalid) character.Status.SetInvalid(data.Status);
        else if (!character.IsActingInvincible) character.Status.SetValid(data.Status);
    }
}
