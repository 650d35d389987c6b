/*
 * Checks that cached files outlast the object that wrote them, that damage is noticed, and that
 * copies replace older files whole. The tests reach into the cache folder by the beginning of a
 * file's name to damage or delete entries behind the cache's back.
 */
using kvo.content.builder;

namespace kvo.content.tests.builder;

public sealed class BuildCacheTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new object for each test, so no two tests share a folder.
    /// </summary>
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-cache-").FullName;

    [Fact]
    public void The_cache_keeps_finished_files()
    {
        new BuildCache(m_folder).Add("first", [1, 2, 3]);
        var cache = new BuildCache(m_folder);
        cache.Add("second", [4]);
        Assert.True(cache.Has("first"));
        Assert.False(cache.Has("third"));
        Assert.Equal(3, cache.Describe("first").Size);

        Assert.True(cache.IsSound("first"));
        // The wrong content is as long as the right one, one byte, so size alone can't reveal it.
        File.WriteAllBytes(Directory.GetFiles(m_folder, "second*").Single(), [5]);
        Assert.False(cache.IsSound("second"));
        cache.Add("second", [4]);

        // Neither the file nor its folder exists at first.
        string place = Path.Combine(m_folder, "host", "news", "a.png");
        cache.Replace("first", place);
        Assert.Equal([1, 2, 3], File.ReadAllBytes(place));
        // The second round replaces a file by an equal one. Neither round may leave another file
        // beside it.
        for (int i = 0; i < 2; i++)
        {
            cache.Replace("second", place);
            Assert.Equal([4], File.ReadAllBytes(place));
            Assert.Equal([place], Directory.GetFiles(Path.GetDirectoryName(place)!));
        }

        // The old file stays until the new one is complete.
        File.Delete(Directory.GetFiles(m_folder, "first*").Single());
        Assert.Throws<FileNotFoundException>(() => cache.Replace("first", place));
        Assert.Equal([4], File.ReadAllBytes(place));
    }

    [Fact]
    public void A_cached_file_is_made_again_only_when_it_is_damaged()
    {
        int made = 0;
        // The second byte counts the calls: it stays 1 while the file is sound and becomes 2 once
        // it was damaged.
        byte[] Take() => new BuildCache(m_folder).Take("page", () => [1, (byte)++made]);
        Assert.Equal([1, 1], Take());
        Assert.Equal([1, 1], Take());

        File.WriteAllBytes(Directory.GetFiles(m_folder, "page*").Single(), [1]);
        Assert.Equal([1, 2], Take());
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);
}
