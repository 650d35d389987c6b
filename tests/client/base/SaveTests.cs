/*
 * Saves values through cSaveUtl and ClientCredential, then changes the files in the Save folder by
 * hand to imitate damage, locked files and a program that ended halfway. Each kind of value has a
 * file named after its number. A login consists of two files that must change together: new ones
 * wait as .next, and a file named complete marks that both were written. cSaveUtl.Setup plays the
 * next start of the game and finishes such an exchange, so tests call it after they have arranged
 * the files.
 */
namespace kvo.client.tests;

public sealed class SaveTests : ClientTest
{
    static readonly cSaveUtl.SaveKind[] Pair =
        [cSaveUtl.SaveKind.ClientCredentialId, cSaveUtl.SaveKind.ClientCredentialPassword];

    /// <summary>
    /// The name is the number of the enum value, so renumbering SaveKind would make existing saves
    /// unreadable.
    /// </summary>
    string FileOf(cSaveUtl.SaveKind kind) => Path.Combine(Folder, "Save", $"{(int)kind}");

    [Fact]
    public void Saved_values_can_be_read_back()
    {
        cSaveUtl.Setup();
        // Setup stores one value of its own, deck 1. That is why the load below gives 1 and not
        // the default 0, and why it does so again after RemoveAll, while the list is gone.
        Assert.Equal(["1"], Directory.GetFiles(Path.Combine(Folder, "Save")).Select(Path.GetFileName));
        Assert.Equal(1, cSaveUtl.Load(cSaveUtl.SaveKind.SelectDeck, 0));
        Assert.True(cSaveUtl.Save(3, cSaveUtl.SaveKind.SelectDeck));
        Assert.True(cSaveUtl.Save(new List<int> { 4, 5 }, cSaveUtl.SaveKind.ViewMovieIds));
        Assert.Equal(3, cSaveUtl.Load(cSaveUtl.SaveKind.SelectDeck, 0));
        Assert.Equal([4, 5], cSaveUtl.Load<List<int>>(cSaveUtl.SaveKind.ViewMovieIds)!);
        Assert.True(cSaveUtl.RemoveAll());
        Assert.Equal(1, cSaveUtl.Load(cSaveUtl.SaveKind.SelectDeck, 0));
        Assert.Null(cSaveUtl.Load<List<int>>(cSaveUtl.SaveKind.ViewMovieIds));
    }

    /// <summary>Headers, a record with the value, and the end.</summary>
    [Theory]
    [InlineData(1, "0001000000FFFFFFFF0100000000000000" + "04010000000C" + "53797374656D2E496E743332" + "01000000"
        + "076D5F76616C7565" + "0008" + "01000000" + "0B")]
    [InlineData(true, "0001000000FFFFFFFF0100000000000000" + "04010000000E" + "53797374656D2E426F6F6C65616E"
        + "01000000" + "076D5F76616C7565" + "0001" + "01" + "0B")]
    [InlineData("名a", "0001000000FFFFFFFF0100000000000000" + "060100000004" + "E5908D61" + "0B")]
    public void A_saved_value_is_an_encrypted_object_graph(object value, string graph)
    {
        // The switch hands Save the real type of the value. Passed on directly, it would count as
        // object.
        Assert.True(value switch
        {
            int number => cSaveUtl.Save(number, cSaveUtl.SaveKind.SelectQuest),
            bool flag => cSaveUtl.Save(flag, cSaveUtl.SaveKind.SelectQuest),
            _ => cSaveUtl.Save((string)value, cSaveUtl.SaveKind.SelectQuest),
        });
        byte[] plain = Convert.FromHexString(graph);
        // Fills up with zeros to whole blocks of 32 bytes: the 54 bytes of the number become 64,
        // the 28 of the text become 32.
        Array.Resize(ref plain, (plain.Length + 31) / 32 * 32);
        var cipher = new Rijndael256("kkkkkkkkkkkkkkkkkkkkkkkkkkkkkkkk"u8.ToArray(),
            "vvvvvvvvvvvvvvvvvvvvvvvvvvvvvvvv"u8.ToArray());
        Assert.Equal(plain, cipher.Decrypt(File.ReadAllBytes(FileOf(cSaveUtl.SaveKind.SelectQuest))));
    }

    [Fact]
    public void A_damaged_save_is_deleted_but_one_that_can_not_be_read_at_the_moment_is_kept()
    {
        cSaveUtl.Save("text", cSaveUtl.SaveKind.UserId);
        // 33 bytes are no whole number of 32-byte blocks, so this can't be decrypted and counts as
        // damaged.
        File.WriteAllBytes(FileOf(cSaveUtl.SaveKind.UserId), new byte[33]);
        Assert.Equal("usual", cSaveUtl.Load(cSaveUtl.SaveKind.UserId, "usual"));
        Assert.False(File.Exists(FileOf(cSaveUtl.SaveKind.UserId)));

        cSaveUtl.Save("text", cSaveUtl.SaveKind.UserId);
        // The file is intact but holds a text. Asking for a number treats it as damaged too, so
        // the default 7 comes back and the file is deleted.
        Assert.Equal(7, cSaveUtl.Load(cSaveUtl.SaveKind.UserId, 7));
        Assert.False(File.Exists(FileOf(cSaveUtl.SaveKind.UserId)));

        // A folder in place of the file makes reading fail without proving any damage. The default
        // is returned, and saving is refused.
        Directory.CreateDirectory(FileOf(cSaveUtl.SaveKind.UserId));
        Assert.Equal("usual", cSaveUtl.Load(cSaveUtl.SaveKind.UserId, "usual"));
        Assert.False(cSaveUtl.Save("text", cSaveUtl.SaveKind.UserId));
    }

    [Fact]
    public void A_value_that_can_not_be_written_counts_until_the_game_ends()
    {
        const cSaveUtl.SaveKind kind = cSaveUtl.SaveKind.SelectDeck;
        Assert.True(cSaveUtl.Save(1, kind));
        // New content is first written beside the file under this name. A folder there makes the
        // write fail, yet the value 2 is still returned by Load.
        string beside = FileOf(kind) + ".new";
        Directory.CreateDirectory(beside);
        Assert.False(cSaveUtl.Save(2, kind));
        Assert.Equal(2, cSaveUtl.Load(kind, 0));

        Directory.Delete(beside);
        Assert.True(cSaveUtl.Save(3, kind));
        Assert.Equal(3, cSaveUtl.Load(kind, 0));
    }

    [Fact]
    public void A_list_that_could_not_be_read_is_not_replaced_by_a_new_one()
    {
        const cSaveUtl.SaveKind kind = cSaveUtl.SaveKind.StoriesTold;
        Assert.True(cSaveUtl.Save<List<string>>(["first", "second"], kind));
        // While this handle is open, nobody else can open the file. Load returns null, which looks
        // like an empty list to the caller.
        using (File.Open(FileOf(kind), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Null(cSaveUtl.Load<List<string>>(kind));
        // Refused, because a caller that took null for an empty list would wipe out both stories
        // here. Once a load has succeeded, saving works again.
        Assert.False(cSaveUtl.Save<List<string>>(["third"], kind));

        Assert.Equal(["first", "second"], cSaveUtl.Load<List<string>>(kind)!);
        Assert.True(cSaveUtl.Save<List<string>>(["first", "second", "third"], kind));
    }

    [Fact]
    public void A_damaged_or_missing_login_is_restored_from_its_copy()
    {
        Assert.True(new ClientCredential("id", "word").Save());
        string file = FileOf(cSaveUtl.SaveKind.ClientCredentialPassword);
        byte[] content = File.ReadAllBytes(file);
        // One changed bit is enough for the password to be taken from the copy. Unlike other
        // saves, the damaged file is kept, under the name .damaged.
        content[5] ^= 1;
        File.WriteAllBytes(file, content);

        Assert.Equal("word", ClientCredential.Load()!.Password);
        Assert.Equal(content, File.ReadAllBytes(file + ".damaged"));

        Assert.True(new ClientCredential("id", "word").Save());
        File.Delete(file);
        Assert.Equal("word", ClientCredential.Load()!.Password);
    }

    [Fact]
    public void Replacing_a_login_is_completed_after_the_program_was_interrupted()
    {
        Assert.True(new ClientCredential("old", "one").Save());
        // The new pair and the marker were written. Then the program ended after one of the two files was replaced.
        Assert.True(new ClientCredential("new", "two").Save());
        // Builds the state between the two replacements: the id is already new, the new password
        // still waits as .next, and the old password is back in place. Without the marker below,
        // nothing would tell that both new files are complete.
        File.Move(FileOf(cSaveUtl.SaveKind.ClientCredentialPassword),
            FileOf(cSaveUtl.SaveKind.ClientCredentialPassword) + ".next");
        new ClientCredentialBefore("one").Write(FileOf(cSaveUtl.SaveKind.ClientCredentialPassword));
        File.WriteAllBytes(Path.Combine(Folder, "Save", "complete"), []);
        cSaveUtl.Setup();

        var credential = ClientCredential.Load()!;
        // Reading the files as they lay would have paired the new id with the password "one".
        Assert.Equal(("new", "two"), (credential.Id, credential.Password));
    }

    [Fact]
    public void A_login_that_was_set_aside_is_kept_even_if_its_files_were_not_in_place_yet()
    {
        Assert.True(new ClientCredential("first", "one").Save());
        ClientCredential.SetAside();
        Assert.True(new ClientCredential("second", "two").Save());
        byte[] second = File.ReadAllBytes(FileOf(cSaveUtl.SaveKind.ClientCredentialPassword));
        // Both new files were written, but couldn't replace the old ones at once.
        foreach (var kind in Pair) File.Move(FileOf(kind), FileOf(kind) + ".next");
        // The files set aside at first return as the current login, while the second login waits
        // as .next with the marker.
        foreach (var kind in Pair) File.Copy(FileOf(kind) + ".old", FileOf(kind));
        File.WriteAllBytes(Path.Combine(Folder, "Save", "complete"), []);

        // Must set aside the waiting login, not the outdated files in place. As .old is taken by
        // the first login, the second gets .old2.
        ClientCredential.SetAside();
        Assert.Null(ClientCredential.Load());
        Assert.Equal(second, File.ReadAllBytes(FileOf(cSaveUtl.SaveKind.ClientCredentialPassword) + ".old2"));
        // A waiting file left behind would be moved into place here and bring the login back.
        cSaveUtl.Setup();
        Assert.Null(ClientCredential.Load());
    }

    sealed record ClientCredentialBefore(string Password)
    {
        /// <summary>
        /// Saves the password as UserId, whose file is named 0, and moves that file to the path.
        /// This gives a properly encrypted old file without touching the real login. The path must
        /// be free, as File.Move doesn't overwrite.
        /// </summary>
        public void Write(string path)
        {
            cSaveUtl.Save(Password, cSaveUtl.SaveKind.UserId);
            File.Move(Path.Combine(Path.GetDirectoryName(path)!, "0"), path);
        }
    }
}
