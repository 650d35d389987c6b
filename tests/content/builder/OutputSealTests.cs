/*
 * Leads a seal over a temporary folder through its states: neither whole nor broken at first,
 * whole after Set, and broken after Break or once a file in the folder is shortened or gone.
 */
using kvo.content.builder;

namespace kvo.content.tests.builder;

public sealed class OutputSealTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-output-").FullName;

    [Theory, InlineData("host/a.bytes"), InlineData("builtin.bytes"), InlineData("server.bytes")]
    public void Missing_and_cut_files_break_the_seal(string damaged)
    {
        Directory.CreateDirectory(Path.Combine(m_folder, "host"));
        foreach (string name in (string[])["host/a.bytes", "builtin.bytes", "server.bytes"])
            File.WriteAllBytes(Path.Combine(m_folder, name), [1, 2, 3]);
        var seal = new OutputSeal(m_folder, "sources");
        Assert.False(seal.IsWhole || seal.IsBroken);
        seal.Set();
        Assert.True(seal.IsWhole);
        seal.Break();
        Assert.True(seal.IsBroken && !seal.IsWhole);
        // Sealing again undoes Break, so below only the damaged file can be what breaks the seal.
        seal.Set();

        string file = Path.Combine(m_folder, damaged);
        File.WriteAllBytes(file, [1, 2]);
        Assert.True(seal.IsBroken && !seal.IsWhole);
        File.Delete(file);
        Assert.True(seal.IsBroken && !seal.IsWhole);

        // Content of older sources isn't damaged.
        var next = new OutputSeal(m_folder, "newer sources");
        // The damaged file is still missing here, yet a seal for other sources reports neither
        // state.
        Assert.False(next.IsWhole || next.IsBroken);
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);
}
