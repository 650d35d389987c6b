/*
 * Appends the C# of one operation to the caller's StringBuilder. Add writes the abstract request
 * and its Kvo subclass, then the formatters of both, then a reply class with its formatter for
 * each status. Fields, assignments, reading and writing come from RecordSource, so requests are
 * built by the same rules as other records.
 */
using System.Text;

namespace kvo.api.generator;

/// <summary>
/// Writes the C# of an operation: both request classes, the answers of each status, and their formatters.
/// </summary>
static class OperationSource
{
    public static void Add(StringBuilder code, WireOperation operation)
    {
        AddRequest(code, operation);
        AddRequestFormatters(code, operation.Request);
        foreach (int status in operation.Statuses) AddReply(code, operation, status);
    }

    static void AddRequest(StringBuilder code, WireOperation operation)
    {
        WireRecord request = operation.Request;
        // The entries of the dictionary from status to reply class. For an operation Foo with 200
        // and 400 they are [200] = typeof(FooResponse200), [400] = typeof(FooResponse400).
        string replies = string.Join(", ",
            operation.Statuses.Select(status => $"[{status}] = typeof({operation.Name}Response{status})"));
        // RequestBasic turns the empty text into Plain.
        string protection = operation.Protection == "plain" ? "" : operation.Protection;
        // The interface goes to the Kvo class, and only where the operation has data to name.
        string answer = operation.Data is { } data ? $", IRequestFor<Kvo{request.Name}, {data.Name}>" : "";
        string parents = $"{request.Name}({request.Arguments}){answer}";

        RecordSource.AddSummary(code, "", operation.Summary);
        code.Append($"public abstract partial class {request.Name} : RequestBasic\n{{\n");
        RecordSource.AddFields(code, request);
        code.Append($$"""

                protected {{request.Name}}({{request.Parameters}})
                    : base("{{operation.Path}}", typeof({{request.Name}}), new Dictionary<int, Type> { {{replies}} },
                        "{{operation.Method}}", "{{protection}}", {{(operation.NeedsToken ? "true" : "false")}})
                {

            """);
        RecordSource.AddAssignments(code, request);
        code.Append($$"""
                }
            }

            /// <summary>The request as it is sent.</summary>
            public partial class Kvo{{request.Name}}({{request.Parameters}}) : {{parents}}
            {
                protected override void _ProcessResponse() { }
            }


            """);
    }

    /// <summary>
    /// The abstract request can't be constructed, so its formatter only writes. The Kvo formatter
    /// passes writing on to that one and does the reading itself.
    /// </summary>
    static void AddRequestFormatters(StringBuilder code, WireRecord request)
    {
        code.Append($$"""
            public sealed class {{request.Name}}Formatter : RequestFormatter<{{request.Name}}>
            {
                public override {{RecordSource.SerializeHead(request.Name)}}

            """);
        RecordSource.AddWriting(code, request);
        code.Append($$"""
            }

            public sealed class Kvo{{request.Name}}Formatter : IRecordFormatter<Kvo{{request.Name}}>
            {
                public {{RecordSource.SerializeHead("Kvo" + request.Name)}} =>
                    writer.Record<{{request.Name}}>(value, resolver);


            """);
        // A copy of the fields under the Kvo name, because AddReading uses the record's name for
        // the return type and the constructor call.
        WireRecord kvo = new("Kvo" + request.Name, "");
        kvo.Fields.AddRange(request.Fields);
        RecordSource.AddReading(code, kvo);
        code.Append("}\n\n");
    }

    static void AddReply(StringBuilder code, WireOperation operation, int status)
    {
        string name = $"{operation.Name}Response{status}";
        WireRecord? data = operation.DataOf(status);
        // The data class of a failure is written here, just before its reply; that of status 200
        // isn't.
        if (data is not null && status != 200) RecordSource.AddRecord(code, data, canBeEmpty: false);

        // With data the frame is generic: SuccessReply of the data for 200, FailureReply of it for
        // 400. Without data these are the plain SuccessReply and Reply.
        string frame = status == 200 ? "SuccessReply" : data is null ? "Reply" : "FailureReply";
        string generic = data is null ? "" : $"<{data.Name}>";
        string success = status == 200 ? ", SyncData? sync = null, string[]? log = null, long timesync = 0" : "";
        string arguments = status == 200 ? ", sync, log, timesync" : "";
        string content = data is null ? "" : $", {data.Name}? data = null";
        // Each constructor parameter has a default, so that Create can call new() without
        // arguments. The data comes last, as the constructors of the frames expect it.
        code.Append($$"""
            public partial class {{name}}(ApiStatus? status = null{{success}}{{content}})
                : {{frame}}{{generic}}(typeof({{name}}), status{{arguments}}{{(data is null ? "" : ", data")}});

            public sealed class {{name}}Formatter : ReplyFormatter<{{name}}>
            {
                protected override {{name}} Create() => new();
            }


            """);
    }
}
