using System.Collections.Frozen;

namespace kvo.api;

/// <summary>Every operation that is described, for whoever answers requests.</summary>
public static partial class Operations
{
    /// <summary>
    /// The class of the request for a path. Everything else about the operation, such as method, protection and the
    /// classes of its replies, is part of the request itself.
    /// </summary>
    public static readonly FrozenDictionary<string, Type> Requests = All().ToFrozenDictionary();
}
