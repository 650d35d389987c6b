namespace kvo.battle;

/// <summary>Talents that belong to a quest, for a certain period of the battle.</summary>
sealed class QuestEntry : TalentGroup
{
    /// <summary>Talents without a condition begin with the entry, whatever event they are written for.</summary>
    public QuestEntry(cQuestTrainingData row)
    {
        StartTime = row.start;
        EndTime = row.duration > 0 ? Math.Max(row.start, 0) + row.duration : int.MaxValue;
        SetTalents([.. row.talentList.Where(static talent => !IsStatus(talent)).Select(Create)]);
    }

    public int StartTime { get; }
    public int EndTime { get; }

    /// <summary>Whether the talent changes the values of characters before they enter.</summary>
    public static bool IsStatus(cAbilityTalent talent) => talent.timing == (int)Trigger.Status;

    public void Start(GameSystem battle) => Offer(new TalentExecutor(), Trigger.Passive, new(battle));

    public void End()
    {
        foreach (var talent in Talents) talent.Deactivate();
    }

    static Talent Create(cAbilityTalent talent)
    {
        var own = talent.Clone();
        if (own.triggerData.Length == 0) own.timing = (int)Trigger.Manual;
        return new(own, 0f, BuffParamData.BuffTiming.Map);
    }
}
