/*
 * Checks that AddressOpener reports a failed helper program through its static Failed event. The
 * search path of the process is replaced by a folder that holds only a fake xdg-open, so no real
 * browser starts. Count collects the failures, HasFailed runs frames while it waits for them, and
 * Dispose undoes the changes to the process.
 */
using kvo.engine.system;

namespace kvo.engine.tests.system;

/// <summary>A folder with a small script replaces the programs of the machine.</summary>
public sealed class AddressOpenerTests : IDisposable
{
    readonly GameHost m_host = new(new HostOptions { IsHeadless = false });
    readonly string m_programs = Directory.CreateTempSubdirectory("kvo-programs-").FullName;
    readonly string? m_path = Environment.GetEnvironmentVariable("PATH");
    int m_failures;

    public AddressOpenerTests() => AddressOpener.Failed += Count;

    [Fact]
    public void A_machine_without_a_browser_is_noticed()
    {
        if (!OperatingSystem.IsLinux()) return;

        string helper = Path.Combine(m_programs, "xdg-open");
        // An address with "known" in it ends with code 0, another one with 3, which has to count
        // as a failure.
        File.WriteAllText(helper, """
            #!/bin/sh
            case $1 in *known*) exit 0;; *) exit 3;; esac
            """);
        File.SetUnixFileMode(helper, (UnixFileMode)0b111_101_101);
        Environment.SetEnvironmentVariable("PATH", m_programs);
        Assert.True(AddressOpener.Open("https://example.com/known"));
        // Open still returns true here, because the exit code is known only later.
        Assert.True(AddressOpener.Open("https://example.com/"));
        Assert.True(SpinWait.SpinUntil(HasFailed, TimeSpan.FromSeconds(8)));
        Assert.Equal(1, m_failures);

        File.Delete(helper);
        // Without the helper the failure is counted before Open returns, so no frame is needed.
        Assert.True(AddressOpener.Open("https://example.com/"));
        Assert.Equal(2, m_failures);
    }

    public void Dispose()
    {
        // The event and the search path belong to the whole process and would reach into later
        // tests.
        AddressOpener.Failed -= Count;
        Environment.SetEnvironmentVariable("PATH", m_path);
        m_host.Dispose();
        Directory.Delete(m_programs, recursive: true);
    }

    bool HasFailed()
    {
        m_host.Frame();
        return m_failures > 0;
    }

    void Count() => m_failures++;
}
