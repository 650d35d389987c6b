using System.Text.Json;
using kvo.client;
using kvo.engine.formats;

namespace kvo.content.builder;

/// <summary>Converts the folders of "keep.txt" to the names of their bundles in the client.</summary>
static class KeepList
{
    const string Path = "Font/FontDefine/DontClearFonts.asset";

    public static ContentFile Read(string file)
    {
        var folders = File.ReadLines(file).Select(line => line.Trim()).Where(line => line.Length > 0 && line[0] != '#');
        var record = new Dictionary<string, IEnumerable<string?>>
        {
            ["m_dontRemoveAb"] = folders.Select(AssetPath.BundleOfFolder),
        };
        return ContentFile.Of(Path, JsonMapper.Read<DontClearABList>(JsonSerializer.Serialize(record)));
    }
}
