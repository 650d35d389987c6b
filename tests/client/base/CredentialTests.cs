using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace kvo.client.tests;

public sealed class CredentialTests : ClientTest
{
    const string SaverVariable = "KVO_TEST_CREDENTIAL_SAVER";

    /// <summary>
    /// Started with the environment variable, this program saves one credential after the other until it is killed, or
    /// for a minute.
    /// </summary>
    [ModuleInitializer]
    internal static void SaveUntilKilled()
    {
        if (Environment.GetEnvironmentVariable(SaverVariable) is not { } folder) return;

        ClientSettings.SaveKey = new string('k', 32);
        ClientSettings.SaveVector = new string('v', 32);
        using var host = new GameHost(new HostOptions { DataFolder = folder });
        cSaveUtl.Setup();
        var life = Stopwatch.StartNew();
        for (int i = Number(ClientCredential.Load()) + 1; life.Elapsed < TimeSpan.FromMinutes(1); i++)
            new ClientCredential($"id {i}", $"password {i}").Save();
        Environment.Exit(0);
    }

    [Fact]
    public void Id_and_password_belong_together_even_when_the_program_is_killed_while_saving()
    {
        Assert.True(new ClientCredential("id 0", "password 0").Save());
        int last = 0;
        for (int round = 0; round < 8; round++)
        {
            using var saver =
                Process.Start(new ProcessStartInfo("dotnet", [typeof(CredentialTests).Assembly.Location])
                {
                    Environment = { [SaverVariable] = Folder },
                })!;
            var written = File.GetLastWriteTimeUtc(Path.Combine(Folder, "Save", "35"));
            while (!saver.HasExited && File.GetLastWriteTimeUtc(Path.Combine(Folder, "Save", "35")) == written)
                Thread.Yield();
            Thread.SpinWait(round * 50_000);
            Assert.False(saver.HasExited);
            saver.Kill();
            saver.WaitForExit();

            // As at the next start of the game.
            cSaveUtl.Setup();
            int now = Number(ClientCredential.Load());
            Assert.True(now > last, $"{now} after {last}");
            last = now;
        }
    }

    [Fact]
    public void A_login_that_can_not_be_read_at_the_moment_is_not_replaced()
    {
        Assert.True(new ClientCredential("old", "one").Save());
        using (var locked = new FileStream(Path.Combine(Folder, "Save", "34"), FileMode.Open, FileAccess.ReadWrite,
            FileShare.None))
        {
            Assert.Null(ClientCredential.Load());
        }
        Assert.False(new ClientCredential("new", "two").Save());
        Assert.Equal("one", ClientCredential.Load()!.Password);
        Assert.True(new ClientCredential("new", "two").Save());
        Assert.Equal("two", ClientCredential.Load()!.Password);
    }

    /// <summary>Another program may keep a file open for a moment, as virus scanners do on Windows.</summary>
    [Fact]
    public void A_login_whose_files_can_not_be_replaced_yet_counts_as_stored()
    {
        Assert.True(new ClientCredential("old", "one").Save());
        var password = Path.Combine(Folder, "Save", "35");
        File.Delete(password);
        // No file can take the place of this folder.
        Directory.CreateDirectory(Path.Combine(password, "in the way"));

        Assert.True(new ClientCredential("new", "two").Save());
        Assert.Equal(("new", "two"), Pair());

        Directory.Delete(password, recursive: true);
        cSaveUtl.Setup();
        Assert.Equal(("new", "two"), Pair());

        // The second copies have to belong to the new login as well.
        foreach (var kind in (string[])["34", "35"]) File.WriteAllText(Path.Combine(Folder, "Save", kind), "damaged");
        Assert.Equal(("new", "two"), Pair());
    }

    /// <summary>The program ended while it replaced the old login, and one of the new files is damaged.</summary>
    [Theory, InlineData("34", false), InlineData("35", false), InlineData("34", true), InlineData("35", true)]
    public void A_damaged_new_login_leaves_the_old_one(string damaged, bool isOtherInPlace)
    {
        string other = damaged == "34" ? "35" : "34";
        Assert.True(new ClientCredential("new", "two").Save());
        var content = File.ReadAllBytes(PathOf(other));
        Assert.True(new ClientCredential("old", "one").Save());
        File.WriteAllBytes(PathOf(isOtherInPlace ? other : $"{other}.next"), content);
        File.WriteAllText(PathOf($"{damaged}.next"), "damaged");
        File.WriteAllText(PathOf("complete"), "");

        // Reading it before the exchange has ended must not cost anything either.
        Assert.Equal((null, null), Pair());
        Assert.True(ClientCredential.IsLocked);
        cSaveUtl.Setup();
        Assert.Equal(("old", "one"), Pair());
        Assert.True(new ClientCredential("next", "three").Save());
        Assert.Equal(("next", "three"), Pair());
    }

    string PathOf(string file) => Path.Combine(Folder, "Save", file);

    static (string?, string?) Pair()
    {
        var stored = ClientCredential.Load();
        return (stored?.Id, stored?.Password);
    }

    /// <summary>The number of a credential, which is part of both its id and its password.</summary>
    static int Number(ClientCredential? credential)
    {
        Assert.NotNull(credential);
        Assert.Equal(credential.Id.Replace("id", "password"), credential.Password);
        return int.Parse(credential.Id.Split(' ')[1]);
    }
}
