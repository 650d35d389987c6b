namespace kvo.client.battle;

/// <summary>The player's own rank and experience.</summary>
public sealed class ResultUserParamView : Component
{
    [Template] TextLabel m_level = null!;
    [Template] TextLabel m_exp = null!;
    [Template] TextLabel m_next = null!;
    [Template] Slider? m_bar = null;

    // All experience that the player has ever won, before the run and after it.
    public long BeforeValue { get; private set; }
    public long AfterValue { get; private set; }

    public void Setup(long before, long after)
    {
        (BeforeValue, AfterValue) = (before, after);
        SetParam(before);
    }

    /// <returns>The rank that belongs to this experience.</returns>
    public int SetParam(long exp)
    {
        var user = UserData.Instance;
        int level = user.GetUserLevelByExp(exp);
        bool isTop = user.IsMaxUserLevel(level);
        long done = isTop ? exp : user.GetUserCurrentExp(level, exp);
        long needed = isTop ? user.GetUserNextExp(level) : user.GetUserToNextExp(level);
        cTextUtl.SetText(m_level, level);
        m_exp.Text = done.ToString("N0");
        m_next.Text = "/ " + needed.ToString("N0");
        m_bar?.Value = isTop || needed <= 0 ? 1f : (float)done / needed;
        return level;
    }
}
