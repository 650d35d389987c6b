namespace kvo.battle;

/// <summary>
/// Whom an attack takes first. A row of the table is a list of things to look at: the first one decides, each further
/// one only parts those who are equal so far, and whoever is equal in all keeps his place.
/// </summary>
public sealed class SortConfigManager(GameSystem battle)
{
    /// <summary>
    /// What is looked at, for everybody who is being sorted. A sort may ask for another one, which goes behind it.
    /// </summary>
    [NotState] readonly List<double> m_values = new(128);

    /// <summary>Lists for those who look for targets, so that looking leaves no garbage.</summary>
    [NotState] readonly Stack<List<BattleObject>> m_spare = [];

    /// <summary>An empty list. Whoever takes it gives it back in the same call.</summary>
    internal List<BattleObject> Rent() => m_spare.TryPop(out var list) ? list : new(32);

    internal void Return(List<BattleObject> list)
    {
        list.Clear();
        m_spare.Push(list);
    }

    /// <summary>The same fighters in the order that the attack asks for; without such an order as they came.</summary>
    public List<BattleObject> SortTargetList(AttackData? attackData, IEnumerable<BattleObject> targets)
    {
        List<BattleObject> sorted = [.. targets];
        Sort(attackData, sorted);
        return sorted;
    }

    // Hot: whoever looks for somebody to attack.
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

    /// <summary>The one whose values begin there has to change places with the next one.</summary>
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

        // Ways of hitting belong to a blow and not to a fighter, so they part nobody.
        _ => 0,
    };

    static double Truth(bool fact) => fact ? 1 : 0;

    static float Distance(Vector2 from, Vector2 to)
    {
        float x = to.X - from.X, y = to.Y - from.Y;
        return MathF.Sqrt(x * x + y * y);
    }
}
