namespace kvo.battle;

/// <summary>The skill of a unit at its present level. Times are in frames.</summary>
public partial class Skill : TalentGroup
{
    readonly cSkillData m_data;
    readonly PlayerData m_ownerPlayerData;
    int m_coolTime;
    int m_durationTime;

    public Skill(cSkillData data, PlayerData ownerPlayerData)
    {
        m_data = data;
        m_ownerPlayerData = ownerPlayerData;
        EmulateSkill(ownerPlayerData.SkillLevel);
    }

    public string GetName() => m_data.name;
    public int GetRecipeId() => m_data.recipeId;
    public bool IsNullRecipe => m_data.recipeId == 0;
    public bool IsInvalidAutoSkill => m_data.isInvalidAutoSkill;
    public float GetCoolTime() => m_coolTime;
    public float GetDurationTime() => m_durationTime;

    /// <summary>Whether it stays active until something stops it.</summary>
    public bool IsPermanent => m_durationTime < 1;

    /// <summary>In seconds.</summary>
    public int CoolTime => m_coolTime / Clock.FramesPerSecond;

    /// <summary>The first waiting time in seconds. It is shorter for most rarities.</summary>
    public int FirstCoolTime(Rarity rarity) => FirstCoolTime((int)rarity.skillFirstRate);

    /// <summary>The same for a unit whose own abilities can shorten it further.</summary>
    public int FirstCoolTime(PlayerData unit) => FirstCoolTime(unit.SkillFirstWaitRate);

    int FirstCoolTime(int ratePercent) =>
        ratePercent is >= 0 and <= 100 ? (int)MathF.Round(CoolTime * ratePercent / 100f) : CoolTime;

    /// <summary>Calculates the skill for another level.</summary>
    public void EmulateSkill(int level)
    {
        int maxLevel = m_ownerPlayerData.Tables.Skills.GetMaxLevel(m_data.recipeId);
        float rate = maxLevel < 2 ? 1f : level < 1 ? 0f : (level - 1) / (float)(maxLevel - 1);
        m_coolTime = Mix(m_data.minCoolTime, m_data.maxCoolTime, rate);
        m_durationTime = Mix(m_data.minDurationTime, m_data.maxDurationTime, rate);
        ResetWaitTime();
        SetTalents(Array.ConvertAll(m_data.talent, row => new Talent(AdjustTiming(row), rate)));
    }

    /// <summary>The description, with the numbers of this unit.</summary>
    public string GetText(Rarity rarity) =>
        TalentCommandConverter.Replace(m_data.text, command => GetParamString(rarity, command));

    /// <summary>The description of the next level. What changes is put into <paramref name="tag"/>.</summary>
    public string GetDiffText(Skill before, string tag, Rarity rarity) => TalentCommandConverter.ReplaceMarked(
        m_data.text, command => GetParamString(rarity, command),
        before.m_data.text, command => before.GetParamString(rarity, command), tag);

    string GetParamString(Rarity rarity, string[] command) => command[0] switch
    {
        "duration" => Text(m_durationTime / Clock.FramesPerSecond),
        "first_time" => Text(FirstCoolTime(rarity)),
        "cool_time" => Text(CoolTime),
        _ => TalentCommandConverter.GetParamString(m_ownerPlayerData, Talents, command),
    };

    /// <summary>
    /// A talent with a condition acts when that becomes true. One without a condition acts as long as the skill is
    /// active.
    /// </summary>
    static cAbilityTalent AdjustTiming(cAbilityTalent row)
    {
        var condition = new InvokingCondition(row.triggerData);
        var own = row.Clone();
        own.timing = (int)(condition.GetNum(eTalentCondType.SkillTalent) switch
        {
            1 => Trigger.PlayAttack,
            2 => Trigger.Attack,
            3 => Trigger.SkillFinish,
            _ => condition.GetNum(eTalentCondType.GiveTalent) > 0 ? (Trigger)row.timing : Trigger.Manual,
        });
        return own;
    }

    static int Mix(int lowest, int highest, float rate) => StableMath.ToInt((1f - rate) * lowest + rate * highest);
    static string Text(int number) => number.ToString();
}
