/*
 * Checks how templates and files are spread over bundles, and which other bundles or built-in
 * files they draw in. Read takes the path of a build in small: index a picture, read the
 * templates, then put everything into the bundles. The index, bundles and errors are fields, so
 * the tests can look at the result after Read; xUnit gives each test fresh ones.
 */
using kvo.client;
using kvo.content.builder;
using kvo.content.tests.art;
using kvo.engine.drawing;

namespace kvo.content.tests.builder;

public sealed class BundleTests
{
    readonly ContentErrors m_errors = new();
    readonly AssetIndex m_index = new();
    readonly BundleSet m_bundles = new();

    [Fact]
    public void A_bundle_lists_all_bundles_that_its_templates_need()
    {
        Read(
            ("UI/Shop/Popup.prefab", "Popup 600x400\n  Cell = Icon_Gold"),
            ("UI/Icon/Icon_Gold.prefab", "Icon_Gold 64x64\n  + ImageView\n    m_sprite = point_gold"),
            ("UI/Home/Home.prefab", "Home 600x400\n  Ok = kit/ok"),
            ("kit/ok.prefab", "ok 64x64\n  + ImageView\n    m_sprite = kit.button.sun"));

        // The need is followed through: the popup uses Icon_Gold, which in turn uses point_gold
        // from the wallet. The shop's own bundle isn't listed.
        Assert.Equal(new[] { "UI/Icon", "Icon/Wallet" }.Select(AssetPath.BundleOfFolder).Order(StringComparer.Ordinal),
            NeedsOf("UI/Shop"));
        // Home uses only a template of the kit, which calls for no further bundle.
        Assert.Empty(NeedsOf("UI/Home"));
    }

    [Fact]
    public void Built_in_templates_bring_everything_that_they_use()
    {
        Read(
            ("Scenes/title.prefab", "title world 0,0,0\n  Icon = Icon_Gold"),
            ("UI/Icon/Icon_Gold.prefab", "Icon_Gold 64x64\n  + ImageView\n    m_sprite = point_gold"));

        // Only the scene is built in by its own path; the icon and its picture come along because
        // the scene uses them.
        Assert.Equal(["Icon_Gold.prefab", "point_gold", "title.prefab"],
            m_bundles.BuiltIn.Files.Select(file => Path.GetFileName(file.Path)));
    }

    /// <summary>
    /// The line is that of the faulty word, not of the object around it: "m_sprite = nothing" is
    /// the fourth line of the first text.
    /// </summary>
    [Theory]
    [InlineData("A 9x9\n  B\n    + ImageView\n      m_sprite = nothing", 4)]
    [InlineData("A 9x9\n  + ImageView\n  B\n    C\n      + HoleMask", 5)]
    public void An_error_in_a_template_names_its_line(string text, int line)
    {
        var fault = Assert.Throws<ContentException>(() => Read(("UI/Common/A.prefab", text)));
        Assert.StartsWith($"UI/Common/A.prefab:{line}: ", fault.Message);
    }

    [Fact]
    public void A_bundle_can_not_contain_two_files_with_the_same_name()
    {
        // The folders differ, yet both files fall into one bundle, where they clash by file name.
        m_bundles.Add(ContentFile.Of("UI/A/Common/x.txt", "1"), m_errors);
        m_bundles.Add(ContentFile.Of("UI/B/Common/x.txt", "2"), m_errors);
        Assert.Contains("same name", Assert.Throws<ContentException>(m_errors.ThrowIfAny).Message);
    }

    [Fact]
    public void Templates_with_different_line_endings_are_equal()
    {
        // The key has to depend on the lines alone, or a checkout with other line endings would
        // change it.
        static string KeyOf(string text) => new TemplateText("UI/A.prefab", default, text).ToFile().Key;
        Assert.Equal(KeyOf("A\n  B\n"), KeyOf("A\r\n  B\r\n"));
    }

    IEnumerable<string> NeedsOf(string folder) =>
        m_bundles.AllNeedsOf(m_bundles.Hosted.Single(bundle => bundle.Name == AssetPath.BundleOfFolder(folder)));

    /// <summary>
    /// Throws a ContentException with all errors gathered so far, either after reading or after
    /// bundling.
    /// </summary>
    void Read(params (string Path, string Text)[] templates)
    {
        // The picture has to be in the index before ReadAll, as the templates look up their
        // sprites there. It is never drawn, so its writer does nothing.
        var gold = new ContentFile("Icon/Wallet/point_gold", typeof(Sprite), "", static _ => { });
        m_index.Add(gold);
        m_bundles.Add(gold, m_errors);
        var book = new TemplateBook(m_index, TestLook.Art, m_errors);
        // All templates are added before any is read, so they may name each other in any order.
        foreach (var (path, text) in templates) book.Add(new TemplateText(path, new(path, 1), text));
        book.ReadAll();
        // Stops here so that no template with errors gets into a bundle.
        m_errors.ThrowIfAny();
        foreach (var template in book.All) m_bundles.Add(template, m_errors);
        m_errors.ThrowIfAny();
    }
}
