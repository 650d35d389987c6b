/*
 * Lays the damage field that the first parameter names, with the owner and guest of the call. Its
 * radius comes from the field's table row, or is 0 without a row.
 */
namespace kvo.battle;

/// <summary>Creates an area on the ground that hurts or heals those who stand on it.</summary>
[TalentKind(TalentDefine.Type.DamageField)]
public sealed class TalentActionDamageField : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override bool IsConditionCheck => false;

    public override int ExtraDamageFieldIndex => GetParam(0);
    public override int GetRadius(BattleTables tables) =>
        tables.DamageFieldTable.GetData(GetParam(0))?.attackRange ?? 0;

    protected internal override void ActExecute(in TalentCall call)
    {
        // The position needs two further values within the first parameter, in pixels; otherwise
        // place stays null.
        Vector2? place = IsParamSubLengthOver(0, 2) ? FieldObject.FromPixels(GetParam(0, 1), GetParam(0, 2)) : null;
        // A call without an option gives null here, which counts as false.
        bool outlivesOwner = call.Option?.GetData(TalentOption.ValueType.DeleteDamageField) == 1;
        call.Battle.DamageFieldManager.LayDamageField(GetParam(0), call.Owner, call.Guest, place, outlivesOwner);
    }
}
