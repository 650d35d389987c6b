using kvo.client;

namespace kvo.content.builder;

/// <summary>Converts the folders of "keep.txt" to the names of their bundles in the client.</summary>
static class KeepList
{
    const string File = "keep.txt";
    const string Asset = "Font/FontDefine/DontClearFonts.asset";

    public static ContentFile Read(string folder, ContentErrors errors)
    {
        var list = new DontClearABList();
        WordLines.Read(File, System.IO.File.ReadAllText(Path.Combine(folder, File)), errors, (_, _, words) =>
            list.DontRemoveAb.Add(AssetPath.BundleOfFolder(words[0])
                ?? throw new FormatException($"\"{words[0]}\" is no folder with a bundle")));
        return ContentFile.Of(Asset, list);
    }
}
