using kvo.api;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.rules;

/// <summary>
/// The server's answer to one operation. To write one: derive from the base below that fits the reply, check the
/// request against what the player has, change <see cref="Call.Player"/>, and throw a <see cref="Refusal"/> to say no.
/// <see cref="RuleBook"/> finds the class by its request; the changes are stored and sent to the client automatically.
/// </summary>
public abstract class Rule
{
    /// <summary>The data of the reply as JSON; null for an operation whose reply has none.</summary>
    internal abstract byte[]? Answer(RequestBasic request, Call call);
}

/// <summary>A rule whose reply holds no data.</summary>
public abstract class Rule<TRequest> : Rule where TRequest : RequestBasic
{
    protected abstract void Answer(TRequest request, Call call);

    internal sealed override byte[]? Answer(RequestBasic request, Call call)
    {
        Answer((TRequest)request, call);
        return null;
    }
}

public abstract class Rule<TRequest, TData> : Rule where TRequest : RequestBasic where TData : class
{
    protected abstract TData Answer(TRequest request, Call call);

    internal sealed override byte[] Answer(RequestBasic request, Call call) =>
        KvoSerializer.Serialize(Answer((TRequest)request, call));
}
