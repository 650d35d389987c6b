using kvo.api;

namespace kvo.server.rules;

/// <summary>
/// Finds the rule of an operation: the class that derives from <see cref="Rule"/> and names the operation's request. An
/// operation without a rule is answered with maintenance.
/// </summary>
public static class RuleBook
{
    static readonly Dictionary<Type, Type> ByRequest = typeof(Rule).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(Rule)) && !type.IsAbstract)
        .ToDictionary(RequestOf);

    static readonly Dictionary<string, Lazy<Rule>> ByPath = Operations.Requests
        .Where(static operation => ByRequest.ContainsKey(operation.Value))
        .ToDictionary(
            static operation => operation.Key,
            static operation => new Lazy<Rule>(() => (Rule)Activator.CreateInstance(ByRequest[operation.Value])!));

    public static IReadOnlyCollection<string> Paths => ByPath.Keys;

    public static Rule? Find(string path) => ByPath.GetValueOrDefault(path)?.Value;

    /// <summary>
    /// The first type in the brackets of <see cref="Rule{TRequest}"/> or <see cref="Rule{TRequest, TData}"/>.
    /// </summary>
    static Type RequestOf(Type rule)
    {
        while (rule.BaseType != typeof(Rule)) rule = rule.BaseType!;
        return rule.GetGenericArguments()[0];
    }
}
