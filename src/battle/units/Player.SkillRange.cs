namespace kvo.battle;

/// <summary>How far the unit's next skill would reach, for views.</summary>
public sealed partial class Player
{
    /// <summary>
    /// The circle in which the skill strikes or heals, if it has its own, or else the reach that the unit would have
    /// with it. Null while that skill is active, or if there is none. The calculation uses copies, so looking at it
    /// changes nothing in the battle.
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
        if (skill.GetRadius(Data.Tables) is > 0 and var radius)
        {
            range.SetShape(eRangeShape.Circle);
            range.SetRange(radius);
        }
        range.SetCenterPosition(GetPosition());
        return range;
    }
}
