using System.Reflection;

namespace kvo.battle;

/// <summary>
/// Finds the class for each kind of talent: the one that names the kind in its attribute <see
/// cref="TalentKindAttribute"/>.
/// </summary>
public static class TalentActions
{
    static readonly Dictionary<int, Type> ByNumber = typeof(TalentAction).Assembly.GetTypes()
        .Where(static type => type.IsDefined(typeof(TalentKindAttribute)))
        .ToDictionary(static type => type.GetCustomAttribute<TalentKindAttribute>()!.Number);

    /// <param name="type">A <see cref="TalentDefine.Type"/> or, up to 1000, an <see cref="eBuffType"/>.</param>
    /// <returns>A new object for each talent; null for an unknown number.</returns>
    public static TalentAction? GetTalentAction(int type)
    {
        if (ByNumber.TryGetValue(type, out var action)) return (TalentAction)Activator.CreateInstance(action)!;
        if (type <= (int)eBuffType.ParamBuffMax) return new TalentActionAddParamBuff();
        return type <= (int)TalentDefine.Type.BuffTypeSeparateNum ? new TalentActionAddStatusBuff() : null;
    }
}
