using System.IO.Hashing;
using System.Text.Json;
using kvo.engine.bundles;
using kvo.server;
using kvo.server.hosting;
using kvo.server.tests;

namespace kvo.client.tests;

/// <summary>Serves bundles that a test creates, and counts the requests for them.</summary>
sealed class AssetHost : IDisposable
{
    const string VersionFolder = "assetbundles/ver_7/android_str/";

    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-assets-").FullName;
    readonly LocalServer m_server;
    readonly Dictionary<string, object> m_list = [];
    int m_hashes;

    public AssetHost()
    {
        m_server = LocalServer.Start(new ServerOptions { MasterData = new SampleData(), ContentFolder = m_folder });
        ClientSettings.AssetHost = $"{m_server.Address}";
        cConstData.AbVer = "7";
    }

    /// <summary>Adds a bundle with a text at each path, all in the same folder.</summary>
    /// <returns>The name of its file.</returns>
    public string Add(string[] paths, params string[] dependencies) => Put("text of", paths, dependencies);

    /// <summary>Replaces the content of a bundle.</summary>
    public void Renew(params string[] paths) => Put("new text of", paths);

    string Put(string text, string[] paths, params string[] dependencies)
    {
        var name = AssetPath.Split(paths[0])!.Value.Bundle;
        var bundle = new BundleWriter(name);
        foreach (var path in paths) bundle.AddText(path, $"{text} {path}");
        var hash = $"{++m_hashes:x32}";
        var content = bundle.ToArray();
        m_list[name] = new
        {
            path = name, crc = Crc32.HashToUInt32(content), size = 1000, hash,
            dependencies = dependencies.Select(path => AssetPath.Split(path)!.Value.Bundle)
        };
        Write(VersionFolder + "ablist.json", JsonSerializer.Serialize(new { baseVersion = "7", data = m_list.Values }));
        var file = Path.Combine(m_folder, VersionFolder + hash + name);
        File.WriteAllBytes(file, content);
        return file;
    }

    public void Write(string path, string text)
    {
        var file = Path.Combine(m_folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>
    /// Lets the next requests for existing files fail. Earlier faults that haven't happened yet are removed.
    /// </summary>
    public void Fail(Fault fault, int times)
    {
        m_server.Options.Faults.Clear();
        m_server.Options.Faults.Add(fault with { Path = "assetbundles/", Times = times });
    }

    public void Recover() => m_server.Options.Faults.Clear();

    public void Dispose()
    {
        // The server of a later test may get the same port, and would also be asked for assets.
        (ClientSettings.AssetHost, cConstData.AbVer) = ("", "");
        m_server.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }
}
