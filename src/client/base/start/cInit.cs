namespace kvo.client;

/// <summary>Prepares what has to exist before the first scene is loaded.</summary>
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
