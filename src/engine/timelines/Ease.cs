namespace kvo.engine.timelines;

/// <summary>How a value gets from one key to the next.</summary>
public enum Ease { Linear, Hold, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, BackOut }

public static class EaseExpand
{
    /// <summary>How much of the way is done after <paramref name="rate"/> of the time.</summary>
    public static float Apply(this Ease ease, float rate)
    {
        float left = 1f - rate;
        return ease switch
        {
            Ease.Hold => 0f,
            Ease.InQuad => rate * rate,
            Ease.OutQuad => 1f - left * left,
            Ease.InOutQuad => rate < 0.5f ? 2f * rate * rate : 1f - 2f * left * left,
            Ease.InCubic => rate * rate * rate,
            Ease.OutCubic => 1f - left * left * left,
            Ease.InOutCubic => rate < 0.5f ? 4f * rate * rate * rate : 1f - 4f * left * left * left,
            // Goes about 3 % beyond the goal and comes back.
            Ease.BackOut => 1f - left * left * (1.95f * left - 0.95f),
            _ => rate,
        };
    }
}
