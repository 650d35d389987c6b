using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace kvo.api.generator;

/// <summary>Makes the records of the wire and their formatters from the .wire files.</summary>
[Generator]
public sealed class WireGenerator : IIncrementalGenerator
{
    const string Head = """
        #nullable enable
        using System.Collections.Immutable;
        using kvo.api.json;
        using KvoServerApiInterface.Core.Domain.System;

        namespace kvo.api;


        """;

    static readonly DiagnosticDescriptor Fault =
        new("KVO001", "Description of the wire", "{0}", "Kvo", DiagnosticSeverity.Error, true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        IncrementalValuesProvider<WireFile> files = context.AdditionalTextsProvider
            .Where(text => text.Path.EndsWith(".wire", StringComparison.Ordinal))
            .Select((text, cancel) => WireParser.Parse(text.Path, text.GetText(cancel)?.ToString() ?? ""));
        context.RegisterSourceOutput(files, AddFile);
        context.RegisterSourceOutput(files.Collect(), (output, all) =>
        {
            foreach (WireFile file in all) ReportUnknown(output, file, all);
            ReportTwice(output, all, operation => operation.Path);
            ReportTwice(output, all, operation => operation.Name);
            if (all.All(file => file.Faults.Count == 0)) output.AddSource("Tables.g.cs", TableSource.Of(all));
        });
    }

    static void AddFile(SourceProductionContext output, WireFile file)
    {
        foreach ((int line, string text) in file.Faults) Report(output, file, line, text);
        if (file.Faults.Count > 0) return;

        StringBuilder code = new(Head);
        foreach (WireRecord record in file.Records)
            RecordSource.AddRecord(code, record,
                canBeEmpty: file.Operations.All(operation => operation.Data != record));
        foreach (WireOperation operation in file.Operations) OperationSource.Add(code, operation);
        output.AddSource($"{file.Name}.g.cs", code.ToString());
    }

    static void ReportUnknown(SourceProductionContext output, WireFile file, IEnumerable<WireFile> all)
    {
        HashSet<string> known = [.. all.SelectMany(other => other.Records).Select(record => record.Name)];
        IEnumerable<WireField> fields = file.Records.SelectMany(record => record.Fields)
            .Concat(file.Operations.SelectMany(operation => operation.Request.Fields));
        foreach (WireField field in fields.Where(field => field.IsRecord && !known.Contains(field.Element)))
            Report(output, file, field.Line, $"{field.Key} is \"{field.Type}\"; "
                + "expected int, long, bool, string, or a record that some file describes");
    }

    /// <summary>
    /// Reports operations that share a path or a name. With the same path only the last one could be called, and with
    /// the same name their requests would be one class.
    /// </summary>
    static void ReportTwice(SourceProductionContext output, IEnumerable<WireFile> all, Func<WireOperation, string> key)
    {
        var operations =
            all.SelectMany(file => file.Operations, (file, operation) => (File: file, Operation: operation));
        foreach (var same in operations.GroupBy(one => key(one.Operation)).Where(same => same.Count() > 1))
            foreach (var (file, operation) in same)
                Report(output, file, operation.Line, $"{same.Count()} operations have \"{same.Key}\"; expected one");
    }

    static void Report(SourceProductionContext output, WireFile file, int line, string text)
    {
        LinePosition start = new(line, 0);
        output.ReportDiagnostic(
            Diagnostic.Create(Fault, Location.Create(file.Path, default, new LinePositionSpan(start, start)), text));
    }
}
