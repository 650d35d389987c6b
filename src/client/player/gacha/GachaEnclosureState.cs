namespace kvo.client.player;

/// <summary>How often the player has drawn one offer.</summary>
public sealed class GachaEnclosureState(string id, int drawCount, int stepupCount)
{
    int drawCount = drawCount;

    public string Id => id;
    public DateTime? LastDrewAt { get; set; }
    public int StepupLoopCount { get; set; } = stepupCount;

    public int GetDrawCount()
    {
        ResetDrawCount();
        return drawCount;
    }

    public void SetDrawCount(int count)
    {
        drawCount = count;
        ResetDrawCount();
    }

    public void ResetDrawCount()
    {
        if (drawCount < 1 || GachaDataBase.Instance.GetEnclosure(id) is not { } enclosure) return;

        if (LastDrewAt is { } last &&
            LimitCycle.NextReset(enclosure.execlimit_cycle_mode, last, enclosure.execlimit_on_dow,
                enclosure.execlimit_on_dom, enclosure.execlimit_on_dt) < ClientTime.Now)
            drawCount = 0;
        if (!enclosure.IsStepupGacha || enclosure.step_loops < 0 || drawCount < enclosure.execlimit_max_times) return;

        // A round of steps is complete: whether another one follows, the player's own count tells.
        int rounds = (UserData.Instance.GachaState.GetEnclosureState(id)?.StepupLoopCount ?? 0) + 1;
        if (enclosure.step_loops == 0 || enclosure.step_loops < rounds) drawCount = 0;
    }
}
