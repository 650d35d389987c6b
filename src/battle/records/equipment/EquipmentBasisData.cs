namespace kvo.battle;

/// <summary>The piece of equipment in one place of a unit.</summary>
public sealed class EquipmentBasisData(string id, long exp)
{
    /// <summary>The id of the piece; empty when there is none.</summary>
    public string Id { get; set; } = id;
    public long Exp { get; set; } = exp;
    public bool IsEquipped => Id.Length > 0;
}
