using kvo.client.player;
using kvo.server.hosting;

namespace kvo.client.tests.net;

public sealed class QueueTests : ServerTest
{
    readonly List<string> m_log = [];

    [Fact]
    public void One_request_runs_at_a_time_in_the_order_of_the_calls()
    {
        Door.GetWallets(_ =>
        {
            m_log.Add($"wallets {IsCovered}");
            Door.GetPrefs(_ => m_log.Add("prefs"), null);
        }, null);
        var units = Door.GetUnits(_ => m_log.Add("units"), null)!;
        Assert.True(Door.IsConnecting);
        Until(() => !Door.IsConnecting);
        Assert.Equal(["wallets True", "units", "prefs"], m_log);
        Assert.True(units.IsDone);
        Assert.False(IsCovered);
    }
}
