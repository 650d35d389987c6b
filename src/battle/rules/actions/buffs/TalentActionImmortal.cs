namespace kvo.battle;

/// <summary>Blows can't take the owner's last point of life until the talent ends.</summary>
[TalentKind(TalentDefine.Type.Immortal)]
public sealed class TalentActionImmortal : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    /// <summary>Whether it begins with a motion.</summary>
    public override bool IsPlayAttack => GetParam(0) >= 0;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not Character owner) return;

        if (IsPlayAttack) owner.CallAttack(GetParam(0), isOnceSkill: false, isActual: false);
        owner.IsImmortal = true;
        DeactivateAction = () => End(owner);
    }

    void End(Character owner)
    {
        owner.IsImmortal = false;
        if (GetParam(1) > 0) QueueHeal(owner, GetParam(1) * owner.MaxLife / 100, "不死身終了");
    }
}
