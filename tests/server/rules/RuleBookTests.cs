/*
 * Collects the concrete Rule subclasses in the assembly and removes those that RuleBook finds for
 * its paths, so a rule that no path leads to fails.
 */
using kvo.server.rules;

namespace kvo.server.tests.rules;

public sealed class RuleBookTests
{
    [Fact]
    public void Every_rule_belongs_to_an_operation()
    {
        var rules = typeof(Rule).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(Rule)) && !type.IsAbstract);
        var answering = RuleBook.Paths.Select(static path => RuleBook.Find(path)!.GetType());

        Assert.Empty(rules.Except(answering));
    }
}
