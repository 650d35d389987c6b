using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle;

/// <summary>
/// Finds the class for each kind of talent. Each topic has a folder with its classes and a table. A new kind of talent
/// is a class and a line in the table beside it.
/// </summary>
public static partial class TalentActions
{
    static readonly Dictionary<Type, Func<TalentAction>> ByType =
        new([.. Buffs, .. Attacks, .. Strikes, .. Skills, .. Cost, .. Summons, .. Map, .. Scenes]);

    /// <summary>Conditions that can be resisted, or that do more than mark somebody.</summary>
    static readonly Dictionary<eBuffType, Func<TalentAction>> Ailments = new()
    {
        [eBuffType.Stun] = New<TalentActionAddStun>,
        [eBuffType.Petrifaction] = New<TalentActionAddPetrifaction>,
        [eBuffType.SpiderNet] = New<TalentActionAddSpiderNet>,
        [eBuffType.Poison] = New<TalentActionAddPoison>,
        [eBuffType.BlowOff] = New<TalentActionAddBlowOff>,
        [eBuffType.KnockBack] = New<TalentActionAddKnockBack>,
        [eBuffType.Entanglement] = New<TalentActionAddEntanglement>,
    };

    /// <param name="type">A <see cref="Type"/> or, up to 1000, an <see cref="eBuffType"/>.</param>
    /// <returns>A new object for each talent; null for an unknown number.</returns>
    public static TalentAction? GetTalentAction(int type) => type switch
    {
        <= (int)eBuffType.ParamBuffMax => new TalentActionAddParamBuff(),
        <= (int)Type.BuffTypeSeparateNum =>
        Ailments.GetValueOrDefault((eBuffType)type, New<TalentActionAddStatusBuff>)(),
        _ => ByType.GetValueOrDefault((Type)type)?.Invoke(),
    };

    static TalentAction New<T>() where T : TalentAction, new() => new T();
}
