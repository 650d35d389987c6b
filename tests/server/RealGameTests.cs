using kvo.api;
using kvo.server.rules;

namespace kvo.server.tests;

/// <summary>The rules with the game's own tables: whatever they name has to be there.</summary>
public sealed class RealGameTests
{
    [Fact]
    public void Each_rule_stands_under_the_path_of_its_operation()
    {
        foreach (string path in RuleBook.Paths)
            Assert.Equal(Operations.Requests[path], RuleBook.Find(path)!.RequestType);
    }
}
