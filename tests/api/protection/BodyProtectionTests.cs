/*
 * Checks when the headers mark a reply as protected, and what a secret gives back after being
 * stored with or without an RSA key.
 */
using kvo.api.protection;

namespace kvo.api.tests.protection;

public sealed class BodyProtectionTests
{
    /// <summary>
    /// Null stands for a missing header, which counts as unprotected.
    /// </summary>
    [Theory, InlineData(null, false), InlineData("1", false), InlineData("2", true), InlineData("3", true)]
    public void A_reply_is_protected_when_its_protocol_is_above_1(string? protocol, bool isProtected)
    {
        var headers = new Dictionary<string, string>();
        if (protocol is not null) headers["x-qz-protocol"] = protocol;
        Assert.Equal(isProtected, BodyProtection.IsProtected(headers));
    }

    [Fact]
    public void A_secret_replaces_all_letters_beyond_ASCII()
    {
        using var rsa = new RsaCrypt(new ProtectionSettings());
        // One letter becomes one question mark, so the length stays the same.
        Assert.Equal("pass?word", new SecretString("passéword").Restore());
        Assert.Equal("password", new SecretString("password", rsa).Restore());
    }
}
