namespace kvo.battle;

/// <summary>Changes a value.</summary>
/// <param name="data">Which value, and how; null for one that does nothing.</param>
/// <param name="owner">Who gave it, if he is a fighter with a record of deeds.</param>
/// <param name="statusType">The condition that it belongs to.</param>
public sealed class BuffParam(
    BuffData? data, in BuffParamData.Params what, int terminalTime = BuffBase.Permanent, Character? owner = null,
    CharacterStatus.Type statusType = CharacterStatus.Type.None) : BuffBase(terminalTime)
{
    readonly BuffParamData.Params m_params = what;

    /// <summary>As it counts before a battle begins.</summary>
    public BuffParam(BuffData data, BuffParamData.BuffTiming timing, int value) : this(data, new(timing, value)) { }

    public BuffData? BuffData => data;
    public BuffParamData.Params Params => m_params;
    public Character? Owner => owner;
    public override CharacterStatus.Type StatusType => statusType;
    public override bool IsActingInvincibleEnable =>
        data is { Target: BuffParamData.BuffTarget.Power, Type: BuffParamData.BuffType.Fixed };
    internal override bool IsSteady => m_params.ReferenceType == BuffParamData.ReferenceType.None;

    public override void Action(BattleObject? target, BuffParamData param) =>
        param.SetParamBuff(this, target?.Data.StatusResistance);
}
