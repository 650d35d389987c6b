/*
 * Checks helpers that work without the platform: extensions for sequences and observables, and the
 * joining of values in VantorRequest. Lists named heard record the calls, so that their order can
 * be compared as well. Only the delays need frames to pass.
 */
using R3;
using Vantor.Sdk.Api;
using Vantor.Sdk.Utils;

namespace kvo.client.tests.account.sdk;

/// <summary>The small helpers that the platform offers to games.</summary>
public sealed class SdkHelperTests : ClientTest
{
    [Fact]
    public void An_average_is_calculated_with_the_precision_of_its_values()
    {
        // Each 1 alone would be lost beside a value this large. With more precision, the two together wouldn't be.
        Assert.Equal(16777216f / 3f, new[] { 16777216f, 1f, 1f }.FloatAverage());
        // No values give NaN instead of an exception.
        Assert.True(float.IsNaN(Array.Empty<float>().FloatAverage()));
        Assert.Equal("enumerable",
            Assert.Throws<ArgumentNullException>(() => Extensions.FloatAverage(null!)).ParamName);
    }

    [Fact]
    public void An_action_is_called_for_each_element_in_their_order()
    {
        var heard = new List<string>();
        new[] { "灯", "里" }.ForEach(heard.Add);
        Assert.Equal(["灯", "里"], heard);
        Assert.Equal("enumerable",
            Assert.Throws<ArgumentNullException>(() => Extensions.ForEach<int>(null!, static _ => { })).ParamName);
    }

    [Fact]
    public void Each_subscription_has_its_own_delay()
    {
        // The function is called once for each subscription, so the first takes 0.1 seconds from
        // the queue and the second 0.5.
        var delays = new Queue<double>([0.1, 0.5]);
        var heard = new List<string>();
        var source = Observable.Return("灯").Delay(() => TimeSpan.FromSeconds(delays.Dequeue()));
        source.Subscribe(text => heard.Add(text + 1));
        source.Subscribe(text => heard.Add(text + 2));

        Assert.Empty(heard);
        // After these frames only the shorter delay is over; the next 20 complete the longer one.
        Frames(15);
        Assert.Equal(["灯1"], heard);
        Frames(20);
        Assert.Equal(["灯1", "灯2"], heard);
    }

    [Fact]
    public void Lists_of_any_values_can_be_joined_to_a_text()
    {
        // The inner list is flattened into the outer one.
        Assert.Equal("id,a,b,7,True", VantorRequest.ToString(new object[] { "id", new[] { "a", "b" }, 7, true }));
        Assert.Equal("", VantorRequest.ToString(new List<string>()));
        // Null stays null, so a missing list differs from an empty one, which gives an empty text.
        Assert.Null(VantorRequest.ToString(null));
    }
}
