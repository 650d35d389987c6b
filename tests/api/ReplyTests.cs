/*
 * Checks what replies contain: the order of their keys when written, which of them carry changes
 * and a time, and how lists and deep nesting are read. The expected JSON of the first test is
 * broken into lines for the eye alone and joined again before it is compared.
 */
using System.Text;
using System.Text.Json;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.api.tests;

public class ReplyTests
{
    [Fact]
    public void A_successful_reply_contains_status_changes_time_and_data()
    {
        GetWalletAllResponse200 reply = new(data: new([new("point", "gold", 5, 0, 1700000000)]));
        reply.status = new(0, "");
        reply.sync = new() { wallet = [new("player@A", [])] };
        reply.timesync = 253402300799;

        // Status, changes, log and time come before the data, and what is null is written as null
        // instead of being left out. The time doesn't fit into 32 bits.
        Assert.Equal("""
            {"status":{"code":0,"message":""},"sync":{"player":null,"module_prop":null,"unit":null,"bom":null,
            "composition":null,"wallet":[{"scope":"player@A","data":[]}],"item":null,"quest_record":null,
            "boxgacha_record":null,"mission_record":null,"mission_counter":null,"period":null,"limit":null,
            "story_record":null},"log":null,"timesync":253402300799,
            "data":{"wallets":[{"category":"point","name":"gold","val":5,"revision":0,"created_at":1700000000}]}}
            """.ReplaceLineEndings(""), Encoding.UTF8.GetString(KvoSerializer.Serialize(reply)));
    }

    /// <summary>
    /// The reply for 401 gets the same changes and time as the successful one, but they don't show:
    /// its SyncData is no SyncData, and its time is 0.
    /// </summary>
    [Theory]
    [InlineData(typeof(SkipTutorialResponse200),
        """{"status":{"code":7},"sync":{},"timesync":9,"data":{"a":1}}""", 7, true, 9)]
    [InlineData(typeof(LoginByClientCredentialResponse401),
        """{"status":{"code":7},"sync":{},"timesync":9}""", 7, false, 0)]
    [InlineData(typeof(GetPlayerResponse503),
        """{"data":{"maintenance":{"mode":"MAINTENANCE"}},"status":{"code":90000001}}""", 90000001, false, 0)]
    public void Only_successful_replies_have_changes_and_a_time(
        Type type, string json, int code, bool hasChanges, long time)
    {
        IResponseOkv reply = KvoDeserializer.Deserialize(type, Encoding.UTF8.GetBytes(json))!;

        Assert.Equal((code, hasChanges, time),
            (((ApiStatus)reply.ApiStatus!).code, reply.SyncData is SyncData, reply.SyncTime));
    }

    [Fact]
    public void Lists_are_read_without_their_nulls()
    {
        var data = KvoSerializer.Deserialize<SelectRentalUnitsResponse200Data>(
            """{"rental_units":[null,{"s":"x"},null],"owner_texts":[]}""")!;

        // The three lists differ: nulls are dropped from the first, an empty one stays empty, and
        // one whose key is missing is null.
        Assert.Equal("x", Assert.Single(data.rental_units!).s);
        Assert.Empty(data.owner_texts!);
        Assert.Null(data.rental_owners);
    }

    /// <summary>
    /// The limit must hold for both keys. 64 levels are read and 66 refused; a million must end in
    /// a JsonException too, not in a stack overflow, which would end the process.
    /// </summary>
    [Theory, InlineData("derived"), InlineData("unknown")]
    public void Records_that_are_nested_too_deeply_are_refused(string key)
    {
        Assert.NotNull(KvoSerializer.Deserialize<ResourceDeliverResult>(Levels(64)));
        Assert.ThrowsAny<JsonException>(() => KvoSerializer.Deserialize<ResourceDeliverResult>(Levels(66)));
        Assert.ThrowsAny<JsonException>(() => KvoSerializer.Deserialize<ResourceDeliverResult>(Levels(1_000_000)));

        // Each pair of brackets makes two levels, so 64 levels are 32 pairs. An opening piece is
        // the key and 5 more characters, 12 for "derived", so the closing pieces go in at 32 * 12
        // = 384.
        string Levels(int count) => new StringBuilder().Insert(0, $$"""{"{{key}}":[""", count / 2)
            .Insert(count / 2 * (key.Length + 5), "]}", count / 2).ToString();
    }
}
