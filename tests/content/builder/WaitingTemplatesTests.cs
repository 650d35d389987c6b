using System.Text.RegularExpressions;
using kvo.client;
using kvo.content.tests.tables;
using kvo.engine.templates;

namespace kvo.content.tests.builder;

public sealed partial class WaitingTemplatesTests
{
    /// <summary>
    /// Lines with "# ~" are written for a class that doesn't exist yet. When it does, the mark has to be removed.
    /// </summary>
    [Fact]
    public void Lines_marked_as_waiting_for_a_class_name_one_that_does_not_exist_yet()
    {
        var types = new ComponentTypes(typeof(AssetPath).Assembly);
        var templates =
            Directory.EnumerateFiles(Path.Combine(TestContent.Real, "templates"), "*.txt", SearchOption.AllDirectories);
        var awaited = templates.SelectMany(file => WaitingComponent().Matches(File.ReadAllText(file))
            .Select(match => $"{Path.GetFileName(file)}: {match.Groups[1].Value}"));
        Assert.DoesNotContain(awaited, text => types.Find(text.Split(' ')[1]) != null);
    }

    [GeneratedRegex(@"# ~ +\+ (\w+)")]
    private static partial Regex WaitingComponent();
}
