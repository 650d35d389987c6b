/*
 * Checks three links to the system: which addresses AddressOpener accepts, how StoredSettings
 * treats missing and damaged values, and how NativeObject calls a class by its name. The first two
 * need no scene. In the third, Library stands behind the native name and answers through a message
 * that BridgeEar hears.
 */
using kvo.engine.system;

namespace kvo.engine.tests.system;

public sealed class SystemTests : GameTest
{
    [Theory]
    [InlineData("https://example.com/a?b=c", true)]
    [InlineData("http://127.0.0.1:80/", true)]
    [InlineData("mailto:a@example.com?subject=%E5%90%8D", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("steam://run/1", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("-h", false)]
    [InlineData("", false)]
    public void Only_web_and_mail_addresses_are_opened(string address, bool isOpened)
    {
        var opened = new List<Uri>();
        AddressOpener.Opened += opened.Add;
        // Opened is static, so the handler must go even when the assertion fails, or it would stay
        // for later tests.
        try { Assert.Equal(isOpened, AddressOpener.Open(address)); }
        finally { AddressOpener.Opened -= opened.Add; }
        Assert.Equal(isOpened ? 1 : 0, opened.Count);
    }

    [Fact]
    public void Settings_are_kept_and_a_damaged_file_counts_as_missing()
    {
        string path = Path.Combine(Directory.CreateTempSubdirectory("kvo-settings-").FullName, "settings.json");
        var settings = new StoredSettings(path);
        Assert.Equal(7, settings.Get("hint", 7));
        settings.Set("hint", -1);
        settings.Save();
        Assert.Equal(-1, new StoredSettings(path).Get("hint", 7));

        // A text is no number, and 5000000000 is above the largest int, 2147483647, so both fall
        // back to the given 7.
        File.WriteAllText(path, """{"hint": "many", "other": 5000000000}""");
        Assert.Equal((7, 7), (new StoredSettings(path).Get("hint", 7), new StoredSettings(path).Get("other", 7)));
        // The closing brace is missing, so even the readable 3 is not used.
        File.WriteAllText(path, """{"hint": 3""");
        Assert.Equal(7, new StoredSettings(path).Get("hint", 7));
    }

    sealed class Library(string target)
    {
        public int Twice(int number) => number * 2;
        void Ask(string text) => NativeObject.Send(target, "OnAnswer", text + "!");
    }

    sealed class BridgeEar : Component
    {
        public string Heard = "";
        void OnAnswer(string text) => Heard += text;
    }

    [Fact]
    public void A_native_class_is_called_by_its_name_and_answers_with_messages()
    {
        // The listener sits below "Top", yet the message is addressed to "Bridge" alone.
        var listener = new SceneObject("Bridge", new SceneObject("Top")).Add<BridgeEar>();
        // The arguments after the class name reach this factory, so "Bridge" becomes the target of
        // Library.
        NativeObject.Provide("com.kvo.Library", arguments => new Library((string)arguments[0]!));
        var library = new NativeObject("com.kvo.Library", "Bridge");

        // Names are given with a small first letter but find Twice and also the private Ask.
        Assert.Equal(6, library.Call<int>("twice", 3));
        library.Call("ask", "yes");
        // The answer is only looked for after a frame, in which waiting messages are delivered.
        Host.Frame();
        Assert.Equal("yes!", listener.Heard);

        // A missing method or class gives the default of the asked type and does not throw.
        Assert.Equal(0, library.Call<int>("missing"));
        Assert.Null(new NativeObject("com.kvo.Nothing").Call<string>("twice", 3));
    }
}
