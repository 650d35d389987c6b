namespace kvo.battle;

/// <summary>
/// The order in which an attack chooses its targets. A row of the table is a list of values to compare: each further
/// one only decides between fighters that are equal so far. If all values are equal, the order stays.
/// </summary>
public sealed class SortConfigManager(GameSystem battle)
{
    /// <summary>
    /// The values of everybody who is being sorted. Sorting may start another sort, whose values are added at the end.
    /// </summary>
    [NotState] readonly List<double> m_values = new(128);

    /// <summary>Lists that are used again, so that looking for targets allocates nothing.</summary>
    [NotState] readonly Stack<List<BattleObject>> m_spare = [];

    /// <summary>Returns an empty list. It has to be given back within the same call.</summary>
    internal List<BattleObject> Rent() => m_spare.TryPop(out var list) ? list : new(32);

    internal void Return(List<BattleObject> list)
    {
        list.Clear();
        m_spare.Push(list);
    }

    /// <summary>The fighters in the order of the attack. Without one they keep theirs.</summary>
    public List<BattleObject> SortTargetList(AttackData? attackData, IEnumerable<BattleObject> targets)
    {
        List<BattleObject> sorted = [.. targets];
        Sort(attackData, sorted);
        return sorted;
    }

    // Hot: everybody who looks for targets.
    public void Sort(AttackData? attackData, List<BattleObject> targets)
    {
        if (attackData is null || targets.Count < 2) return;
        if (battle.Setup.Tables.SortConfigTable.GetData(attackData.SortConfigIndex) is not { } row) return;

        var keys = row.data;
        int start = m_values.Count;
        foreach (var target in targets)
            foreach (var key in keys)
                m_values.Add((key.ascendingOrder ? 1 : -1) * ValueOf(key.type, target, attackData));

        for (int i = 1; i < targets.Count; i++)
            for (int place = i; place > 0 && IsBehind(start + (place - 1) * keys.Count, keys.Count); place--)
                Swap(targets, place, start, keys.Count);
        m_values.RemoveRange(start, m_values.Count - start);
    }

    /// <summary>Whether the fighter whose values begin there has to change places with the next one.</summary>
    bool IsBehind(int first, int count)
    {
        for (int i = first; i < first + count; i++)
            if (m_values[i] != m_values[i + count]) return m_values[i] > m_values[i + count];
        return false;
    }

    void Swap(List<BattleObject> targets, int place, int start, int count)
    {
        (targets[place - 1], targets[place]) = (targets[place], targets[place - 1]);
        for (int i = start + place * count; i < start + (place + 1) * count; i++)
            (m_values[i - count], m_values[i]) = (m_values[i], m_values[i - count]);
    }

    double ValueOf(eSortConfigType type, BattleObject target, AttackData attackData) => type switch
    {
        eSortConfigType.IsUnit => Truth(!target.IsToken),
        eSortConfigType.IsToken => Truth(target.IsToken),
        eSortConfigType.IsBoss => Truth(target.ObjectType.Has(eBattleObjectType.Boss)),
        eSortConfigType.IsFly => Truth(target.Data.MoveType == CharacterType.Move.Fly),
        eSortConfigType.RemainingHpRate => 100 - target.LifePercent,
        eSortConfigType.RemainingHpActual => target.Life,
        eSortConfigType.Hp => target.MaxLife,
        eSortConfigType.Power => target.Power,
        eSortConfigType.Defense => target.Defense,
        eSortConfigType.MagicDefense => target.MagicDefense,
        eSortConfigType.IsBlock => attackData.GetBlockPriority(target),
        eSortConfigType.ObjectDistance => Distance(attackData.GetAttackerPosition(), target.GetPosition()),
        eSortConfigType.RouteDistance => battle.CoreManager.GetCoreDistance(target.GetPosition()),
        eSortConfigType.Hate => target.Hate,
        eSortConfigType.FarHate => target.FarHate,
        eSortConfigType.SkillHate => Truth(attackData.HateInvokingCondition?.Check(target) ?? false),
        eSortConfigType.Appearance => target.AppIndex,

        // The type of a hit belongs to the blow and not to the fighter, so it can't decide here.
        _ => 0,
    };

    static double Truth(bool fact) => fact ? 1 : 0;

    static float Distance(Vector2 from, Vector2 to)
    {
        float x = to.X - from.X, y = to.Y - from.Y;
        return MathF.Sqrt(x * x + y * y);
    }
}
