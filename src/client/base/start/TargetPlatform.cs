namespace kvo.client;

/// <summary>The distribution for which a row of a table is meant.</summary>
public static class cTargetPlatformExpand
{
    /// <summary>Whether a row is meant for this distribution, the one of the platform's store.</summary>
    public static bool IsTargetEnvironment(TargetPlatform platform)
    {
        if (Enum.IsDefined(platform))
            return platform is TargetPlatform.All or TargetPlatform.Store or TargetPlatform.PlayStore;

        Log.Error($"未ハンドルのPlatform: {platform}");
        return false;
    }
}

/// <summary>The distribution for which an object of a template is meant.</summary>
public sealed class PlatformCondition
{
    public enum Target { Any = 0, Android = 1, IOS = 2, Browser = 3, AndroidOrIOS = 4 }
    public enum RESTRICTED { Any = 0, No = 1, Yes = 2 }
    public enum Store { Any = 0, No = 1, Yes = 2 }

    public Target target;
    public RESTRICTED restricted;
    public Store store;

    public bool IsOk() =>
        target is not (Target.IOS or Target.Browser) && restricted != RESTRICTED.Yes && store != Store.No;
}

/// <summary>Shows its object only if one of its conditions is fulfilled.</summary>
public sealed class PlatformConditionalActivator : Component
{
    [Template] List<PlatformCondition> conditions = [];

    protected override void OnCreate() => Object.IsActive = conditions.Exists(static condition => condition.IsOk());
}
