namespace kvo.client;

/// <summary>What must have happened before the first scene is loaded.</summary>
public static class cInit
{
    public static void Bootstrap()
    {
        oAppConfig.Setup();
        cSaveUtl.Setup();
        Log.IsOn = false;
        GameHost.AtEnd(static () => Log.IsOn = true);
    }
}
