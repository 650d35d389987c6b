namespace kvo.battle;

/// <summary>
/// Which class does what a talent's row asks for. Each topic has a table of its own: a new kind of talent is a class and a
/// line in one of them.
/// </summary>
public static partial class TalentActions
{
    /// <param name="type">A <see cref="TalentDefine.Type"/> or, up to 1000, a <see cref="eBuffType"/>.</param>
    /// <returns>A new one for each talent; null for a number that no kind has.</returns>
    public static TalentAction? GetTalentAction(int type) => throw new NotImplementedException();
}
