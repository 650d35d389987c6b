using System.Text.RegularExpressions;
using kvo.content.tests.tables;

namespace kvo.content.tests;

public sealed partial class DocumentTests
{
    static readonly string Root = Path.GetFullPath(Path.Combine(TestContent.Real, "..", ".."));

    [Fact]
    public void Every_file_named_in_the_docs_exists()
    {
        string[] documents =
        [
            Path.Combine(Root, "README.md"),
            .. Directory.GetFiles(Path.Combine(Root, "docs"), "*.md"),
            .. Directory.GetFiles(Path.Combine(Root, "src"), "*.md", SearchOption.AllDirectories),
        ];
        Assert.Equal([], documents.SelectMany(DeadPaths));
    }

    static IEnumerable<string> DeadPaths(string document)
    {
        string text = File.ReadAllText(document), folder = Path.GetDirectoryName(document)!;
        var links = Link().Matches(text).Select(match => match.Groups[1].Value)
            .Where(path => !Path.Exists(Path.Combine(folder, path)));
        // The examples in the documents are about lanterns, which the game doesn't have.
        var paths = QuotedPath().Matches(text).Select(match => match.Groups[1].Value)
            .Where(path => IsDead(path, folder) && !path.Contains("Lantern"));
        return links.Concat(paths).Select(path => $"{Path.GetRelativePath(Root, document)}: {path}");
    }

    /// <summary>
    /// Whether a path in a document doesn't exist. Paths may begin at the root, in "src", in the content or at the
    /// document's own folder.
    /// </summary>
    static bool IsDead(string path, string folder)
    {
        string first = path.Split('/')[0];
        string[] starts = [Root, Path.Combine(Root, "src"), TestContent.Real, folder];
        return first != "artifacts" && starts.Any(start => Directory.Exists(Path.Combine(start, first)))
            && !starts.Any(start => Path.Exists(Path.Combine(start, path)));
    }

    [GeneratedRegex(@"\]\(([^):]+)\)")]
    private static partial Regex Link();

    [GeneratedRegex(@"`([\w.-]+/[\w./-]*)`")]
    private static partial Regex QuotedPath();
}
