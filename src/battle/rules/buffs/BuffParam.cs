namespace kvo.battle;

/// <summary>A buff that changes a value.</summary>
/// <param name="data">The value and the kind of change; null for a buff that does nothing.</param>
/// <param name="owner">The fighter who gave it, if its statistics are kept.</param>
/// <param name="statusType">The condition to which it belongs.</param>
public sealed class BuffParam(
    BuffData? data, in BuffParamData.Params what, int terminalTime = BuffBase.Permanent, Character? owner = null,
    CharacterStatus.Type statusType = CharacterStatus.Type.None) : BuffBase(terminalTime)
{
    readonly BuffParamData.Params m_params = what;

    /// <summary>Creates a change that counts before the battle begins.</summary>
    public BuffParam(BuffData data, BuffParamData.BuffTiming timing, int value) : this(data, new(timing, value)) { }

    public BuffData? BuffData => data;
    public BuffParamData.Params Params => m_params;
    public Character? Owner => owner;
    public override CharacterStatus.Type StatusType => statusType;
    public override bool IsActingInvincibleEnable =>
        data is { Target: BuffParamData.BuffTarget.Power, Type: BuffParamData.BuffType.Fixed };

    public override void Action(BattleObject? target, BuffParamData param) =>
        param.SetParamBuff(this, target?.Data.StatusResistance);
}
