/*
 * Carries version values from a built-in asset into the constants of the running program. Setup
 * loads the asset and copies two of its values to cConstData, so it has to run before anything
 * reads them there.
 */
namespace kvo.client;

/// <summary>The versions with which the program was built.</summary>
public sealed class oAppConfig : DataAsset
{
    [Template] string m_networkVer = "1.0.0";
    [Template] int m_assetbundleVer = 110;
    [Template] int m_preDlListVer = 11;

    public string NetVer { get => m_networkVer; set => m_networkVer = value; }
    public int BdlVer { get => m_assetbundleVer; set => m_assetbundleVer = value; }
    public int PreVer { get => m_preDlListVer; set => m_preDlListVer = value; }

    public static oAppConfig? Load() => GameHost.Running.Assets.LoadBuiltIn<oAppConfig>("OnMemoryData/AppConfig");

    public static void Setup()
    {
        // Without the asset, cConstData keeps the values it had.
        if (Load() is not { } config)
        {
            Log.Error("no AppConfig.");
            return;
        }
        cConstData.NetVer = config.NetVer;
        // The number becomes text, so 110 is stored as "110".
        cConstData.AbVer = $"{config.BdlVer}";
    }
}
