/*
 * Checks the tables that lead from a path to its request, from a status to its reply and from a
 * record to its formatter. One instance of each request, read from an empty object, supplies the
 * path, method, protection and reply types that the tests compare. Sample stands for a request
 * that no table knows.
 */
using kvo.api.json;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.api.tests;

public class OperationTests
{
    static readonly RequestBasic[] Requests =
        [.. Operations.Requests.Values.Select(type => (RequestBasic)KvoSerializer.Deserialize(type, "{}"u8)!)];

    [Fact]
    public void Operations_are_found_by_path_and_replies_by_status()
    {
        foreach (var request in Requests)
        {
            Assert.Equal(request.GetType(), Operations.Requests[request.API]);
            Assert.Contains(200, request.ResponseTypes.Keys);
            // The names must fit together: DrawGachaRequest with status 422 needs
            // DrawGachaResponse422.
            foreach (var (status, reply) in request.ResponseTypes)
                Assert.Equal(request.RequestType.Name.Replace("Request", $"Response{status}"),
                    KvoDeserializer.Deserialize(reply, "{}"u8)!.GetType().Name);
        }
    }

    [Fact]
    public void The_formatter_of_every_record_is_found()
    {
        foreach (var formatter in typeof(Reply).Assembly.GetTypes()
            .Where(type => type is { IsAbstract: false, IsGenericType: false }
                && type.IsAssignableTo(typeof(IRecordFormatter))))
        {
            // Single demands that a formatter has exactly one generic interface; its argument is
            // the record.
            Type record = formatter.GetInterfaces().Single(one => one.IsGenericType).GenericTypeArguments[0];
            Assert.IsType(formatter, GeneratedResolver_KVOPRODUCTGetFormatterHelper.GetFormatter(record));
        }
    }

    [Fact]
    public void Only_the_operations_before_the_login_need_no_token()
    {
        // The number after each path is its protection: 1 for plain, 2 for aes, 3 for rsa. A new
        // operation without a token has to be added to the list below.
        string[] open = [.. Requests.Where(request => !request.IsRequiredAuthToken)
            .Select(request => $"{request.API} {request.CryptoProtocol}").Order()];

        Assert.Equal(["appenv/ep-conf 1", "asset_bundle/version 1", "auth/credential/issue 3", "auth/handshake 3",
            "auth/login/credential 3",
            "debug/inbox/message/post 1", "maintenance/check 3"], open);
        Assert.Equal(["battle_log/put", "player/home/visit", "unit/protection"],
            Requests.Where(request => request.Method == "Put").Select(request => request.API).Order());
    }

    /// <summary>
    /// Words other than the exact "aes" and "rsa" give 1 without an error, even "AES" and null.
    /// </summary>
    [Theory]
    [InlineData("aes", 2), InlineData("rsa", 3), InlineData("AES", 1), InlineData("", 1), InlineData(null, 1)]
    public void The_protection_of_an_operation_must_be_spelt_exactly(string? word, int protocol) =>
        Assert.Equal(protocol, new Sample(word).CryptoProtocol);

    [Theory]
    [InlineData(typeof(string)), InlineData(typeof(int[])), InlineData(typeof(ApiStatus[])), InlineData(typeof(Sample)),
        InlineData(typeof(ResponseBasic))]
    public void Other_types_have_no_formatter(Type type)
    {
        Assert.Null(GeneratedResolver_KVOPRODUCTGetFormatterHelper.GetFormatter(type));
        // The bytes are no JSON, yet null comes back instead of an exception: an unknown type is
        // turned away before its text matters.
        Assert.Null(KvoDeserializer.Deserialize(type, "no JSON"u8));
    }

    sealed class Sample(string? protection) : RequestBasic("a/b", typeof(Sample), new Dictionary<int, Type>(), "Post",
        protection, false)
    {
        protected override void _ProcessResponse() { }
    }
}
