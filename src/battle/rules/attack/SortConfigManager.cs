namespace kvo.battle;

/// <summary>
/// The order in which an attack chooses its targets. A row of the table is a list of values to compare: each further
/// one only decides between fighters that are equal so far. If all values are equal, the order stays.
/// </summary>
public sealed class SortConfigManager(GameSystem battle)
{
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

        for (int i = 1; i < targets.Count; i++)
            for (int place = i; place > 0 && IsBehind(targets[place - 1], targets[place], row, attackData); place--)
                (targets[place - 1], targets[place]) = (targets[place], targets[place - 1]);
    }

    /// <summary>Whether a fighter has to change places with the next one.</summary>
    bool IsBehind(BattleObject target, BattleObject next, cSortConfigData row, AttackData attackData)
    {
        foreach (var key in row.data)
        {
            double difference = ValueOf(key.type, target, attackData) - ValueOf(key.type, next, attackData);
            if (difference != 0) return difference > 0 == key.ascendingOrder;
        }
        return false;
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
