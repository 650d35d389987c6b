namespace kvo.client.shop;

/// <summary>One day of a sheet, with its reward.</summary>
public sealed class LoginBonusStamp : Component
{
    [Template] Animator m_stampAnimation = null!;
    [Template] cIconBase? m_icon = null;

    /// <summary>The stamp of a day that is over or is today.</summary>
    [Template] SceneObject m_stamp = null!;
    [Template] TextLabel m_day = null!;
    [Template] TextLabel m_num = null!;

    int m_count;

    public cLoginBonusCell DailyData { get; private set; } = new();
    public bool IsTodayContent => DailyData.day == m_count;
    public int CharaId => DailyData.chara_id;
    public int VoiceId => DailyData.voice_id;
    public string SpeechText => DailyData.speech_text;

    /// <param name="count">How many days of the sheet are stamped, including today.</param>
    public void Setup(cLoginBonusCell day, int count)
    {
        (DailyData, m_count) = (day, count);
        var reward = day.rewards.Rewards.FirstOrDefault();
        if (reward != null
            && cWalletManager.Instance.CreateIconData(reward.Category, reward.Name) is { } icon) m_icon?.Setup(icon);
        m_stamp.IsActive = day.day < count;
        cTextUtl.SetText(m_day, day.day);
        m_num.Text = ShopText.Times(reward?.Count ?? 0);
    }

    public void Stamp() => m_stampAnimation.SetTrigger("Stamp");
}
