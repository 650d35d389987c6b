namespace kvo.client.player;

/// <summary>
/// How often the player has drawn from one offer, and how often all its steps were completed. In a change, null means
/// that the value stays the same.
/// </summary>
public sealed class GachaEnclosureState(string id)
{
    int? drawCount;

    public string Id => id;
    public DateTime? LastDrewAt { get; set; }
    public int? StepupLoopCount { get; set; }

    public int GetDrawCount()
    {
        ResetDrawCount();
        return drawCount ?? 0;
    }

    public void SetDrawCount(int count) => drawCount = count;

    /// <summary>Applies the values of a change.</summary>
    public void Update(GachaEnclosureState source)
    {
        StepupLoopCount = source.StepupLoopCount ?? StepupLoopCount;
        if (source.drawCount == null) return;

        drawCount = source.drawCount;
        LastDrewAt = source.LastDrewAt;
    }

    /// <summary>Starts counting again when the period of the draws is over, or when the steps begin again.</summary>
    public void ResetDrawCount()
    {
        if (drawCount is { } draws && GachaDataBase.Instance.GetEnclosure(id) is { } enclosure)
            drawCount = enclosure.PresentDraws(draws, LastDrewAt, StepupLoopCount ?? 0, ClientTime.Now);
    }
}
