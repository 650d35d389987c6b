namespace kvo.client.home;

/// <summary>Shows the stamps of the day. Until its page exists, the bonus arrives without being shown.</summary>
public static class WindowLoginBonusPage
{
    public static void ShowLoginBonus(IReadOnlyList<LoginBonusStatus> statuses, Action? callback) => callback?.Invoke();
}
