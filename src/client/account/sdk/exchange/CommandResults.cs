namespace Vantor.Sdk;

/// <summary>The platform's reply to "config/get".</summary>
public sealed class ConfigGetResult
{
    public string? code;
    public Result? result;

    public sealed class Result
    {
        public string? site;
        public Titles? title;
        public Pages? webview;
        public SocialApi? social_api;
        public Portal? portal;
        public Maintenance? maintenance;
    }

    public sealed class Titles
    {
        public string? profile, setting, invite, inquiry, support, rule;
    }

    public sealed class Pages
    {
        public string? profile, setting, invite, inquiry, support;
    }

    public sealed class SocialApi
    {
        public string? scheme, host, endpoint;
    }

    public sealed class Portal
    {
        public string? rule;
    }

    public sealed class Maintenance
    {
        public int flag;
        public string? message;
    }
}

/// <summary>The platform's reply to "user/check" and "user/token".</summary>
public sealed class UserCheckResult
{
    public string? code;
    public Result? result;

    public sealed class Result
    {
        public string? user_id, oauth_token, oauth_token_secret;

        /// <summary>The security token.</summary>
        public string? st;
    }
}

/// <summary>The reply to "user/token", for callers who only need the security token.</summary>
public sealed class UserTokenResult
{
    public string? code;
    public Result? result;

    public sealed class Result
    {
        public string? st;
    }
}

/// <summary>The sandbox's reply to a login with a password.</summary>
public sealed class AuthLoginResult
{
    public int error;
    public Data? data;

    public sealed class Data
    {
        public string? memberId, uniqueId, secureId, renewToken, mailFlag, loginDevice, appToken, url, grade;
    }
}
