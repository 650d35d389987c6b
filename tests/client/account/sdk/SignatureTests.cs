/*
 * Compares the headers of OAuthUtils with known signatures, and checks how NetUtility writes paths
 * and queries. A signature depends on a nonce and a time, so both are passed in as fixed values
 * wherever the result is compared. The test of incomplete keys leaves them out, because it expects
 * an exception instead of a header. Everything is compared as text, without a server.
 */
using Vantor.Sdk;

namespace kvo.client.tests.account.sdk;

/// <summary>The platform refuses a request if a single byte of its signature is wrong.</summary>
public sealed class SignatureTests
{
    /// <summary>
    /// The secrets contain a space and an ampersand on purpose. OAuth joins both with an ampersand
    /// to form the key, so each must be escaped first: "c%20s&amp;t%26s".
    /// </summary>
    static readonly OAuthParams Game = new("ck", "c s", new AccessToken { token = "tk", tokenSecret = "t&s" });

    [Fact]
    public void The_example_from_the_standard_gets_its_known_signature()
    {
        // The two query values, file and size, are part of the signature but don't appear in the
        // header.
        var photos = new OAuthParams("dpf43f3p2l4k3l03", "kd24iq12o263ja94",
            new AccessToken { token = "nnpp935s01sl7vtp", tokenSecret = "pfsferu6ol9j7j98" });
        Assert.Equal("Authorization: OAuth oauth_consumer_key=\"dpf43f3p2l4k3l03\",oauth_nonce=\"kllo9940pd9333jh\","
            + "oauth_signature=\"tR3%2BTy81lMeYAr%2FFid0kMTYa%2FWM%3D\",oauth_signature_method=\"HMAC-SHA1\","
            + "oauth_timestamp=\"1191242096\",oauth_token=\"nnpp935s01sl7vtp\",oauth_version=\"1.0\"",
            OAuthUtils.CreateAuthorizationHeader(OAuthKind.ThreeLegged, photos, "GET",
                "http://photos.example.net/photos", [new("file", "vacation.jpg"), new("size", "original")], null,
                "kllo9940pd9333jh", 1191242096));
    }

    // Calculated with another program.
    [Theory]
    [InlineData(OAuthKind.ThreeLegged, "GET", "https://platform.example/social/people/@me/@self", "fields",
        "id,nickname", "42", "uBMgYZf5sYdXaySkfE0gkm+Lw3o=")]
    [InlineData(OAuthKind.TwoLegged, "DELETE", "https://platform.example:8443/social/appdata", "q", "灯 a+b~", null,
        "ts110MPsjpiZSWjER8eOMBr014M=")]
    public void Signatures_cover_the_query_and_the_player_but_no_missing_values(OAuthKind kind, string method,
        string url, string name, string value, string? requestor, string signature)
    {
        // The count without a value must not change the signature. The second case also covers a
        // port that isn't the default, which belongs to the signed address, and characters that
        // are escaped (灯, space, +) or kept (~).
        string header = OAuthUtils.CreateAuthorizationHeader(kind, Game, method, url,
            [new(name, value), new("count", null)], [new("requestor_id", requestor)],
            "01234567-89ab-cdef-0123-456789abcdef", 1700000000);

        // The signature is Base64, so its + and = are escaped in the header: "km+Lw3o=" ends as
        // "km%2BLw3o%3D".
        Assert.Contains($"oauth_signature=\"{Uri.EscapeDataString(signature)}\"", header);
        // Game has a token in both cases, but a two-legged request must not mention it.
        Assert.Equal(kind == OAuthKind.ThreeLegged, header.Contains("oauth_token="));
        // Unlike the query, the requestor is written into the header, at its end, and only if
        // there is one.
        Assert.Equal(requestor != null, header.EndsWith(",requestor_id=\"42\""));
        Assert.DoesNotContain($"{name}=", header);
    }

    /// <summary>
    /// Each case spoils one thing. The first has a complete key and fails only because of its kind;
    /// the token and its secret are required just for three-legged requests.
    /// </summary>
    [Theory]
    [InlineData(OAuthKind.None, "k", "s", "t", "u", "oauthKind must not be None")]
    [InlineData(OAuthKind.TwoLegged, "", "s", "t", "u", "oauthParams.consumerKey must not be Null or Empty.")]
    [InlineData(OAuthKind.TwoLegged, "k", null, "t", "u", "oauthParams.consumerSecret must not be Null or Empty.")]
    [InlineData(OAuthKind.ThreeLegged, "k", "s", "", "u",
        "When using 3-legged OAuth, AccessToken must not be Null or Empty.")]
    [InlineData(OAuthKind.ThreeLegged, "k", "s", "t", null,
        "When using 3-legged OAuth, AccessTokenSecret must not be Null or Empty.")]
    public void A_signature_needs_a_complete_key(OAuthKind kind, string? key, string? secret, string? token,
        string? tokenSecret, string complaint)
    {
        var with = new OAuthParams(key, secret, new AccessToken { token = token, tokenSecret = tokenSecret });
        Assert.Equal(complaint, Assert.Throws<ArgumentException>(() =>
            OAuthUtils.CreateAuthorizationHeader(kind, with, "GET", "https://a.example/", null, null)).Message);
    }

    [Fact]
    public void Ids_are_escaped_so_that_they_stay_one_part_of_a_path()
    {
        var address = new UriBuilder("https://platform.example/social/");
        // The null is skipped. An id that already contains %2F gets its percent sign escaped, so
        // it is read back as the same id and not as a slash. Commas stay, which keeps lists of ids
        // readable.
        NetUtility.AppendSteps(address, "@me", null, "a/../b?c#d%2F,e");
        Assert.Equal("https://platform.example/social/@me/a%2F..%2Fb%3Fc%23d%252F,e", address.Uri.AbsoluteUri);
        // Escaping can't help here: dots are never escaped, and an address would resolve this step
        // to its parent folder.
        Assert.Throws<ArgumentException>(() => NetUtility.AppendSteps(address, ".."));
    }

    [Fact]
    public void Queries_can_be_written_and_read()
    {
        // Normalizing sorts the pairs, so a comes before b, and the quote surrounds each whole
        // pair.
        Assert.Equal("'a=1'&'b=2%20%40'",
            NetUtility.EncodeQuery([new("b", "2 @"), new("a", "1")], normalize: true, quote: "'"));
        // All leading question marks are skipped. A part without exactly one equals sign keeps its
        // name and gets null as its value, as b and c show.
        Assert.Equal([new("a", "1"), new("b", null), new("c", null)], NetUtility.ParseQueryString("??a=1&b&c=1=2"));
    }
}
