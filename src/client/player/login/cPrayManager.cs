namespace kvo;

/// <summary>Blessings that are in effect. Nothing starts one yet, so there are none.</summary>
public sealed class cPrayManager : SceneSingleton<cPrayManager>
{
    public const string Category_Pray = "pray";

    public readonly record struct InInvocatingPrayData(int id, DateTime expiredTime);

    static readonly TimeSpan Missing = new(-1, -1, -1);
    internal readonly Dictionary<string, InInvocatingPrayData> m_InInvocatingPrayDic = [];

    public void Init() => m_InInvocatingPrayDic.Clear();

    /// <summary>How long a blessing still works; negative when it has ended or never began.</summary>
    public TimeSpan GetRemainTime(string key) =>
        m_InInvocatingPrayDic.TryGetValue(key, out var pray) ? pray.expiredTime - ClientTime.Now : Missing;

    public string[] GetInvocatingKeys() => [.. m_InInvocatingPrayDic.Keys];
}
