using System.Text;
using kvo.client;
using kvo.engine.formats;
using kvo.engine.system;

namespace kvo.content.builder;

/// <summary>Writes finished bundles in the form that program, server and asset host expect.</summary>
/// <param name="renewsAll">Whether existing files are replaced as well.</param>
sealed class OutputWriter(string folder, BuildCache cache, bool renewsAll)
{
    /// <summary>
    /// The version of the folder. Other asset hosts keep several versions; this one always has only the newest
    /// content.
    /// </summary>
    const int Version = 1;

    /// <summary>The name of each file begins with the key of its content.</summary>
    const int KeyLength = 32;

    public void Write(BundleSet bundles)
    {
        cache.Replace(bundles.BuiltIn.Key, Path.Combine(folder, ContentBuild.BuiltInFile));
        cache.Replace(bundles.Server.Key, Path.Combine(folder, ContentBuild.ServerFile));

        string host = Path.Combine(folder, ContentBuild.HostFolder, "assetbundles", $"ver_{Version}",
            cConstData.GetPlatformName());
        var list = new cAssetBundleData { baseVersion = Version.ToString() };
        var names = new HashSet<string>();
        foreach (var bundle in bundles.Hosted)
        {
            string key = bundle.Key;
            var (crc, size) = cache.Describe(key);
            list.data.Add(new cAssetBundleInfo
            {
                path = bundle.Name, hash = key, crc = crc, size = size,
                dependencies = [.. bundles.AllNeedsOf(bundle)]
            });
            string file = Path.Combine(host, key + bundle.Name);
            if (renewsAll) cache.Replace(key, file);
            else cache.Link(key, file);
            names.Add(key + bundle.Name);
        }
        // A game that was open during an update goes on with the old list, so its files stay until the next build.
        string listFile = Path.Combine(host, "ablist.json");
        string before = File.Exists(listFile) ? File.ReadAllText(listFile) : "";
        AtomicFile.Write(listFile, Encoding.UTF8.GetBytes(JsonMapper.Write(list)));
        foreach (string file in Directory.EnumerateFiles(host, "*.bytes"))
        {
            string name = Path.GetFileName(file);
            if (!names.Contains(name) && !before.Contains(string.Concat(name.Take(KeyLength)))) File.Delete(file);
        }
    }
}
