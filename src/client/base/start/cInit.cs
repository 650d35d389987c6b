namespace kvo.client;

/// <summary>Prepares what must be there before the first scene is loaded.</summary>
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
