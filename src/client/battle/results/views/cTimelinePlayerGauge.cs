/*
 * Turns the play position of a timeline clip into experience between a before and an after value,
 * and gives it to the view on the target. Both clips go through Show, with time divided by length
 * while they advance and with rate 1 when they stop, so a skipped clip still ends on the final
 * value. The unit's clip also keeps the data it showed last, to notice a gained level; the
 * player's clip keeps nothing.
 */
namespace kvo.client.battle;

/// <summary>Lets the gauge of a unit's experience fill up.</summary>
public sealed class cTimelinePlayerGauge : TimelineClip
{
    bool m_isFirstLevelup;
    PlayerData? m_middleData;

    protected override void OnGraphStart(SceneObject? target) => (m_isFirstLevelup, m_middleData) = (false, null);

    /// <summary>
    /// A clip without length counts as finished, which also avoids a division by zero.
    /// </summary>
    protected override void OnAdvance(SceneObject? target, float time, float length) =>
        Show(target, length > 0f ? time / length : 1f);

    /// <summary>A player who skips the results at once jumps over the whole clip.</summary>
    protected override void OnGraphStop(SceneObject? target) => Show(target, rate: 1f);

    void Show(SceneObject? target, float rate)
    {
        if (!Life.IsAlive(target) || target.Get<ResultSDParamView>() is not { } view) return;

        var before = view.StartPlayerValue;
        m_middleData ??= GameDataFactory.Instance.CreatePlayerData(before, isRental: false);
        if (m_middleData == null
            || GameDataFactory.Instance.CreatePlayerData(Between(before, view.EndPlayerValue, rate), isRental: false)
                is not { } now) return;

        // Compares with the step shown before, so a jump from level 3 to 5 in one step raises the
        // event once.
        if (now.Level > m_middleData.Level)
        {
            if (!m_isFirstLevelup) view.OnFirstLevelupEvent();
            m_isFirstLevelup = true;
            view.OnLevelupEvent();
        }
        m_middleData = now;
        view.SetParam(now);
    }

    static UnitBasisData Between(UnitBasisData before, UnitBasisData after, float rate) => before.SimulateReinforce(
        cGaugeRate.Part(after.LevelExp - before.LevelExp, rate),
        cGaugeRate.Part(after.SkillLevelExp - before.SkillLevelExp, rate),
        cGaugeRate.Part(after.CostLevelExp - before.CostLevelExp, rate));
}

/// <summary>Lets the gauge of the player's experience fill up.</summary>
public sealed class cTimelineResultUserGauge : TimelineClip
{
    protected override void OnAdvance(SceneObject? target, float time, float length) =>
        Show(target, length > 0f ? time / length : 1f);
    protected override void OnGraphStop(SceneObject? target) => Show(target, rate: 1f);

    static void Show(SceneObject? target, float rate)
    {
        if (Life.IsAlive(target) && target.Get<ResultUserParamView>() is { } view)
            view.SetParam(view.BeforeValue + cGaugeRate.Part(view.AfterValue - view.BeforeValue, rate));
    }
}

static class cGaugeRate
{
    /// <summary>
    /// Halves go to the even number: 5 gained at rate 0.5 gives 2.
    /// </summary>
    public static long Part(long gained, float rate) => (long)Math.Round(gained * (double)Math.Clamp(rate, 0f, 1f));
}
