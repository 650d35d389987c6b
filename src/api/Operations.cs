using System.Collections.Frozen;

namespace kvo.api;

/// <summary>Every operation that is described, for whoever answers requests.</summary>
public static partial class Operations
{
    /// <summary>
    /// The class of the request that belongs to a path. What else there is to know, such as method, protection and the
    /// class of each answer, stands in the request once it was read.
    /// </summary>
    public static readonly FrozenDictionary<string, Type> Requests = All().ToFrozenDictionary();
}
