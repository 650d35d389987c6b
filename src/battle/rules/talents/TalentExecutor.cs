namespace kvo.battle;

/// <summary>Talents that were offered for an occasion and run when their moment comes, in the order in which they came.</summary>
public sealed class TalentExecutor
{
    /// <summary>Runs those that wait for this moment.</summary>
    public void Action(Activate timing, in TalentCall call) => throw new NotImplementedException();

    /// <summary>Ends them: what they did is undone.</summary>
    public void Clear() => throw new NotImplementedException();
}
