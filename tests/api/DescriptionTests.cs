/*
 * Runs WireGenerator on faulty descriptions and checks the place and the words of the first fault
 * it reports. Each row holds a description, the line to blame and the message. The text reaches
 * the generator as an additional file that exists in memory, and the compilation around it is
 * empty, so the faults come from the description alone.
 */
using System.Collections.Immutable;
using kvo.api.generator;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace kvo.api.tests;

public class DescriptionTests
{
    [Theory]
    [InlineData("operation Light Post lantern/light\n", 1,
        "found \"operation Light Post lantern/light\"; "
            + "expected operation NAME, Post or Put, its path, aes, rsa or plain, and its statuses")]
    [InlineData("request\n", 1, "found \"request\"; expected an operation or a record")]
    [InlineData("operation Light Post lantern/light aes 200\noperation Fill Post lantern/light aes 200\n", 1,
        "2 operations have \"lantern/light\"; expected one")]
    [InlineData("operation Light Post lantern/light aes 400 200\n", 1,
        "found the statuses 400 200; expected some of 200 400 401 404 409 422 503, in this order")]
    [InlineData("operation Light Post lantern/light aes 200 422\n", 1,
        "Light needs status 422 and rejected words, or neither")]
    [InlineData("record Lantern\n  id int\n\nrecord Light\n  oil  float\n", 5,
        "oil is \"float\"; expected int, long, bool, string, or a record that some file describes")]
    [InlineData("record Lantern\n  id  int long\n", 2, "id is \"int long\"; expected a type, or words parted by |")]
    [InlineData("record Lantern\n  id  int\n  id  long\n", 3, "Lantern has two keys id")]
    [InlineData("  id  int\n", 1,
        "found \"id  int\"; expected a key of a record, its type and perhaps a comment after #")]
    public void An_error_is_reported_with_its_line(string description, int line, string fault)
    {
        GeneratorDriver driver = CSharpGeneratorDriver.Create(new WireGenerator())
            .AddAdditionalTexts([new Description(description)]);

        ImmutableArray<Diagnostic> faults = driver.RunGenerators(CSharpCompilation.Create("lanterns"))
            .GetRunResult().Diagnostics;

        Assert.Equal(($"Lantern.wire:{line}", fault),
            ($"{faults[0].Location.GetLineSpan().Path}:{faults[0].Location.GetLineSpan().StartLinePosition.Line + 1}",
                faults[0].GetMessage()));
    }

    sealed class Description(string text) : AdditionalText
    {
        public override string Path => "Lantern.wire";

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
