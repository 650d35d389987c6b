/*
 * Checks that AtomicFile.Write leaves either the old or the new content, never a mixture. The
 * first test starts this same assembly as a second process, in which SaveUntilKilled saves over
 * and over until the test kills it. Both sides agree on a pattern: the fill byte sets the content
 * and also the length, so Whole can tell a complete file from a torn one. The second test makes a
 * save fail without a kill.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using kvo.engine.system;

namespace kvo.engine.tests.system;

public sealed class AtomicFileTests : IDisposable
{
    const string SaverVariable = "KVO_TEST_SAVER";
    const int Length = 2_000_000;

    readonly string m_folder = Directory.CreateTempSubdirectory("kvo-save-").FullName;

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    /// <summary>
    /// Started with the environment variable, this program saves until it is killed, or for a minute.
    /// </summary>
    [ModuleInitializer]
    internal static void SaveUntilKilled()
    {
        if (Environment.GetEnvironmentVariable(SaverVariable) is not { } path) return;

        var life = Stopwatch.StartNew();
        // The fill runs from 1 to 200 and then starts at 1 again. It is never 0, the value with
        // which the test marks that nothing has been read yet.
        for (byte fill = 1; life.Elapsed < TimeSpan.FromMinutes(1); fill = (byte)(fill % 200 + 1))
        {
            byte[] content = new byte[Length + fill];
            Array.Fill(content, fill);
            AtomicFile.Write(path, content);
        }
        // Without this exit the child would go on to run the program itself after the initializer.
        Environment.Exit(0);
    }

    [Fact]
    public void A_file_stays_complete_when_the_program_is_killed_while_saving()
    {
        // The folder "deep" does not exist yet, so the first save also has to create it.
        string path = Path.Combine(m_folder, "deep", "save");
        byte last = 0;
        for (int round = 0; round < 8; round++)
        {
            using var saver =
                Process.Start(new ProcessStartInfo("dotnet", [typeof(AtomicFileTests).Assembly.Location])
                {
                    Environment = { [SaverVariable] = path },
                })!;
            // When a new content is there, the next save has begun.
            while (!saver.HasExited && (!File.Exists(path) || Whole(path) == last)) Thread.Yield();
            Assert.False(saver.HasExited);
            last = Whole(path);
            // The wait grows with each round, so the kills hit different moments of a save.
            Thread.SpinWait(round * 200_000);
            saver.Kill();
            saver.WaitForExit();
            last = Whole(path);
        }
    }

    /// <summary>The byte with which the whole file is filled.</summary>
    static byte Whole(string path)
    {
        byte[] content = File.ReadAllBytes(path);
        Assert.NotEmpty(content);
        Assert.Equal(Length + content[0], content.Length);
        Assert.False(content.AsSpan().ContainsAnyExcept(content[0]));
        return content[0];
    }

    [Fact]
    public void A_failed_save_leaves_the_old_file()
    {
        string path = Path.Combine(m_folder, "save");
        AtomicFile.Write(path, [1]);
        // A folder with the name of the temporary file blocks the save. The test relies on the
        // ending ".new" and must change along with it.
        Directory.CreateDirectory(path + ".new");
        Assert.ThrowsAny<Exception>(() => AtomicFile.Write(path, [2]));
        Assert.Equal([1], File.ReadAllBytes(path));
    }
}
