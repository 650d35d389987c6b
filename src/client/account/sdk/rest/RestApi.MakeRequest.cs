using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantor.Sdk;

using Pairs = IEnumerable<KeyValuePair<string, string?>>;

/// <summary>
/// Posts a form to a server of the game itself, by way of the platform's relay, which vouches for the player.
/// </summary>
public static partial class RestApi
{
    const string FormType = "application/x-www-form-urlencoded";

    /// <summary>The address of the relay. The publisher of the game sets both.</summary>
    public static string RelayEndpoint { get; set; } = "";

    public static string RelayEndpointSandbox { get; set; } = "";

    [GeneratedRegex("""throw 1; < guard >{"(?:.+?)":(?<json>{.+})}""", RegexOptions.IgnoreCase)]
    private static partial Regex GuardedReply { get; }

    public static Observable<MakeRequestResult> PostMakeRequestAsObservable(string? name, string? callbackUrl,
        Pairs postData, Pairs? queryParams, OAuthKind oauthKind)
    {
        Need(callbackUrl, nameof(callbackUrl));
        NeedWord(oauthKind.ToString(), nameof(OAuthKind.TwoLegged), nameof(oauthKind));
        var settings = SdkPlugin.settings;
        var login = SdkPlugin.loginInfo;

        return FreshToken(settings, login).SelectMany(token =>
        {
            string form = RelayForm(name, callbackUrl!, postData, token, settings.oauthSignaturePublicKey);
            return CoreApi.RawRequestAsObservable("POST",
                settings.IsSandbox() ? RelayEndpointSandbox : RelayEndpoint, queryParams,
                [new("Content-Type", FormType)], Encoding.UTF8.GetBytes(form), oauthKind, SignedWith(settings, login),
                null);
        }).Select(ReadRelayed).OnErrorResumeAsFailure();
    }

    /// <summary>Requests a new security token first if the present one is too old.</summary>
    static Observable<string?> FreshToken(SdkSettings settings, LoginInfo login) =>
        !login.securityToken.IsExpired(DateTime.UtcNow)
            ? Observable.Return(login.securityToken.token)
            : CoreApi.UserTokenAsObservable(login.secondaryId, settings.appId, settings.IsSandbox(),
                settings.consumerKey, settings.consumerSecret).Select(static reply =>
            {
                string token = reply.result?.st ?? throw new WebException("no security token came");
                SdkPlugin.UpdateSecurityToken(new SecurityToken { token = token, dateTime = DateTime.UtcNow });
                return (string?)token;
            });

    internal static string RelayForm(string? name, string callbackUrl, Pairs postData, string? token,
        string? publicKey)
    {
        List<(string Name, string? Value)> fields =
        [
            ("name", name),
            ("url", callbackUrl),
            ("httpMethod", "POST"),
            ("headers", FormType),
            // Each value is escaped before the whole form is, so that a value can't add further fields.
            ("postData", string.Join('&', postData.Where(static pair => pair.Key != "")
                .Select(static pair => $"{Escape(pair.Key)}={Escape(pair.Value ?? "")}"))),
            ("authz", "signed"),
            ("st", token),
            ("contentType", "JSON"),
            ("numEntries", "3"),
            ("getSummaries", "false"),
            ("signOwner", "true"),
            ("signViewer", "true"),
            ("container", "vantor"),
            ("bypassSpecCache", ""),
            ("getFullHeaders", "false"),
            ("oauthState", ""),
            ("OAUTH_REQUEST_TOKEN", ""),
            ("OAUTH_REQUEST_TOKEN_SECRET", ""),
            ("OAUTH_SIGNATURE_PUBLICKEY", string.IsNullOrEmpty(publicKey) ? null : publicKey),
        ];
        // The relay expects its token without escaping.
        return string.Join('&', fields.Where(static field => field.Value != null).Select(static field =>
            $"{field.Name}={(field.Name == "st" ? field.Value : Escape(field.Value!))}"));
    }

    static MakeRequestResult ReadRelayed(RawResult reply)
    {
        var match = GuardedReply.Match(Encoding.UTF8.GetString(reply.body));
        if (!match.Success) throw new WebException("make-request reply not readable");

        var result = JsonMapperSettings.Mapper.Read<MakeRequestResult>(match.Groups["json"].Value)!;
        result.statusCode = reply.statusCode;
        return result;
    }

    static string Escape(string text) => NetUtility.EscapeUriDataString(text);
}
