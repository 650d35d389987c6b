using kvo.client;

namespace kvo.content.builder;

/// <summary>Converts the folders of "keep.txt" to the names of their bundles in the client.</summary>
static class KeepList
{
    const string Path = "Font/FontDefine/DontClearFonts.asset";

    public static ContentFile Read(string file)
    {
        var list = new DontClearABList();
        foreach (var (_, _, words) in WordLines.Of(File.ReadAllText(file)))
            list.DontRemoveAb.Add(AssetPath.BundleOfFolder(words[0])!);
        return ContentFile.Of(Path, list);
    }
}
