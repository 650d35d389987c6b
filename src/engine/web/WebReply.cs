using System.Text;

namespace kvo.engine.web;

/// <summary>The reply to a request, or the reason why there is none.</summary>
public sealed class WebReply
{
    public WebFailure Failure { get; init; }

    /// <summary>The status code, 0 when there is no reply.</summary>
    public int Status { get; init; }

    public IReadOnlyList<KeyValuePair<string, string>> Headers { get; init; } = [];
    public byte[] Body { get; init; } = [];

    /// <summary>What went wrong, in words; empty without a failure.</summary>
    public string Error { get; init; } = "";

    public bool IsSuccess => Failure == WebFailure.None;
    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');

    /// <summary>The first header of that name, whatever its case.</summary>
    public string? Header(string name)
    {
        foreach (var (key, value) in Headers)
            if (key.Equals(name, StringComparison.OrdinalIgnoreCase)) return value;
        return null;
    }
}
