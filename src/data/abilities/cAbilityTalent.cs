namespace kvo.database;

/// <summary>One effect of an ability or a skill.</summary>
public sealed class cAbilityTalent
{
    /// <summary>A row of numbers. Their meaning depends on the kind of the talent.</summary>
    public sealed class Param
    {
        public int[] num = [];
    }

    public int talentId; // TalentDefine.Type or eBuffType
    public List<Param> param = [];
    public List<Param> maxParam = []; // at the highest level; 0: unchanged
    public string[] paramText = []; // one for each row of numbers; few kinds have any
    public int timing = (int)TalentDefine.TriggerTiming.Passive;
    public int range = (int)TalentDefine.RangeType.Owner;
    public cAbilityTrigger[] triggerData = [];
    public cAbilityTrigger[] activeData = [];

    /// <summary>Copies the row, for callers that change it. The lists are shared.</summary>
    public cAbilityTalent Clone() => (cAbilityTalent)MemberwiseClone();

    public void AddParam(int[] nums) => param.Add(new Param { num = nums });
}
