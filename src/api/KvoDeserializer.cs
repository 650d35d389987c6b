using KvoServerApiInterface.Core.Domain.System;

namespace kvo.api;

/// <summary>Turns the body of an answer into the reply class that its request names for the HTTP status.</summary>
public static class KvoDeserializer
{
    /// <summary>Reads a reply; null for a class that doesn't belong to an operation, whose body is ignored.</summary>
    /// <exception cref="System.Text.Json.JsonException">The body doesn't fit the class.</exception>
    public static IResponseOkv? Deserialize(Type type, ReadOnlySpan<byte> data) =>
        type.IsSubclassOf(typeof(Reply)) && KvoSerializer.FindFormatter(type) is { } formatter
            ? (IResponseOkv?)KvoSerializer.Read(formatter, data)
            : null;
}
