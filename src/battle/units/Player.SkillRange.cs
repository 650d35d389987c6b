namespace kvo.battle;

/// <summary>How far he would reach with his next skill, for whoever shows it.</summary>
public sealed partial class Player
{
    /// <summary>
    /// Null while that skill acts, and for somebody who has none. All numbers are worked out beside his own: however
    /// often the player looks, no talent is used up and the battle stays what it was.
    /// </summary>
    public RangeData? GetAfterActivationStandbySkillRange()
    {
        var skill = SpecialSkill is { IsAvailable: true } or { IsActivated: true } ? SpecialSkill : Skill;
        if (skill is null or { IsActivated: true }) return null;

        var param = new BuffParamData();
        Battle.BuffManager.UpdateBuffStatus(Data, param, GetPosition());
        foreach (var buff in BuffList) buff.Action(null, param);
        skill.PreviewOwnBuffs(this, param);

        var range = RangeData.Create(
            Battle, (eRangeShape)param.CalcParamNum((int)eRangeShape.Circle, BuffParamData.BuffTarget.RangeShape));
        range.SetRange(param.CalcParamNum(Data.AttackRange, BuffParamData.BuffTarget.AttackRange));
        range.SetCenterPosition(GetPosition());
        return range;
    }
}
