using BuffTarget = kvo.battle.BuffParamData.BuffTarget;
using ChangeType = kvo.battle.BuffParamData.ChangeType;

namespace kvo.battle;

/// <summary>The text over a fighter when one of its values changes.</summary>
/// <param name="IsGood">Whether the change is good for the fighter.</param>
public sealed record BuffTextData(eMessage Message, bool IsGood)
{
    /// <summary>
    /// These values have three texts each: for an increase, for a reduction, and for a replaced value.
    /// </summary>
    static readonly BuffTarget[] Targets =
    [
        BuffTarget.Life, BuffTarget.Power, BuffTarget.Defense, BuffTarget.MagicDefense, BuffTarget.MoveSpeed,
        BuffTarget.AttackSpeed, BuffTarget.AttackInterval, BuffTarget.AttackRange, BuffTarget.AttackCount,
        BuffTarget.BlockNum, BuffTarget.TargetNum,
    ];

    static readonly Dictionary<int, BuffTextData> Rows = CreateRows();

    public static int IndexOf(BuffTarget target, ChangeType change) => (int)target * (int)ChangeType.Max + (int)change;

    /// <summary>The text for a change; null for values that have none.</summary>
    public static BuffTextData? Find(int index) => Rows.GetValueOrDefault(index);

    static Dictionary<int, BuffTextData> CreateRows()
    {
        var rows = new Dictionary<int, BuffTextData>
        {
            [IndexOf(BuffTarget.RangeShape, ChangeType.Fixed)] = new(eMessage.FLY_TEXT_34, IsGood: true),
        };
        var message = eMessage.FLY_TEXT_1;
        foreach (var target in Targets)
        {
            bool isMoreGood = !BuffParamData.IsOppositeBuffTarget(target);
            rows[IndexOf(target, ChangeType.Plus)] = new(message++, isMoreGood);
            rows[IndexOf(target, ChangeType.Minus)] = new(message++, !isMoreGood);
            rows[IndexOf(target, ChangeType.Fixed)] = new(message++, IsGood: true);
        }
        return rows;
    }
}
