/*
 * Pins down how lenient and how strict reading is, with GetWalletAllResponse200 as the example.
 * Keys may be missing, repeated, unknown or in any order, while a value of the wrong kind or
 * broken JSON refuses the whole reply with a JsonException. The message of that exception is
 * tested too, as it names the byte and what was expected there.
 */
using System.Text.Json;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.api.tests;

public class ReadingTests
{
    static GetWalletAllResponse200? Read(string json) => KvoSerializer.Deserialize<GetWalletAllResponse200>(json);

    [Theory]
    [InlineData("""{"data":{"wallets":[]},"timesync":9,"sync":null,"status":{"code":1}}""", 9, 1)] // any order
    [InlineData("""{"timesync":5,"status":{"code":2},"timesync":9}""", 9, 2)] // the last one counts
    [InlineData("""{"st\u0061tus":{"code":1},"Status":{"code":2},"timesync":9}""", 9, 0)] // keys count as written
    [InlineData("""{"new":{"a":[1,{"status":{"code":3}}]},"status":{"x":[[]],"code":1},"timesync":9}""", 9, 1)]
    [InlineData("""{}""", 0, 0)]
    [InlineData("""{"status":null,"log":null,"data":null}""", 0, 0)]
    public void Values_are_read_by_their_keys_and_all_of_them_may_be_missing(string json, long time, int code)
    {
        IResponseOkv reply = Read(json)!;

        Assert.Equal(time, reply.SyncTime);
        // A missing status counts as 0, so the rows with null or with a key spelt otherwise expect
        // 0.
        Assert.Equal(code, (reply.ApiStatus as ApiStatus)?.code ?? 0);
        Assert.Null(reply.SyncData);
    }

    /// <summary>
    /// 2147483648 is one more than an int holds. The last four rows are a reply cut short, two
    /// values in a row, and no text at all, besides a list in place of the record.
    /// </summary>
    [Theory]
    [InlineData("""{"timesync":null}""")]
    [InlineData("""{"timesync":"9"}""")]
    [InlineData("""{"timesync":9.5}""")]
    [InlineData("""{"status":{"code":2147483648}}""")]
    [InlineData("""{"status":[]}""")]
    [InlineData("""{"data":{"wallets":{}}}""")]
    [InlineData("""{"log":[1]}""")]
    [InlineData("""{"log":["\ud800"]}""")]
    [InlineData("""[]""")]
    [InlineData("""{"status":{"code":1}""")]
    [InlineData("""{}{}""")]
    [InlineData("")]
    public void A_value_of_a_wrong_kind_makes_the_whole_reply_invalid(string json) =>
        Assert.ThrowsAny<JsonException>(() => Read(json));

    /// <summary>
    /// Bytes count from zero, and a wrong text is reported at its opening quote: in the first row
    /// that is 13, after 11 for the colon and 12 for the space. The third row shows that the value
    /// of an unknown key must be valid JSON too.
    /// </summary>
    [Theory]
    [InlineData("""{"timesync": "9"}""", "byte 13: found '\"', expected a whole number of 64 bits")]
    [InlineData("""{"log":["a","\ud800"]}""", "byte 12: found '\"', expected a text of whole characters")]
    [InlineData("""{"new":[1,x]}""", "byte 10: found 'x', expected valid JSON")]
    [InlineData("""{"status":{"code":1""", "byte 19: found the end, expected a comma or a bracket")]
    public void An_error_tells_its_place(string json, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<JsonException>(() => Read(json)).Message);

    [Fact]
    public void The_word_null_gives_no_record() => Assert.Null(Read("null"));
}
