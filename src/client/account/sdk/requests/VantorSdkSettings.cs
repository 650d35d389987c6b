using Vantor.Sdk.Api;

namespace Vantor.Sdk;

/// <summary>Everything that a request object may know of game and player, at the time of the call.</summary>
public sealed record VantorSdkSettings(string? AppId, string? GameName, DevelopmentMode DevelopmentMode,
    bool IsRestricted, string? UserId, string? SecondaryId);

public enum DevelopmentMode { Sandbox = 1, Release = 2, GuestSandbox = 3, GuestRelease = 4 }

/// <summary>The creators of request objects. Each is created at its first use.</summary>
public sealed partial class Vantor
{
    static VantorRequestApi? s_requestApi;
    static VantorBatchApi? s_batchApi;

    public static VantorRequestApi RequestApi => s_requestApi ??= new VantorRequestApi();
    public static VantorBatchApi BatchApi => s_batchApi ??= new VantorBatchApi();

    public static VantorSdkSettings Settings
    {
        get
        {
            var (game, player) = (SdkPlugin.settings, SdkPlugin.loginInfo);
            return new(game.appId, game.gameName, game.developmentMode switch
            {
                "release" => DevelopmentMode.Release,
                "guest_sandbox" => DevelopmentMode.GuestSandbox,
                "guest_release" => DevelopmentMode.GuestRelease,
                _ => DevelopmentMode.Sandbox,
            }, SdkPlugin.socialApiPath.restricted, player.userId, player.secondaryId);
        }
    }
}
