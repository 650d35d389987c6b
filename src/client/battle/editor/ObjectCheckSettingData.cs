/*
 * Gives access to one shared settings asset, which is loaded when Entity is first read and then
 * kept in a static field.
 */
namespace kvo.client.battle;

/// <summary>Where tools that check the map's things look for them.</summary>
public sealed class ObjectCheckSettingData : DataAsset
{
    public const string dataPath = "ObjectCheckDataObj";

    static ObjectCheckSettingData? s_entity;

    string checkFolderResourcePath = "";
    string componentName = "";

    public static ObjectCheckSettingData? Entity
    {
        get
        {
            // A failed load leaves the field null, so the next read tries again and logs again;
            // callers have to expect null.
            s_entity ??= GameHost.Running.Assets.LoadBuiltIn<ObjectCheckSettingData>(dataPath);
            if (s_entity == null) Log.Error($"{dataPath}がResourceフォルダ内にありません");
            return s_entity;
        }
    }

    public string GetCheckFolderResourcePath => checkFolderResourcePath;
    public string GetComponentName => componentName;
}
